import { type Candle, candles } from '../market/candles';
import type { GatewayArea, World } from '../types';
import { DONE } from './market_data';

const LEAST_SECONDS = 60;

/** Prefix of a market's topics. Each interval has its own: "ticker/7/1800". */
const topicsOf = (instrumentId: number) => `ticker/${instrumentId}/`;

/** Returns the current candle, then earlier ones. */
function latest(world: World, instrumentId: number, seconds: number, count: number): Candle[] {
  const market = world.markets.find((one) => one.instrumentId === instrumentId);
  if (!market || !(seconds >= LEAST_SECONDS)) return [];
  const period = seconds * 1000;
  const now = world.prices.time();
  return candles(world.prices, market, period, now - count * period, now).reverse();
}

/** Methods for candles and their changes. */
export const tickers: GatewayArea = {
  SubscribeTicker: (payload, session, world) => {
    const [id, seconds] = [payload.number('InstrumentId'), payload.number('Interval')];
    session.topics.add(`${topicsOf(id)}${seconds}`);
    return latest(world, id, seconds, payload.number('IncludeLastCount') || 0);
  },

  UnsubscribeTicker: (payload, session) => {
    const ofMarket = topicsOf(payload.number('InstrumentId'));
    for (const topic of session.topics) if (topic.startsWith(ofMarket)) session.topics.delete(topic);
    return DONE;
  },
};

/** Returns the candles that a trade changes, by topic. */
export function tickerUpdates(world: World, instrumentId: number): [topic: string, rows: Candle[]][] {
  const ofMarket = topicsOf(instrumentId);
  const topics = new Set([...world.sessions].flatMap((session) => [...session.topics]));
  return [...topics]
    .filter((topic) => topic.startsWith(ofMarket))
    .map((topic) => [topic, latest(world, instrumentId, Number(topic.slice(ofMarket.length)), 2)]);
}
