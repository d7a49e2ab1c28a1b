import { decimal } from '@/utils/decimal';
import type { Graph } from '../range_chart/graph';

export const RANGES = ['1H', '1D', '1W', '1M', '1Y'] as const;

const [DAY, WEEK] = [RANGES.indexOf('1D'), RANGES.indexOf('1W')];

/** The week, else the day, unless its line is flat or touches 0; else what was shown stays. */
export const startingRange = (graphs: readonly Graph[], shown: number) =>
  [WEEK, DAY].find((range) => graphs[range]?.minPrice) ?? shown;

/** As many as the increment's first digit needs; amounts of money have three at most. */
export function readoutDecimals(priceIncrement: number, isFiat?: boolean): number {
  const decimals = Math.max(0, -(decimal(priceIncrement).e ?? 0));
  return isFiat ? Math.min(decimals, 3) : decimals;
}
