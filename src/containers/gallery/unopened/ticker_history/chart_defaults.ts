import {
  type CandleInterval,
  initialInterval,
  TIME_RANGE_INTERVALS,
  type TimeRange,
} from '@/containers/gallery/unopened/chart_pickers/chart_choices';
import type { ChartChoice } from './ticker_loading';

/** The user's chart preferences, with the property names of the market store. */
export type ChartDefaults = {
  defaultTimeframe: string;
  defaultInterval: string;
  isCandleDefaultValue: boolean;
  setDefaultTimeframeTrade: (range: string) => void;
  setDefaultIntervalTrade: (interval: string) => void;
  setIsCandleDefaultValue: (isCandle: boolean) => void;
};

const isRange = (text: string): text is TimeRange => Object.hasOwn(TIME_RANGE_INTERVALS, text);

/** Returns the stored chart preferences. Replaces values that this version of the app doesn't support with defaults. */
export function getInitialChoice(defaults: ChartDefaults): ChartChoice {
  const { defaultTimeframe, defaultInterval, isCandleDefaultValue: isCandle } = defaults;
  const value = isRange(defaultTimeframe) ? defaultTimeframe : '24H';
  const offered = Object.values(TIME_RANGE_INTERVALS).flat();
  const interval = offered.find((one) => one.value === defaultInterval)?.value ?? initialInterval(value);
  return { value, interval, isCandle };
}

export const withRange = (choice: ChartChoice, value: TimeRange): ChartChoice => ({
  ...choice,
  value,
  interval: initialInterval(value),
});

export const withInterval = (choice: ChartChoice, interval: CandleInterval): ChartChoice => ({
  ...choice,
  interval,
});

/** Changes the chart type. A line chart can't show a range of one hour, so the range becomes 8 hours. */
export const withType = ({ value, ...choice }: ChartChoice, isCandle: boolean): ChartChoice => ({
  ...choice,
  isCandle,
  value: !isCandle && value === '1H' ? '8H' : value,
});
