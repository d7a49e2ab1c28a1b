import { initialWindowMetrics } from 'react-native-safe-area-context';
import { platformOS } from './os';

/**
 * Size in points of the areas at the window's edges that system bars, a notch or a Dynamic Island cover. Available
 * before the first screen renders.
 */
export const INSETS = { top: 0, right: 0, bottom: 0, left: 0, ...initialWindowMetrics?.insets };

/**
 * Returns the distance between a header and the top of the window: `top`, or more if the header would overlap the
 * status bar.
 */
export const belowStatusBar = (top: number) => Math.max(top, INSETS.top + (platformOS.isIOS ? 3 : 1));

/**
 * Returns the bottom padding of a page. On Android, it leaves a gap of `free` above the navigation bar. On iOS, it is
 * `free`, or the height of the home indicator's area if that is larger.
 */
export const aboveSystemBar = (free: number) =>
  platformOS.isIOS ? Math.max(free, INSETS.bottom) : free + INSETS.bottom;
