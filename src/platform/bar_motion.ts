import { withSpring } from 'react-native-reanimated';

/**
 * Spring for the bars of the order book. With the animation library's default values, a bar would oscillate for
 * seconds.
 */
const SPRING = { damping: 16, mass: 1, stiffness: 100 };

/** Returns a spring animation to a new width, for the bar behind a row of the order book. */
export const withBarSpring = (width: number): number => withSpring(width, SPRING);
