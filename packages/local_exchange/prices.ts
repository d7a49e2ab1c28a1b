import { BigNumber } from '@/utils/decimal';
import { createCandles } from './market/candles';
import type { World } from './types';

const DAY = 86_400_000;

/** Returns the current price of one unit of a product, in units of a second product. */
export function getExchangeRate(world: World, symbol: string, inSymbol: string): BigNumber {
  const value = new BigNumber(world.prices.value(symbol)).div(world.prices.value(inSymbol));
  return value.isFinite() ? value.dp(8) : new BigNumber(0);
}

/** Returns a market's prices of the last seven days, with six prices per day, newest last. */
export function getWeeklyPrices(world: World, instrumentId: number): number[] {
  const market = world.markets.find((one) => one.instrumentId === instrumentId);
  const now = world.prices.time();
  return market ? createCandles(world.prices, market, DAY / 6, now - 7 * DAY, now).map((row) => row[4]) : [];
}
