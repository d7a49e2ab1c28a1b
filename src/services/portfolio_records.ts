import type { PortfolioWalletRow } from '@/api/records/portfolio';
import { numberOrZero, recordParser, requiredNumber } from '@/utils/parse_record';
import { parseList } from './parse_list';

type Point = [time: number, value: number];

function parsePoint(value: unknown): Point {
  const [time, amount] = value as unknown[];
  return [requiredNumber(time), requiredNumber(amount)];
}

/**
 * Parses a point of the portfolio chart, which consists of a time and a list of entries. The value of the point is the
 * sum of the last number in each entry.
 */
export function parseSum(value: unknown): Point {
  const [time, entries] = value as [unknown, unknown[][]];
  return [requiredNumber(time), entries.reduce((sum, entry) => sum + requiredNumber(entry.at(-1)), 0)];
}

/** Parses a list of charts. Keeps empty charts, because their position in the list determines their time range. */
const parseCharts = (charts: unknown) => parseList(charts, (points) => parseList(points, parsePoint));

export const parseWalletRow = recordParser<
  PortfolioWalletRow,
  'productId' | 'balanceCharts' | 'priceCharts' | 'pricePercentage'
>({
  productId: requiredNumber,
  balanceCharts: parseCharts,
  priceCharts: parseCharts,
  pricePercentage: (changes) => parseList(changes, numberOrZero),
});
