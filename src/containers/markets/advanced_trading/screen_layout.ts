import { SIZES } from '@/config/theme';
import { platformOS } from '@/platform/os';
import { belowStatusBar } from '@/platform/safe_area';
import { isNotchDevice, scaleHeight } from '@/platform/scale';

const { STATUS_BAR_HEIGHT, TOP_INSET, ADVANCED_CHART_HEIGHT, ADVANCED_HEADER_HEIGHT, HEIGHT } = SIZES;

/** Height of the screen's header, which is lower on phones without a notch. */
export const HEADER_HEIGHT = Math.min(
  ADVANCED_HEADER_HEIGHT + STATUS_BAR_HEIGHT,
  TOP_INSET + scaleHeight(142),
);

/** Height of the buttons that float over the bottom of the sheet. */
export const BUTTON_HEIGHT = scaleHeight(50);

/** Minimum height of the sheet below the chart. With less, the footer would cover the sheet's tabs. */
const MIN_SHEET_HEIGHT = scaleHeight(230);

/** Height of the chart, which shrinks on short phones. */
export const CHART_HEIGHT = Math.min(ADVANCED_CHART_HEIGHT, HEIGHT - HEADER_HEIGHT - MIN_SHEET_HEIGHT);

const topOnIphone = isNotchDevice ? 50 : 35;
const top = STATUS_BAR_HEIGHT + scaleHeight(platformOS.isIOS ? topOnIphone : 20);

/** Positions at which the sheet's top edge rests: below the chart, over the chart, and over the whole header. */
export const SHEET_STOPS = [
  HEADER_HEIGHT + CHART_HEIGHT,
  HEADER_HEIGHT - scaleHeight(5),
  belowStatusBar(Math.min(top, TOP_INSET + scaleHeight(10))),
] as const;
