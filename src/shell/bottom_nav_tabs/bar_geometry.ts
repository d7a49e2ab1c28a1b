import { SIZES } from '@/config/theme';
import { NAVIGATION_BAR_HEIGHT } from '@/platform/safe_area';
import { isNotchDevice, scaleHeight, scaleWidth } from '@/platform/scale';

export const byNotch = (withNotch: number, without: number) => (isNotchDevice ? withNotch : without);

/** Android's navigation bar lies over the window's lower edge; a slim one mostly fits under the buttons. */
export const LIFT = Math.max(0, NAVIGATION_BAR_HEIGHT - 12);

export const CENTRE_SIZE = scaleHeight(56);
export const CENTRE_MARGIN = scaleWidth(12);
export const BAR_SIDE = scaleWidth(8);
export const BAR_BOTTOM = byNotch(30, 18) + LIFT;
export const BAR_TOP = byNotch(14, 12);

const tabWidth = (SIZES.WIDTH - CENTRE_SIZE - 2 * (CENTRE_MARGIN + BAR_SIDE)) / 4;
const first = BAR_SIDE + tabWidth / 2;
const second = first + tabWidth;

/** Where the middle of a tab lies, from the window's left edge. */
export const getTransitionValueForPoint = (index: number): number =>
  [first, second, SIZES.WIDTH - second, SIZES.WIDTH - first][index] ?? 0;

/** How far below its place the menu waits: out of sight on every phone. */
export const BELOW = scaleHeight(1200);
