import { SIZES } from '@/config/theme';
import { platformOS } from '@/platform/os';
import { belowStatusBar } from '@/platform/safe_area';
import { isNotchDevice, scaleHeight } from '@/platform/scale';

const { STATUS_BAR_HEIGHT, TOP_INSET, ADVANCED_CHART_HEIGHT, ADVANCED_HEADER_HEIGHT, HEIGHT } = SIZES;

/** Height of the trading screen's header, which is smaller on phones without a notch. */
export const HEADER_HEIGHT = Math.min(
  ADVANCED_HEADER_HEIGHT + STATUS_BAR_HEIGHT,
  TOP_INSET + scaleHeight(142),
);

/** Height of the buttons that float over the bottom of the trading sheet. */
export const BUTTON_HEIGHT = scaleHeight(50);

/** Minimum height of the sheet below the chart. If the sheet were shorter, the footer would cover its tabs. */
const MIN_SHEET_HEIGHT = scaleHeight(230);

/** Height of the chart, which is reduced on short screens to leave room for the trading sheet below it. */
export const CHART_HEIGHT = Math.min(ADVANCED_CHART_HEIGHT, HEIGHT - HEADER_HEIGHT - MIN_SHEET_HEIGHT);

const topOnIphone = isNotchDevice ? 50 : 35;
const top = STATUS_BAR_HEIGHT + scaleHeight(platformOS.isIOS ? topOnIphone : 20);

/**
 * Positions at which the sheet's top edge can rest: below the chart, below the header, and near the top of the screen.
 */
export const SHEET_STOPS = [
  HEADER_HEIGHT + CHART_HEIGHT,
  HEADER_HEIGHT - scaleHeight(5),
  belowStatusBar(Math.min(top, TOP_INSET + scaleHeight(10))),
] as const;
