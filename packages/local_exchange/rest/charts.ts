import type { RestCall, World } from '../types';
import { refuse } from './refuse';

export const HOUR = 3_600_000;
export const DAY = 24 * HOUR;

const INTERVALS: Record<string, number> = {
  '24H': DAY,
  '7D': 7 * DAY,
  '1M': 30 * DAY,
  '3M': 91 * DAY,
  '6M': 182 * DAY,
};

/** Returns the length in ms of the time span that a chart request names. The span "ALL" begins at `start`. */
export function parseInterval({ query, world }: RestCall, start: number): number {
  const interval = query.get('interval') ?? '';
  if (interval === 'ALL') return Math.max(HOUR, world.prices.time() - start);
  return INTERVALS[interval] ?? refuse('Unknown interval.');
}

/** Number of points in each chart. */
const POINTS = 50;

/** Returns the times of a chart's points, evenly spaced over the given time span, newest first. */
export const spreadTimes = (world: World, span: number) =>
  Array.from({ length: POINTS }, (_, i) => Math.round(world.prices.time() - (i * span) / (POINTS - 1)));

/** Returns the value of one Canadian dollar in the requested currency. */
export function getFiatRate({ query, world }: RestCall): number {
  const currencyId = Number(query.get('baseFiatId'));
  const currency = world.config.products.find(({ productId }) => productId === currencyId);
  return currency ? 1 / world.prices.value(currency.symbol) : refuse('Unknown currency.');
}

export const roundToCents = (value: number) => Number(value.toFixed(2));
