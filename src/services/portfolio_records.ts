import type { PortfolioWalletRow } from '@/api/records/portfolio';
import { number, numberOrZero, recordParser, required } from '@/utils/parse_record';
import { parseList } from './parse_list';

type Point = [time: number, value: number];

const sure = required(number);

function parsePoint(value: unknown): Point {
  const [time, worth] = value as unknown[];
  return [sure(time), sure(worth)];
}

/** A time with what several things were worth then, each at the end of its entry. */
export function parseSum(value: unknown): Point {
  const [time, entries] = value as [unknown, unknown[][]];
  return [sure(time), entries.reduce((sum, entry) => sum + sure(entry.at(-1)), 0)];
}

/** Each has its place, also one that is empty. */
const parseCharts = (charts: unknown) => parseList(charts, (points) => parseList(points, parsePoint));

export const parseWalletRow = recordParser<
  PortfolioWalletRow,
  'productId' | 'balanceCharts' | 'priceCharts' | 'pricePercentage'
>({
  productId: required(number),
  balanceCharts: parseCharts,
  priceCharts: parseCharts,
  pricePercentage: (changes) => parseList(changes, numberOrZero),
});
