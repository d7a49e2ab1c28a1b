/*
 * Offers the candle intervals listed for the chart's active time range; while `interval` isn't
 * set, the first interval of that range is marked, and the sheet's remaining props pass through
 * unchanged.
 */
import { type CandleInterval, firstInterval, TIME_RANGE_INTERVALS, type TimeRange } from './chart_choices';
import { ChoiceSheet } from './choice_sheet';

type Props = {
  isVisible: boolean;
  hide: () => void;
  activeRange: TimeRange;
  interval?: CandleInterval;
  confirm: (interval: CandleInterval) => void;
};

/** How long each candle of a chart lasts. */
export const TimeIntervalChartModal = ({ activeRange, interval, ...sheet }: Props) => (
  <ChoiceSheet
    {...sheet}
    title="advanced_trading:interval"
    choices={TIME_RANGE_INTERVALS[activeRange]}
    value={interval || firstInterval(activeRange)}
  />
);
