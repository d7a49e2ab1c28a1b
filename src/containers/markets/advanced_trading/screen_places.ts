import { SIZES } from '@/config/theme';
import { platformOS } from '@/platform/os';
import { belowStatusBar } from '@/platform/safe_area';
import { isNotchDevice, scaleHeight } from '@/platform/scale';

const { STATUS_BAR_HEIGHT, TOP_INSET, ADVANCED_CHART_HEIGHT, ADVANCED_HEADER_HEIGHT, HEIGHT } = SIZES;

/** Lower on phones without a notch. */
export const HEADER_HEIGHT = Math.min(
  ADVANCED_HEADER_HEIGHT + STATUS_BAR_HEIGHT,
  TOP_INSET + scaleHeight(142),
);

/** Of what floats over the sheet's foot. */
export const BUTTON_HEIGHT = scaleHeight(50);

/** What the sheet needs below the chart, so that the footer covers none of its tabs. */
const LEAST_SHEET = scaleHeight(230);

/** Gives way on low phones. */
export const CHART_HEIGHT = Math.min(ADVANCED_CHART_HEIGHT, HEIGHT - HEADER_HEIGHT - LEAST_SHEET);

const topOnIphone = isNotchDevice ? 50 : 35;
const top = STATUS_BAR_HEIGHT + scaleHeight(platformOS.isIOS ? topOnIphone : 20);

/** Where the sheet's top edge rests: below the chart, over the chart, over the whole header. */
export const SHEET_STOPS = [
  HEADER_HEIGHT + CHART_HEIGHT,
  HEADER_HEIGHT - scaleHeight(5),
  belowStatusBar(Math.min(top, TOP_INSET + scaleHeight(10))),
] as const;
