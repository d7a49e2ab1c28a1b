import { OrderChangeReason, OrderSide, OrderState, OrderType } from 'engine_model/orders/enumerations';
import { BigNumber } from '@/utils/decimal';
import {
  memberNameOf,
  number,
  numberOrZero,
  recordParser,
  required,
  requiredNumber,
  text,
  time,
} from '@/utils/parse_record';

/** Names of order sides in the engine's records. */
export type OrderSideStr = keyof typeof OrderSide;
export type OrderTypeStr = keyof typeof OrderType;
export type OrderStateName = keyof typeof OrderState;

/**
 * An order in the engine's format, from the open orders, the order history or an "OrderStateEvent". Missing prices and
 * times are 0, but missing quantities are undefined. Times are in ms.
 */
export type EngineOrder = {
  OrderId: number;
  /**
   * Id of the original order. If the user replaces an order, the new order has a new `OrderId` but the same
   * `OrigOrderId`.
   */
  OrigOrderId: number;
  /** Id of the order's account. */
  Account?: number;
  /** Id of the order's instrument. */
  Instrument?: number;
  Side: OrderSideStr;
  OrderType: OrderTypeStr;
  OrderState: OrderStateName;
  /** Part of the ordered quantity that hasn't been executed yet. */
  Quantity?: number;
  /** Ordered quantity, including the part that has been executed. */
  OrigQuantity?: number;
  DisplayQuantity: number;
  QuantityExecuted?: number;
  /** Limit price of the order. */
  Price: number;
  StopPrice: number;
  /** Average price of the executed quantity. */
  AvgPrice: number;
  GrossValueExecuted: number;
  /** Price of the market's latest trade, from any user. */
  LastTradePrice: number;
  ReceiveTime: number;
  /** Time of the order's latest trade. */
  TradeTimeMS: number;
  ChangeReason: keyof typeof OrderChangeReason;
};

/** An open order whose remaining quantity is known. Users can't edit an order without this quantity. */
export type SizedOrder = EngineOrder & { Quantity: number };

/**
 * Creates a parser for the names of an enumeration's members. The parser returns "Unknown" for names and numbers that
 * the app doesn't know.
 */
function memberParser<Names extends { Unknown: number }>(names: Names) {
  const parse = memberNameOf(names);
  return (value: unknown): keyof Names => parse(value) ?? 'Unknown';
}

const parseTypeName = memberParser(OrderType);

/** Parses the type of an order. The engine has two names for stop orders: "Stop" and "StopMarket". */
const parseOrderType = (value: unknown) => parseTypeName(value === 'Stop' ? 'StopMarket' : value);

const parseFields = recordParser<EngineOrder & { InstrumentId?: number }>({
  OrderId: requiredNumber,
  OrigOrderId: numberOrZero,
  Account: number,
  Instrument: number,
  InstrumentId: number,
  Side: memberParser(OrderSide),
  OrderType: parseOrderType,
  OrderState: memberParser(OrderState),
  Quantity: number,
  OrigQuantity: number,
  DisplayQuantity: numberOrZero,
  QuantityExecuted: number,
  Price: numberOrZero,
  StopPrice: numberOrZero,
  AvgPrice: numberOrZero,
  GrossValueExecuted: numberOrZero,
  LastTradePrice: numberOrZero,
  ReceiveTime: time,
  TradeTimeMS: time,
  ChangeReason: memberParser(OrderChangeReason),
});

export function parseOrder(value: unknown): EngineOrder {
  const order = parseFields(value);
  order.Instrument ??= order.InstrumentId; // some order records contain `InstrumentId` instead of `Instrument`
  order.OrigOrderId ||= order.OrderId;
  return order;
}

/** Returns the limit price, or the stop price of an order without a limit. */
export const getOrderPrice = ({ Price, StopPrice }: Partial<Pick<EngineOrder, 'Price' | 'StopPrice'>>) =>
  Price || StopPrice || 0;

/**
 * Returns the amounts that are on hold for an open order. If the user replaces the order, the new order can spend them.
 */
export function getHeldAmounts(
  order: Pick<SizedOrder, 'Side' | 'Quantity'> & Parameters<typeof getOrderPrice>[0],
): Record<'base' | 'quote', BigNumber> {
  const quantity = new BigNumber(order.Quantity);
  const none = new BigNumber(0);
  return order.Side === 'Sell'
    ? { base: quantity, quote: none }
    : { base: none, quote: quantity.times(getOrderPrice(order)) };
}

/** The engine's reason for refusing an order, from a "NewOrderRejectEvent". */
export type OrderRejection = {
  Account?: number;
  AccountId?: number;
  Status?: string;
  RejectReason?: string;
};

export const parseRejection = recordParser<OrderRejection>({
  Account: number,
  AccountId: number,
  Status: text,
  RejectReason: text,
});

/** One trade of an order, from the account's trades or an "OrderTradeEvent". */
export type EngineTrade = {
  TradeId: number;
  OrderId?: number;
  AccountId?: number;
  InstrumentId?: number;
  Side: OrderSideStr;
  OrderType: OrderTypeStr;
  Quantity: number;
  /** Quantity of the order that hasn't been executed yet. */
  RemainingQuantity?: number;
  Price: number;
  Fee?: number;
  FeeProductId?: number;
  /** Time at which the trade took place, in ms since 1970. 0 if unknown. */
  TradeTimeMS: number;
};

export const parseTrade = recordParser<EngineTrade>({
  TradeId: numberOrZero,
  OrderId: number,
  AccountId: number,
  InstrumentId: number,
  Side: required(memberNameOf(OrderSide)),
  OrderType: parseOrderType,
  Quantity: requiredNumber,
  RemainingQuantity: number,
  Price: requiredNumber,
  Fee: number,
  FeeProductId: number,
  TradeTimeMS: time,
});
