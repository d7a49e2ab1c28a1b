import { withSpring } from 'react-native-reanimated';

/** With the library's own mass and stiffness a bar would tremble for seconds. */
const SPRING = { damping: 16, mass: 1, stiffness: 100 };

/** What a depth bar's shared width is set to, so that the bar springs there. */
export const barTo = (width: number): number => withSpring(width, SPRING);
