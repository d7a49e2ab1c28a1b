import {
  type CandleInterval,
  initialInterval,
  TIME_RANGE_INTERVALS,
  type TimeRange,
} from '@/components/modals/chart_pickers/chart_choices';
import type { ChartChoice } from './ticker_loading';

/** How a person likes their charts, under the names of the market store. */
export type ChartDefaults = {
  defaultTimeframe: string;
  defaultInterval: string;
  isCandleDefaultValue: boolean;
  setDefaultTimeframeTrade: (range: string) => void;
  setDefaultIntervalTrade: (interval: string) => void;
  setIsCandleDefaultValue: (isCandle: boolean) => void;
};

const isRange = (text: string): text is TimeRange => Object.hasOwn(TIME_RANGE_INTERVALS, text);

/** What was stored may be of another version of the app. */
export function firstChoice(defaults: ChartDefaults): ChartChoice {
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

/** An hour is too short for a line. */
export const withType = ({ value, ...choice }: ChartChoice, isCandle: boolean): ChartChoice => ({
  ...choice,
  isCandle,
  value: !isCandle && value === '1H' ? '8H' : value,
});
