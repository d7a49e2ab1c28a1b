import { type Candle, createCandles } from '../market/candles';
import type { GatewayArea, World } from '../types';
import { DONE } from './market_data';

const MIN_SECONDS = 60;

/**
 * Returns the prefix of the topics for a market's candles, for example "ticker/7/". The length of the candles in
 * seconds follows the prefix, as in "ticker/7/1800".
 */
const getTopicPrefix = (instrumentId: number) => `ticker/${instrumentId}/`;

/** Returns a market's latest candles, newest first. */
function getLatestCandles(world: World, instrumentId: number, seconds: number, count: number): Candle[] {
  const market = world.markets.find((one) => one.instrumentId === instrumentId);
  if (!market || !(seconds >= MIN_SECONDS)) return [];
  const period = seconds * 1000;
  const now = world.prices.time();
  return createCandles(world.prices, market, period, now - count * period, now).reverse();
}

/** Gateway methods for price candles. */
export const tickers: GatewayArea = {
  SubscribeTicker: (payload, session, world) => {
    const [id, seconds] = [payload.number('InstrumentId'), payload.number('Interval')];
    session.topics.add(`${getTopicPrefix(id)}${seconds}`);
    return getLatestCandles(world, id, seconds, payload.number('IncludeLastCount') || 0);
  },

  UnsubscribeTicker: (payload, session) => {
    const prefix = getTopicPrefix(payload.number('InstrumentId'));
    for (const topic of session.topics) if (topic.startsWith(prefix)) session.topics.delete(topic);
    return DONE;
  },
};

/** Returns the candles that a trade has changed, by the topic under which they are sent. */
export function createTickerUpdates(world: World, instrumentId: number): [topic: string, rows: Candle[]][] {
  const prefix = getTopicPrefix(instrumentId);
  const topics = new Set([...world.sessions].flatMap((session) => [...session.topics]));
  return [...topics]
    .filter((topic) => topic.startsWith(prefix))
    .map((topic) => [topic, getLatestCandles(world, instrumentId, Number(topic.slice(prefix.length)), 2)]);
}
