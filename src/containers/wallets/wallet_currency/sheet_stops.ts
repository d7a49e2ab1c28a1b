import { SIZES } from '@/config/theme';
import { platformOS } from '@/platform/os';
import { belowStatusBar } from '@/platform/safe_area';
import { isNotchDevice, scaleHeight } from '@/platform/scale';

const { CURRENCY_CHART_HEIGHT, CURRENCY_HEADER_HEIGHT, STATUS_BAR_HEIGHT } = SIZES;

const topOnIphone = isNotchDevice ? 96 : 82;
/** Height of the top row of the wallet page. The activity sheet never covers this row. */
export const ROW_HEIGHT = 44;
const BELOW_ROW = scaleHeight(6);

const designTop = STATUS_BAR_HEIGHT + scaleHeight(platformOS.isIOS ? topOnIphone : 70);
export const ROW_TOP = belowStatusBar(designTop - ROW_HEIGHT - BELOW_ROW);
const topStop = ROW_TOP + ROW_HEIGHT + BELOW_ROW;
const belowHeader = CURRENCY_HEADER_HEIGHT - scaleHeight(15);
const belowChart = CURRENCY_CHART_HEIGHT + STATUS_BAR_HEIGHT + scaleHeight(25) + CURRENCY_HEADER_HEIGHT;

/**
 * Minimum height of the visible part of the activity sheet. Leaves room for the sheet's header, one list row and the
 * action bar.
 */
const MIN_SHEET_HEIGHT = scaleHeight(72 + 64 + 108) + SIZES.NAVIGATION_BAR;
const missingHeight = Math.max(0, MIN_SHEET_HEIGHT - (SIZES.HEIGHT - belowChart));

/** Height of the wallet's chart. Smaller on short phones, to leave enough room for the activity sheet. */
export const CHART_HEIGHT = scaleHeight(190) - missingHeight;

/**
 * Positions where the activity sheet's top edge can rest: below the chart, at the top of the chart, and below the top
 * row of the wallet page.
 */
export const SHEET_STOPS = [belowChart - missingHeight, belowHeader, topStop] as const;

/** Position of the activity sheet's top edge at which the compact header starts to replace the large header. */
const COVERAGE_START = belowHeader - 80;

/**
 * Returns how far the activity sheet covers the wallet's large header, from 0 (not at all) to 1 (the sheet is at its
 * highest position).
 */
export function getCoverage(position: number): number {
  'worklet';
  return Math.min(1, Math.max(0, (COVERAGE_START - position) / (COVERAGE_START - topStop)));
}
