import { SIZES } from '@/config/theme';
import { platformOS } from '@/platform/os';
import { belowStatusBar } from '@/platform/safe_area';
import { isNotchDevice, scaleHeight } from '@/platform/scale';

const { CURRENCY_CHART_HEIGHT, CURRENCY_HEADER_HEIGHT, STATUS_BAR_HEIGHT } = SIZES;

const topOnIphone = isNotchDevice ? 96 : 82;
/** Of the row that stays in sight above the sheet, and of the room between the two. */
export const ROW_HEIGHT = 44;
const BELOW_ROW = scaleHeight(6);

const designTop = STATUS_BAR_HEIGHT + scaleHeight(platformOS.isIOS ? topOnIphone : 70);
export const ROW_TOP = belowStatusBar(designTop - ROW_HEIGHT - BELOW_ROW);
const top = ROW_TOP + ROW_HEIGHT + BELOW_ROW;
const belowHeader = CURRENCY_HEADER_HEIGHT - scaleHeight(15);
const belowChart = CURRENCY_CHART_HEIGHT + STATUS_BAR_HEIGHT + scaleHeight(25) + CURRENCY_HEADER_HEIGHT;

/** The sheet's own header, one row, and the bar below. */
const LEAST = scaleHeight(72 + 64 + 108) + SIZES.NAVIGATION_BAR;
const missing = Math.max(0, LEAST - (SIZES.HEIGHT - belowChart));

/** Short phones give some of it to the sheet. */
export const CHART_HEIGHT = scaleHeight(190) - missing;

/** Where the sheet's top edge rests: below the chart, over the chart, below the top row. */
export const SHEET_STOPS = [belowChart - missing, belowHeader, top] as const;

/** Above this the sheet covers the header, and a small one takes its place. */
const COVERS_HEADER = belowHeader - 80;

/** From 0, where the sheet starts to cover the header, to 1 at its highest place. */
export function coverage(position: number): number {
  'worklet';
  return Math.min(1, Math.max(0, (COVERS_HEADER - position) / (COVERS_HEADER - top)));
}
