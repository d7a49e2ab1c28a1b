import { DATE_FORMATS } from '@/config/date_formats';
import type { TimeRange } from '../chart_pickers/chart_choices';

export type CandleData = {
  /** Start of the candle's period, in ms. */
  originalDate: number;
  open: number;
  high: number;
  low: number;
  close: number;
  volume: number;
};

/** Size of the price area or the volume area of a chart. */
export type Area = { width: number; height: number };

/** Lowest and highest price of a chart. */
export type Domain = readonly [low: number, high: number];

export const getDomain = (candles: readonly CandleData[]): Domain => [
  Math.min(...candles.map(({ low }) => low)),
  Math.max(...candles.map(({ high }) => high)),
];

/**
 * Returns the four prices to label. Each price comes with its distance from the top, as a fraction of the price area's
 * height.
 */
export const levelsOf = ([low, high]: Domain): [part: number, price: number][] =>
  [0, 1 / 3, 2 / 3, 1].map((part) => [part, part === 1 ? low : high - part * (high - low)]);

const DAYS: TimeRange[] = ['1Y', '6M', '3M', '1M', '7D'];

export function timeFormat(range: TimeRange): string {
  if (range === 'All') return 'MMM YYYY';
  return DAYS.includes(range) ? 'DD MMM YYYY' : DATE_FORMATS.SERVER_TIME_FORMAT;
}

/** Returns the indices of about three candles to label with their times. A single candle gets no label. */
export function getTimeScale(count: number): number[] {
  const step = Math.round(count / 3);
  const places = Array.from({ length: count }, (_, place) => place);
  return places.filter((place) => (place + Math.round(count / 6)) % step === 0);
}
