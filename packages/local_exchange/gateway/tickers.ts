import { type Candle, candles } from '../market/candles';
import type { GatewayArea, World } from '../types';
import { DONE } from './market_data';

const LEAST_SECONDS = 60;

/** Everybody who listens to a market has a length of candle of their own: "ticker/7/1800". */
const topicsOf = (instrumentId: number) => `ticker/${instrumentId}/`;

/** The running candle first, then those before it. */
function latest(world: World, instrumentId: number, seconds: number, count: number): Candle[] {
  const market = world.markets.find((one) => one.instrumentId === instrumentId);
  if (!market || !(seconds >= LEAST_SECONDS)) return [];
  const period = seconds * 1000;
  const now = world.prices.time();
  return candles(world.prices, market, period, now - count * period, now).reverse();
}

/** A chart's candles as they grow. */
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

/** What a trade changes for those who listen. */
export function tickerUpdates(world: World, instrumentId: number): [topic: string, rows: Candle[]][] {
  const ofMarket = topicsOf(instrumentId);
  const topics = new Set([...world.sessions].flatMap((session) => [...session.topics]));
  return [...topics]
    .filter((topic) => topic.startsWith(ofMarket))
    .map((topic) => [topic, latest(world, instrumentId, Number(topic.slice(ofMarket.length)), 2)]);
}
