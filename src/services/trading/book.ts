import type { Level2Row } from '../level2_row';
import { addDecimals } from './decimal_units';
import { OrderSide } from './order_vocabulary';

type Amount = number | string;

/** A price level as the engine sends it. */
export type Level2Values = readonly [
  updateId: number,
  accountId: number,
  actionTime: number,
  actionType: number,
  lastTradePrice: number,
  orderId: number,
  price: Amount,
  instrumentId: number,
  quantity: Amount,
  side: number,
];

type Levels = readonly Level2Row[] | null | undefined;

export const transformLvl2 = (levels: readonly (Level2Values | null | undefined)[]): Level2Row[] =>
  levels
    .filter((level) => level !== null && level !== undefined)
    .map((level) => ({
      MDUpdateID: level[0],
      AccountId: level[1],
      ActionDateTime: level[2],
      ActionType: level[3],
      LastTradePrice: level[4],
      OrderId: level[5],
      Price: Number(level[6]),
      ProductPairCode: level[7],
      Quantity: Number(level[8]),
      Side: level[9],
    }));

export const calculateAllLvl2 = (levels: Levels) => levels ?? [];

/** Applies updates to the price levels of an order book. An update with the quantity 0 removes its price level. */
export function calculateLvl2(levels: readonly Level2Row[], updates: readonly Level2Row[]): Level2Row[] {
  const rows = [...levels];
  for (const update of updates) {
    const { Price, ActionDateTime } = update;
    const at = rows.findIndex((row) => row.Price === Price || row.ActionDateTime === ActionDateTime);
    if (at >= 0) rows.splice(at, 1);
    if (update.Quantity !== 0) rows.push(update);
  }
  return rows;
}

/** Returns the asks, best price first. */
export const calculateLvl2Sells = (levels: Levels) =>
  calculateAllLvl2(levels)
    .filter((level) => level.Side === OrderSide.Sell)
    .sort((a, b) => a.Price - b.Price);

/** Returns the bids, best price first. */
export const calculateLvl2Buys = (levels: Levels) =>
  calculateAllLvl2(levels)
    .filter((level) => level.Side === OrderSide.Buy)
    .sort((a, b) => b.Price - a.Price);

/** Returns the asks for a buy order, or the bids for a sell order, best price first. */
export const getLevelsFor = (side: OrderSide, levels: Levels) =>
  side === OrderSide.Buy ? calculateLvl2Sells(levels) : calculateLvl2Buys(levels);

/** Returns the best ask for a buy order, or the best bid for a sell order. Returns 0 if there is none. */
export const getBestPrice = (side: OrderSide, levels: Levels) => getLevelsFor(side, levels)[0]?.Price ?? 0;

export const calculateVolume = (levels: readonly Pick<Level2Row, 'Quantity'>[]) =>
  levels.reduce((sum, level) => addDecimals(sum, level.Quantity), 0);

export { calculateVolume as calculateBuyVolume, calculateVolume as calculateSellVolume };
export const calculateTotalVolume = addDecimals;

/** Returns `b - a`, or 0 if the result would be negative. */
export const calculateTradeDiff = (a: number, b: number) => Math.max(addDecimals(b, -a), 0);
