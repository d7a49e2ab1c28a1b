/*
 * Combines the order book, the price source and the feed's newest trade into one summary of a
 * market. Best prices, quantities and the last price fall back to 0 if the book or trade is
 * missing.
 */
import { createCandles, getDailyVolume, getPriceAt } from '../market/candles';
import type { World } from '../types';
import type { Market } from '../web_config';
import { OMS_ID } from './records';

const DAY = 86_400_000;

/** Returns a market's best prices, last trade and daily statistics. */
export function getLevel1(world: World, market: Market) {
  const { prices, engine } = world;
  const now = prices.time();
  const book = engine.book(market.instrumentId);
  const [bid] = book?.levels('Buy') ?? [];
  const [ask] = book?.levels('Sell') ?? [];
  const last = book?.lastPrice.toNumber() ?? 0;
  const round = (value: number) => Number(value.toFixed(market.priceDecimals));
  // A last price of 0 skips the lookup and later gives a change of 0 percent instead of a
  // division. With 110 now and 100 a day ago, the change is 10 and the percentage 10.
  const yesterday = last && round(getPriceAt(prices, market, now - DAY));
  // The start is `now` rounded down to midnight UTC, and DAY / 48 is 30 minutes.
  const session = createCandles(prices, market, DAY / 48, now - (now % DAY), now);
  const trade = world.feed.getRecentTrades(market.instrumentId)[0];
  return {
    OMSId: OMS_ID,
    InstrumentId: market.instrumentId,
    BestBid: bid?.price.toNumber() ?? 0,
    BestOffer: ask?.price.toNumber() ?? 0,
    BidQty: bid?.quantity.toNumber() ?? 0,
    AskQty: ask?.quantity.toNumber() ?? 0,
    LastTradedPx: last,
    LastTradedQty: trade?.quantity.toNumber() ?? 0,
    LastTradeTime: trade?.time ?? 0,
    SessionOpen: session[0]?.[3] ?? last,
    SessionHigh: Math.max(last, ...session.map((row) => row[1])),
    SessionLow: Math.min(last, ...session.map((row) => row[2])),
    SessionClose: last,
    Rolling24HrVolume: Number(getDailyVolume(prices, market).toFixed(market.quantityDecimals)),
    Rolling24HrPxChange: round(last - yesterday),
    Rolling24HrPxChangePercent: last && Number(((last / yesterday - 1) * 100).toFixed(4)),
    TimeStamp: now,
  };
}
