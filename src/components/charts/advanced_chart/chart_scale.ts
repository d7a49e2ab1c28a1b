import { DATE_FORMATS } from '@/config/date_formats';
import type { TimeRange } from '../../modals/chart_pickers/chart_choices';

export type CandleData = {
  /** Start of the period, in milliseconds. */
  originalDate: number;
  open: number;
  high: number;
  low: number;
  close: number;
  volume: number;
};

/** Width and height of the part in which prices are drawn. */
export type Area = { width: number; height: number };

/** The lowest and the highest price. */
export type Domain = readonly [low: number, high: number];

export const getDomain = (candles: readonly CandleData[]): Domain => [
  Math.min(...candles.map(({ low }) => low)),
  Math.max(...candles.map(({ high }) => high)),
];

/** Where prices are named: how far down the area, and the price that lies there. */
export const levelsOf = ([low, high]: Domain): [part: number, price: number][] =>
  [0, 1 / 3, 2 / 3, 1].map((part) => [part, part === 1 ? low : high - part * (high - low)]);

const DAYS: TimeRange[] = ['1Y', '6M', '3M', '1M', '7D'];

export function timeFormat(range: TimeRange): string {
  if (range === 'All') return 'MMM YYYY';
  return DAYS.includes(range) ? 'DD MMM YYYY' : DATE_FORMATS.SERVER_TIME_FORMAT;
}

/** Three candles or so whose times are written below them; none for a single one. */
export function getTimeScale(count: number): number[] {
  const step = Math.round(count / 3);
  const places = Array.from({ length: count }, (_, place) => place);
  return places.filter((place) => (place + Math.round(count / 6)) % step === 0);
}
