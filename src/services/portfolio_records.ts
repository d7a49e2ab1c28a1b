import type { PortfolioWalletRow } from '@/api/records/portfolio';
import { numberOrZero, recordParser, requiredNumber } from '@/utils/parse_record';
import { parseList } from './parse_list';

type Point = [time: number, value: number];

function parsePoint(value: unknown): Point {
  const [time, amount] = value as unknown[];
  return [requiredNumber(time), requiredNumber(amount)];
}

/**
 * Returns a parser for the points of a performance chart. The back end sends each point as a time and a list of
 * products. Each product is an array with its value at position `index`. The parser adds up these values.
 */
const pointParser =
  (index: number) =>
  (point: unknown): Point => {
    const [time, entries] = point as [unknown, unknown[][]];
    return [requiredNumber(time), entries.reduce((sum, entry) => sum + requiredNumber(entry[index]), 0)];
  };

export const parsePortfolioPoint = pointParser(1);
export const parseStakingPoint = pointParser(2);

/** Parses a list of charts. Keeps empty charts, because a chart's position in the list determines its time range. */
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
