import { decimal } from '@/utils/decimal';
import { limitsOf, type Series } from '../range_chart/graph';

export const RANGES = ['1H', '1D', '1W', '1M', '1Y'] as const;

const [DAY, WEEK] = [RANGES.indexOf('1D'), RANGES.indexOf('1W')];

const MAX_POINTS = 50;

/**
 * Returns the prices that the chart draws for a time range. If there are more than `MAX_POINTS`, leaves out the oldest.
 */
export const drawnPart = (data: readonly Series[], range: number): Series =>
  (data[range] ?? []).slice(-MAX_POINTS);

/**
 * Returns the index of the time range to show. Prefers the range that the user has chosen, if it has enough data for a
 * line. Otherwise, tries the week, then the day, and finally uses the hour. Skips a week or day that has too little
 * data, or in which the price never changed or fell to 0.
 */
export function shownRange(data: readonly Series[], chosen?: number): number {
  if (chosen !== undefined && limitsOf(drawnPart(data, chosen))) return chosen;
  return [WEEK, DAY].find((range) => limitsOf(drawnPart(data, range))?.minPrice) ?? 0;
}

/**
 * Returns the number of decimals for a price, for example 2 for an increment of 0.01. Values in a national currency get
 * at most 3.
 */
export function readoutDecimals(priceIncrement: number, isFiat?: boolean): number {
  const decimals = Math.max(0, -(decimal(priceIncrement).e ?? 0));
  return isFiat ? Math.min(decimals, 3) : decimals;
}
