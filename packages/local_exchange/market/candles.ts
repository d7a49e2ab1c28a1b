import type { Market } from '../web_config';
import type { PriceCurves } from './price_curves';

const DAY = 86_400_000;
const SAMPLE_TIMES = [0, 0.3, 0.7, 1];

/** Start time, high, low, open, close and volume, in the order of the engine's ticker history. */
export type Candle = [number, number, number, number, number, number];

/** Returns false for markets without any trades or orders. */
export const isTraded = ({ depth }: Market) => depth > 0;

export function getPriceAt(prices: PriceCurves, market: Market, time: number): number {
  return prices.valueAt(market.product1Symbol, time) / prices.valueAt(market.product2Symbol, time);
}

/** Returns the candles that start between two times. Omits candles in the future. */
export function createCandles(
  prices: PriceCurves,
  market: Market,
  period: number,
  from: number,
  to: number,
): Candle[] {
  const rows: Candle[] = [];
  const end = Math.min(to, prices.time());
  if (!isTraded(market)) return rows;
  for (let time = Math.ceil(from / period) * period; time < end; time += period) {
    const path = SAMPLE_TIMES.map((part) => getPriceAt(prices, market, Math.min(time + part * period, end)));
    const price = (value: number) => Number(value.toFixed(market.priceDecimals));
    const busy = 0.5 + Math.abs(Math.sin(time / period));
    rows.push([
      time,
      price(Math.max(...path)),
      price(Math.min(...path)),
      price(getPriceAt(prices, market, time)),
      price(getPriceAt(prices, market, Math.min(time + period, end))),
      Number(((busy * period * getDailyVolume(prices, market)) / DAY).toFixed(market.quantityDecimals)),
    ]);
  }
  return rows;
}

/** Returns a market's approximate daily volume, in units of the traded product. */
export function getDailyVolume(prices: PriceCurves, market: Market): number {
  return market.volume / prices.value(market.product1Symbol);
}
