import type { InstrumentConfig } from '@/config/web_config';
import { decimal } from '@/utils/decimal';
import { number, numberOrZero, recordParser, required } from '@/utils/parse_record';
import type { MarketRow } from './market_row';
import { OrderSide, OrderType } from './trading/order_vocabulary';

/** One market as the engine's summary tells it; 0 stands for what there is none of. */
export type Level1Record = {
  InstrumentId: number;
  Rolling24HrVolume: number;
  LastTradedPx: number;
  BestBid: number;
  BestOffer: number;
  Rolling24HrPxChangePercent: number;
  SessionHigh: number;
  SessionLow: number;
};

const parseRecord = recordParser<Level1Record>({
  InstrumentId: required(number),
  Rolling24HrVolume: numberOrZero,
  LastTradedPx: numberOrZero,
  BestBid: numberOrZero,
  BestOffer: numberOrZero,
  Rolling24HrPxChangePercent: numberOrZero,
  SessionHigh: numberOrZero,
  SessionLow: numberOrZero,
});

/** It travels as JSON in a text. */
export const parseLevel1 = (text: unknown): Level1Record => parseRecord(JSON.parse(String(text)));

/** None while one side of the book is empty. */
const midPrice = ({ BestBid, BestOffer }: Level1Record) =>
  BestBid && BestOffer ? decimal(BestBid).plus(BestOffer).div(2).toNumber() : undefined;

/** 0 without a price or a volume. */
const tradedValue = (row: MarketRow) => row.rolling24HrVolume * row.price || 0;

/** In the order of their numbers; of the two names for a stop, the engine's. */
const ORDER_TYPE_NAMES = Object.values(OrderType).filter((name) => typeof name === 'string');

/** Marks the favourites and puts them first; within both parts the most traded market comes first. */
function ordered(rows: MarketRow[], favorites: readonly number[]): MarketRow[] {
  const marked = rows.map((row) => ({ ...row, isFavorite: favorites.includes(row.instrumentId) }));
  return marked.sort(
    (a, b) => Number(b.isFavorite) - Number(a.isFavorite) || TradingManager.sortByVolume(a, b),
  );
}

/** Turns market data into the app's market list. */
export const TradingManager = {
  /** Compares two markets: the more traded one comes first. */
  sortByVolume: (a: MarketRow, b: MarketRow) => tradedValue(b) - tradedValue(a),

  getMarketsFromSummary(
    records: Level1Record[],
    instruments: InstrumentConfig[],
    favorites: readonly number[],
    isMidPrice: boolean,
  ): MarketRow[] {
    const configured = new Set(instruments.map((instrument) => instrument.instrumentId));
    const rows = records
      .filter((record) => configured.has(record.InstrumentId))
      .map((record) => ({
        instrumentId: record.InstrumentId,
        price: (isMidPrice && midPrice(record)) || record.LastTradedPx,
        priceChangePercent24H: record.Rolling24HrPxChangePercent,
        rolling24HrVolume: record.Rolling24HrVolume,
        sessionHigh: record.SessionHigh,
        sessionLow: record.SessionLow,
      }));
    return ordered(rows, favorites);
  },

  getMarketsFromInitial: (rows: MarketRow[], favorites: readonly number[]) => ordered(rows, favorites),

  /** The week's price points by instrument. */
  getChartsDataFromMarkets: (rows: MarketRow[]): ReadonlyMap<number, number[]> =>
    new Map(rows.map((row) => [row.instrumentId, row.weeklyChartData ?? []])),

  /** An open order with numbers for the engine's names, which stay beside them. A type without a number is -1. */
  convertOpenOrderAPData: <Order extends { Side: string; OrderType: string }>(order: Order) => ({
    ...order,
    Side: order.Side === 'Buy' ? OrderSide.Buy : OrderSide.Sell,
    OrderType: ORDER_TYPE_NAMES.indexOf(order.OrderType),
    SideTitle: order.Side,
    OrderTypeTitle: order.OrderType,
  }),
};
