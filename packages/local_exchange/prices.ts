import { BigNumber } from '@/utils/decimal';
import { candles } from './market/candles';
import type { World } from './types';

const DAY = 86_400_000;

/** What one unit of a product is worth in another now. */
export function worth(world: World, symbol: string, inSymbol: string): BigNumber {
  const value = new BigNumber(world.prices.value(symbol)).div(world.prices.value(inSymbol));
  return value.isFinite() ? value.dp(8) : new BigNumber(0);
}

/** The last week's prices of a market, six a day, the latest last. */
export function weeklyPrices(world: World, instrumentId: number): number[] {
  const market = world.markets.find((one) => one.instrumentId === instrumentId);
  const now = world.prices.time();
  return market ? candles(world.prices, market, DAY / 6, now - 7 * DAY, now).map((row) => row[4]) : [];
}
