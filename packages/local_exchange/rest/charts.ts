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

/** The length of the interval that the query names; "ALL" reaches back to the start. */
export function spanOf({ query, world }: RestCall, start: number): number {
  const interval = query.get('interval') ?? '';
  if (interval === 'ALL') return Math.max(HOUR, world.prices.time() - start);
  return INTERVALS[interval] ?? refuse('Unknown interval.');
}

/** As many as the app draws. */
const POINTS = 50;

/** Moments evenly spread over the span that ends now, the newest first. */
export const moments = (world: World, span: number) =>
  Array.from({ length: POINTS }, (_, i) => Math.round(world.prices.time() - (i * span) / (POINTS - 1)));

/** What a Canadian dollar is worth in the currency that the call asks for. */
export function fiatValue({ query, world }: RestCall): number {
  const wanted = Number(query.get('baseFiatId'));
  const currency = world.config.products.find(({ productId }) => productId === wanted);
  return currency ? 1 / world.prices.value(currency.symbol) : refuse('Unknown currency.');
}

export const cents = (value: number) => Number(value.toFixed(2));
