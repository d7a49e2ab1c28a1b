import { CANDLE_TIME_RANGES, LINE_TIME_RANGES, type TimeRange } from './chart_choices';
import { ChoiceSheet } from './choice_sheet';

type Props = {
  isVisible: boolean;
  hide: () => void;
  value?: TimeRange;
  /** An hour is too short for a line. */
  isCandle: boolean;
  confirm: (range: TimeRange) => void;
};

/** How far back a chart goes. */
export const TimeChartModal = ({ value, isCandle, ...sheet }: Props) => (
  <ChoiceSheet
    {...sheet}
    title="advanced_trading:timeframe_title"
    choices={isCandle ? CANDLE_TIME_RANGES : LINE_TIME_RANGES}
    value={value || '24H'}
  />
);
