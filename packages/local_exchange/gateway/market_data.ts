import { createCandles } from '../market/candles';
import type { GatewayArea, Session, World } from '../types';
import type { Market } from '../web_config';
import { getLevel1 } from './level1';
import type { Payload } from './payload';
import { toTradeRow } from './records';

const TWO_DAYS = 2 * 86_400_000;
/**
 * Maximum number of candles in a reply. Without this limit, a client whose clock starts in 1970 could request so many
 * candles that the exchange would stop responding.
 */
const MAX_CANDLES = 10_000;

/** Gateway methods for prices and markets. They don't require a session. */
export const marketData: GatewayArea = {
  /** Returns the current prices of all markets, as one JSON string for each market. */
  GetLevel1Summary: (_, __, world) => world.markets.map((market) => JSON.stringify(getLevel1(world, market))),

  SubscribeLevel1: (payload, session, world) => {
    const market = subscribe('level1', payload, session, world);
    return market ? getLevel1(world, market) : {};
  },
  UnsubscribeLevel1: (payload, session) => unsubscribe('level1', payload, session),

  /** Replies with the current order book, and sends its changes as "Level2UpdateEvent" from then on. */
  SubscribeLevel2: (payload, session, world) => {
    const market = subscribe('level2', payload, session, world);
    return market ? world.feed.getBookRows(market.instrumentId, payload.number('Depth') || 100) : [];
  },
  UnsubscribeLevel2: (payload, session) => unsubscribe('level2', payload, session),

  /** Replies with the latest trades, oldest first, and sends new trades as "TradeDataUpdateEvent" from then on. */
  SubscribeTrades: (payload, session, world) => {
    const market = subscribe('trades', payload, session, world);
    if (!market) return [];
    world.feed.flush();
    const latest = world.feed
      .getRecentTrades(market.instrumentId)
      .slice(0, payload.number('IncludeLastCount') || 0);
    return latest.reverse().map(toTradeRow);
  },
  UnsubscribeTrades: (payload, session) => unsubscribe('trades', payload, session),

  GetTickerHistory: (payload, _, world) => {
    const market = findMarket(payload, world);
    const from = Date.parse(payload.text('FromDate'));
    const to = Date.parse(payload.text('ToDate')) || world.now() + TWO_DAYS;
    const seconds = payload.number('Interval');
    if (!market || !from || !(seconds >= 60)) return [];
    const period = seconds * 1000;
    return createCandles(world.prices, market, period, Math.max(from, to - MAX_CANDLES * period), to);
  },
};

function findMarket(payload: Payload, world: World): Market | undefined {
  return world.markets.find((market) => market.instrumentId === payload.number('InstrumentId'));
}

function subscribe(topic: string, payload: Payload, session: Session, world: World): Market | undefined {
  const market = findMarket(payload, world);
  if (market) session.topics.add(`${topic}/${market.instrumentId}`);
  return market;
}

function unsubscribe(topic: string, payload: Payload, session: Session) {
  session.topics.delete(`${topic}/${payload.number('InstrumentId')}`);
  return DONE;
}

/** The engine's reply if a request has succeeded and there is no data to return. */
export const DONE = { result: true, errormsg: null, errorcode: 0, detail: null };
