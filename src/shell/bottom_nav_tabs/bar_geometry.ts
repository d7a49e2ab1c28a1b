import { SIZES } from '@/config/theme';
import { aboveSystemBar } from '@/platform/safe_area';
import { scaleHeight, scaleWidth } from '@/platform/scale';

export const CENTRE_SIZE = scaleHeight(56);
export const CENTRE_MARGIN = scaleWidth(12);
export const BAR_SIDE = scaleWidth(8);
export const BAR_TOP = 12;

const DESIGN_BOTTOM = 18;
/** A slim bar of the system mostly fits under the buttons. */
export const BAR_BOTTOM = Math.max(DESIGN_BOTTOM, aboveSystemBar(6));
/** By how much it all stands higher than in the design. */
export const LIFT = BAR_BOTTOM - DESIGN_BOTTOM;

const tabWidth = (SIZES.WIDTH - CENTRE_SIZE - 2 * (CENTRE_MARGIN + BAR_SIDE)) / 4;
const first = BAR_SIDE + tabWidth / 2;
const second = first + tabWidth;

/** Where the middle of a tab lies, from the window's left edge. */
export const getTransitionValueForPoint = (index: number): number =>
  [first, second, SIZES.WIDTH - second, SIZES.WIDTH - first][index] ?? 0;

/** How far below its place the menu waits: out of sight on every phone. */
export const BELOW = scaleHeight(1200);
