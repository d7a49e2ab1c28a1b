import { decimal } from '@/utils/decimal';
import { limitsOf, type Series } from '../range_chart/graph';

export const RANGES = ['1H', '1D', '1W', '1M', '1Y'] as const;

const [DAY, WEEK] = [RANGES.indexOf('1D'), RANGES.indexOf('1W')];

const MOST_POINTS = 50;

/** What is drawn of a range. */
export const drawnPart = (data: readonly Series[], range: number): Series =>
  (data[range] ?? []).slice(-MOST_POINTS);

/** The range that a person chose, while it has a line; else the week or the day, unless that is flat or touches 0. */
export function shownRange(data: readonly Series[], chosen?: number): number {
  if (chosen !== undefined && limitsOf(drawnPart(data, chosen))) return chosen;
  return [WEEK, DAY].find((range) => limitsOf(drawnPart(data, range))?.minPrice) ?? 0;
}

/** As many as the increment's first digit needs; amounts of money have three at most. */
export function readoutDecimals(priceIncrement: number, isFiat?: boolean): number {
  const decimals = Math.max(0, -(decimal(priceIncrement).e ?? 0));
  return isFiat ? Math.min(decimals, 3) : decimals;
}
