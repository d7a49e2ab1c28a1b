/*
 * Models prices and order book data in two ways. `Level1` and the snapshot request are records
 * whose keys are renamed by `transformResponse` and `toWire`. `Level2` has no table of fields, so
 * its constructor has to map each row by position.
 */
import { number } from './core/fields';
import { record } from './core/record';
import { toNumber } from './core/to_number';

export class Level1 extends record({
  omsId: number('OMSId'),
  lastTradedQty: number('LastTradedQty'),
  instrumentId: number('InstrumentId'),
  exchangeId: number('ExchangeId'),
  productPairCode: number('ProductPairCode'),
  bestBid: number('BestBid'),
  bestOffer: number('BestOffer'),
  volume: number('Volume'),
  lastTradedPx: number('LastTradedPx'),
  lastTradedVolume: number('LastTradedVolume'),
  lastTradeTime: number('LastTradeTime'),
  timeStamp: number('TimeStamp'),
  bidQty: number('BidQty'),
  askQty: number('AskQty'),
  bidOrderCt: number('BidOrderCt'),
  askOrderCt: number('AskOrderCt'),
  sessionOpen: number('SessionOpen'),
  sessionHigh: number('SessionHigh'),
  sessionLow: number('SessionLow'),
  sessionClose: number('SessionClose'),
  currentDayVolume: number('CurrentDayVolume'),
  currentDayNumTrades: number('CurrentDayNumTrades'),
  currentDayPxChange: number('CurrentDayPxChange'),
  rolling24HrVolume: number('Rolling24HrVolume'),
  rolling24NumTrades: number('Rolling24NumTrades'),
  rolling24HrPxChange: number('Rolling24HrPxChange'),
  rolling24HrPxChangePercent: number('Rolling24HrPxChangePercent'),
}) {}

/**
 * The numbers must match the fourth value of a `Level2` row, which the constructor stores without
 * a check.
 */
export enum Level2ActionType {
  New = 0,
  Update = 1,
  Deletion = 2,
}

/** One change to an order book, which the engine sends as a list of ten values. Amounts can be strings. */
export class Level2 {
  mdUpdateID?: number;
  accountId?: number;
  actionDateTime?: number;
  actionType?: Level2ActionType;
  lastTradePrice?: number;
  orderId?: number;
  price?: number;
  productPairCode?: number;
  quantity?: number;
  side?: number; // Number from `OrderSide`, for example 0 for a purchase.

  /**
   * The position alone gives a value its meaning, so the indexes must follow the engine's order.
   * Without a row, all fields stay undefined.
   */
  constructor(row?: readonly number[] | null) {
    if (!row) return;
    this.mdUpdateID = row[0];
    this.accountId = row[1];
    this.actionDateTime = row[2];
    this.actionType = row[3];
    this.lastTradePrice = row[4];
    this.orderId = row[5];
    // Converts text such as "0.5" to 0.5. A missing value becomes NaN, and null becomes 0.
    this.price = toNumber(row[6]);
    this.productPairCode = row[7];
    this.quantity = toNumber(row[8]);
    this.side = row[9];
  }
}

export class GetLevel1Request extends record({}) {}

export class SubscribeLevel1Request extends record({}) {}

export class UnsubscribeLevel1Request extends record({}) {}

export class SubscribeLevel2Request extends record({}) {}

export class UnsubscribeLevel2Request extends record({}) {}

export class GetLevel2SnapshotRequest extends record({
  omsId: number('OMSId'),
  instrumentId: number('InstrumentId'),
  depth: number('Depth'),
}) {
  /**
   * Conversion creates the instance first and then assigns only defined values, so a payload
   * without "Depth" keeps 100. A plain object passed to `toWire` doesn't get this default.
   */
  depth = 100;
}
