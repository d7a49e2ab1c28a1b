import { OrderTimeInForceType as TimeInForce } from 'engine_model/orders/enumerations';

export { OrderPegPriceType as PegPriceType, OrderSide } from 'engine_model/orders/enumerations';
export { TimeInForce };

/** Order types that users can choose. The numbers up to 7 are the engine's, and the others exist only in the app. */
export enum OrderType {
  Unknown = 0,
  Market = 1,
  Limit = 2,
  Stop = 3,
  // biome-ignore lint/suspicious/noDuplicateEnumValues: one type with two names, of which the number returns this one
  StopMarket = 3,
  StopLimit = 4,
  TrailingStopMarket = 5,
  TrailingStopLimit = 6,
  BlockTrade = 7,
  FillOrKill = 8,
  IOC = 10,
  ReserveOrder = 12,
}

/**
 * Returns true for order types whose stop price follows the market. The total of such an order changes with the market
 * price.
 */
export const isTrailing = (type: OrderType) =>
  type === OrderType.TrailingStopMarket || type === OrderType.TrailingStopLimit;

/**
 * Returns true for order types that are executed at the limit price, but whose fee is calculated at the market price.
 */
export const hasFeeAtMarketPrice = (type: OrderType) =>
  type === OrderType.FillOrKill || type === OrderType.IOC || type === OrderType.ReserveOrder;

/** Returns true for order types for which the user can choose a time in force. */
export const hasTimeInForce = (type: OrderType) =>
  type === OrderType.Limit || type === OrderType.StopLimit || type === OrderType.TrailingStopLimit;

type SentType = { OrderType: OrderType; TimeInForce?: TimeInForce; UseDisplayQuantity?: boolean };

const SENT_AS: { [type in OrderType]?: SentType } = {
  [OrderType.FillOrKill]: { OrderType: OrderType.Limit, TimeInForce: TimeInForce.FOK },
  [OrderType.IOC]: { OrderType: OrderType.Limit, TimeInForce: TimeInForce.IOC },
  [OrderType.ReserveOrder]: { OrderType: OrderType.Limit, UseDisplayQuantity: true },
};

/** Returns the request fields that describe the chosen order type. */
export const sentOrderType = (type: OrderType): SentType => SENT_AS[type] ?? { OrderType: type };
