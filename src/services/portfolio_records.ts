import type { PortfolioWalletRow } from '@/api/records/portfolio';
import { needed, number, numberOrZero, recordReader } from '@/utils/read_record';
import { readList } from './read_list';

type Point = [time: number, value: number];

const sure = needed(number);

function readPoint(value: unknown): Point {
  const [time, worth] = value as unknown[];
  return [sure(time), sure(worth)];
}

/** A time with what several things were worth then, each at the end of its entry. */
export function readSum(value: unknown): Point {
  const [time, entries] = value as [unknown, unknown[][]];
  return [sure(time), entries.reduce((sum, entry) => sum + sure(entry.at(-1)), 0)];
}

/** Each has its place, also one that is empty. */
const readCharts = (charts: unknown) => readList(charts, (points) => readList(points, readPoint));

export const readWalletRow = recordReader<
  PortfolioWalletRow,
  'productId' | 'balanceCharts' | 'priceCharts' | 'pricePercentage'
>({
  productId: needed(number),
  balanceCharts: readCharts,
  priceCharts: readCharts,
  pricePercentage: (changes) => readList(changes, numberOrZero),
});
