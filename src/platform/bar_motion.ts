import { withSpring } from 'react-native-reanimated';

/** The library's default mass and stiffness would let a bar oscillate for seconds. */
const SPRING = { damping: 16, mass: 1, stiffness: 100 };

/** Animates the depth bar behind an order book row to this width with a spring. */
export const withBarSpring = (width: number): number => withSpring(width, SPRING);
