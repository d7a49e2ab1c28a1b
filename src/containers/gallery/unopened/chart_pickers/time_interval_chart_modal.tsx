import { type CandleInterval, initialInterval, TIME_RANGE_INTERVALS, type TimeRange } from './chart_choices';
import { ChoiceSheet } from './choice_sheet';

type Props = {
  isVisible: boolean;
  hide: () => void;
  activeRange: TimeRange;
  interval?: CandleInterval;
  confirm: (interval: CandleInterval) => void;
};

/** Sheet from which the user chooses the duration of a chart's candles. Not used by any screen yet. */
export const TimeIntervalChartModal = ({ activeRange, interval, ...sheet }: Props) => (
  <ChoiceSheet
    {...sheet}
    title="advanced_trading:interval"
    choices={TIME_RANGE_INTERVALS[activeRange]}
    value={interval || initialInterval(activeRange)}
  />
);
