import type { Level2Row } from '../level2_row';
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

/** Returns the asks, best price first. */
export const calculateLvl2Sells = (levels: Levels) =>
  (levels ?? []).filter((level) => level.Side === OrderSide.Sell).sort((a, b) => a.Price - b.Price);

/** Returns the bids, best price first. */
export const calculateLvl2Buys = (levels: Levels) =>
  (levels ?? []).filter((level) => level.Side === OrderSide.Buy).sort((a, b) => b.Price - a.Price);

/** Returns the asks for a buy order, or the bids for a sell order, best price first. */
export const getLevelsFor = (side: OrderSide, levels: Levels) =>
  side === OrderSide.Buy ? calculateLvl2Sells(levels) : calculateLvl2Buys(levels);

/** Returns the best ask for a buy order, or the best bid for a sell order. Returns 0 if there is none. */
export const getBestPrice = (side: OrderSide, levels: Levels) => getLevelsFor(side, levels)[0]?.Price ?? 0;
