import { OrderTimeInForceType as TimeInForce } from 'engine_model/orders/enumerations';

export { OrderPegPriceType as PegPriceType, OrderSide } from 'engine_model/orders/enumerations';
export { TimeInForce };

/** What a person can choose. Up to 7 these are the engine's own numbers, the others are the app's. */
export enum OrderType {
  Unknown = 0,
  Market = 1,
  Limit = 2,
  Stop = 3,
  // biome-ignore lint/suspicious/noDuplicateEnumValues: one type with two names; the number gives back this one
  StopMarket = 3,
  StopLimit = 4,
  TrailingStopMarket = 5,
  TrailingStopLimit = 6,
  BlockTrade = 7,
  FillOrKill = 8,
  IOC = 10,
  ReserveOrder = 12,
}

/** Their stop follows the market, and with it what they cost. */
export const isTrailing = (type: OrderType) =>
  type === OrderType.TrailingStopMarket || type === OrderType.TrailingStopLimit;

type SentType = { OrderType: OrderType; TimeInForce?: TimeInForce; UseDisplayQuantity?: boolean };

const SENT_AS: { [type in OrderType]?: SentType } = {
  [OrderType.FillOrKill]: { OrderType: OrderType.Limit, TimeInForce: TimeInForce.FOK },
  [OrderType.IOC]: { OrderType: OrderType.Limit, TimeInForce: TimeInForce.IOC },
  [OrderType.ReserveOrder]: { OrderType: OrderType.Limit, UseDisplayQuantity: true },
};

/** The fields by which an order tells the engine what was chosen. */
export const sentOrderType = (type: OrderType): SentType => SENT_AS[type] ?? { OrderType: type };
