import type { InstrumentConfig } from '@/config/web_config';
import { decimal } from '@/utils/decimal';
import { numberOrZero, recordParser, requiredNumber } from '@/utils/parse_record';
import type { MarketRow } from './market_row';
import { OrderSide, OrderType } from './trading/order_vocabulary';

/** Current prices and trading volume of a market, as sent by the engine. Missing values are 0. */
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
  InstrumentId: requiredNumber,
  Rolling24HrVolume: numberOrZero,
  LastTradedPx: numberOrZero,
  BestBid: numberOrZero,
  BestOffer: numberOrZero,
  Rolling24HrPxChangePercent: numberOrZero,
  SessionHigh: numberOrZero,
  SessionLow: numberOrZero,
});

/**
 * Parses the data of one market from a JSON string. The engine replies to "GetLevel1Summary" with a list of such
 * strings.
 */
export const parseLevel1 = (text: unknown): Level1Record => parseRecord(JSON.parse(String(text)));

/** Returns the middle between the best bid and the best offer. Returns undefined if one of them is missing. */
const midPrice = ({ BestBid, BestOffer }: Level1Record) =>
  BestBid && BestOffer ? decimal(BestBid).plus(BestOffer).div(2).toNumber() : undefined;

/** Returns the traded value of a market, or 0 if its price or volume is missing. */
const tradedValue = (row: MarketRow) => row.rolling24HrVolume * row.price || 0;

/** Moves the user's favourites to the front. Otherwise keeps the order of the markets. */
export const putFavoritesFirst = (rows: readonly MarketRow[]): MarketRow[] =>
  [...rows].sort((a, b) => Number(b.isFavorite) - Number(a.isFavorite));

/** Names of the order types, sorted by number. Leaves out `Stop`, which is the app's second name for `StopMarket`. */
const ORDER_TYPE_NAMES = Object.values(OrderType).filter((name) => typeof name === 'string');

/** Converts market data to the rows of the market list. */
export const TradingManager = {
  /** Compares two markets, so that the one with the higher traded value comes first. */
  sortByVolume: (a: MarketRow, b: MarketRow) => tradedValue(b) - tradedValue(a),

  /**
   * Returns the rows of all configured markets, sorted. If `isMidPrice` is true, prices are the middle between the best
   * bid and the best offer.
   */
  getMarketsFromSummary(
    records: readonly Level1Record[],
    instruments: readonly InstrumentConfig[],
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
    return TradingManager.getMarketsFromInitial(rows, favorites);
  },

  /** Marks the user's favourites, and sorts the markets: favourites first, and both groups by traded value. */
  getMarketsFromInitial: (rows: readonly MarketRow[], favorites: readonly number[]): MarketRow[] =>
    putFavoritesFirst(
      rows
        .map((row) => ({ ...row, isFavorite: favorites.includes(row.instrumentId) }))
        .sort(TradingManager.sortByVolume),
    ),

  /** Returns the price points of the last week by instrument id. */
  getChartsDataFromMarkets: (rows: MarketRow[]): ReadonlyMap<number, number[]> =>
    new Map(rows.map((row) => [row.instrumentId, row.weeklyChartData ?? []])),

  /**
   * Converts the side and type of an open order from names to numbers, and keeps the names in other fields. An unknown
   * type becomes -1.
   */
  convertOpenOrderAPData: <Order extends { Side: string; OrderType: string }>(order: Order) => ({
    ...order,
    Side: order.Side === 'Buy' ? OrderSide.Buy : OrderSide.Sell,
    OrderType: ORDER_TYPE_NAMES.indexOf(order.OrderType),
    SideTitle: order.Side,
    OrderTypeTitle: order.OrderType,
  }),
};
