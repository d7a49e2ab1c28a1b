import { SIZES } from '@/config/theme';
import { aboveSystemBar } from '@/platform/safe_area';
import { scaleHeight, scaleWidth } from '@/platform/scale';

export const CENTRE_SIZE = scaleHeight(56);
export const CENTRE_MARGIN = scaleWidth(12);
export const BAR_SIDE = scaleWidth(8);
export const BAR_TOP = 12;

const MIN_BOTTOM = 18;
/** Space below the buttons of the tab bar. Phones with a tall system bar need more space than others. */
export const BAR_BOTTOM = Math.max(MIN_BOTTOM, aboveSystemBar(6));
/** Distance by which a tall system bar moves the tab bar and its menu up. */
export const LIFT = BAR_BOTTOM - MIN_BOTTOM;

const tabWidth = (SIZES.WIDTH - CENTRE_SIZE - 2 * (CENTRE_MARGIN + BAR_SIDE)) / 4;
const first = BAR_SIDE + tabWidth / 2;
const second = first + tabWidth;

/** Returns the horizontal centre of a tab, measured from the left edge of the window. */
export const getTransitionValueForPoint = (index: number): number =>
  [first, second, SIZES.WIDTH - second, SIZES.WIDTH - first][index] ?? 0;

/** Distance by which the closed menu is moved down. This is enough to hide the menu on every phone. */
export const HIDDEN_OFFSET = scaleHeight(1200);
