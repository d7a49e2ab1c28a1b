import { initialWindowMetrics } from 'react-native-safe-area-context';
import { platformOS } from './os';

/** What the system's bars, a notch or an island cover of the window. Settled before any screen's code runs. */
export const INSETS = { top: 0, right: 0, bottom: 0, left: 0, ...initialWindowMetrics?.insets };

/** Where from the window's top a header begins: where the design has it, but never in the status bar. */
export const belowStatusBar = (top: number) => Math.max(top, INSETS.top + (platformOS.isIOS ? 3 : 1));

/**
 * How far above the window's foot something ends of which the design leaves `free` points there. An iPhone's bar lies
 * in that free room; the design knows nothing of Android's.
 */
export const aboveSystemBar = (free: number) =>
  platformOS.isIOS ? Math.max(free, INSETS.bottom) : free + INSETS.bottom;
