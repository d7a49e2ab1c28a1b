import { CANDLE_TIME_RANGES, LINE_TIME_RANGES, type TimeRange } from './chart_choices';
import { ChoiceSheet } from './choice_sheet';

type Props = {
  isVisible: boolean;
  hide: () => void;
  value?: TimeRange;
  /** Candle charts also offer a range of one hour, which is too short for line charts. */
  isCandle: boolean;
  confirm: (range: TimeRange) => void;
};

/** Sheet from which the user chooses the time range of a chart. Not used by any screen yet. */
export const TimeChartModal = ({ value, isCandle, ...sheet }: Props) => (
  <ChoiceSheet
    {...sheet}
    title="advanced_trading:timeframe_title"
    choices={isCandle ? CANDLE_TIME_RANGES : LINE_TIME_RANGES}
    value={value || '24H'}
  />
);
