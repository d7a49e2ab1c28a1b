import { initialWindowMetrics } from 'react-native-safe-area-context';
import { platformOS } from './os';

/** Parts of the window that system bars, a notch or a Dynamic Island cover. Set before any screen's code runs. */
export const INSETS = { top: 0, right: 0, bottom: 0, left: 0, ...initialWindowMetrics?.insets };

/** Returns the top of a header: its designed position, or the end of the status bar if that is lower. */
export const belowStatusBar = (top: number) => Math.max(top, INSETS.top + (platformOS.isIOS ? 3 : 1));

/**
 * Returns the distance between an element and the bottom of the window. The design leaves `free` points there. They
 * include the home indicator of iPhones, but not Android's navigation bar.
 */
export const aboveSystemBar = (free: number) =>
  platformOS.isIOS ? Math.max(free, INSETS.bottom) : free + INSETS.bottom;
