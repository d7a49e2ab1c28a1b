import { OrderChangeReason, OrderSide, OrderState, OrderType } from 'engine_model/orders/enumerations';
import { BigNumber } from '@/utils/decimal';
import { memberNameOf, number, numberOrZero, recordParser, required, text, time } from '@/utils/parse_record';

/** The engine's names as its records spell them. */
export type OrderSideStr = keyof typeof OrderSide;
export type OrderTypeStr = keyof typeof OrderType;
export type OrderStateName = keyof typeof OrderState;

/**
 * An order as the engine tells it: among the open ones, in the history and with "OrderStateEvent". Prices are 0 where
 * there is none, and times, in milliseconds, too. A quantity that is absent is unknown.
 */
export type EngineOrder = {
  OrderId: number;
  /** Stays when the order is replaced by another. */
  OrigOrderId: number;
  /** The account's id. */
  Account?: number;
  /** The instrument's id. */
  Instrument?: number;
  Side: OrderSideStr;
  OrderType: OrderTypeStr;
  OrderState: OrderStateName;
  /** What is still open. */
  Quantity?: number;
  /** What was ordered. */
  OrigQuantity?: number;
  DisplayQuantity: number;
  QuantityExecuted?: number;
  /** The limit. */
  Price: number;
  StopPrice: number;
  /** What the executed part has cost apiece. */
  AvgPrice: number;
  GrossValueExecuted: number;
  /** The market's, whoever traded. */
  LastTradePrice: number;
  ReceiveTime: number;
  /** Of the latest trade. */
  TradeTimeMS: number;
  ChangeReason: keyof typeof OrderChangeReason;
};

/** Only such an order can be changed: what of it is still open must be known. */
export type SizedOrder = EngineOrder & { Quantity: number };

/** By its name; whatever the engine has added since is unknown. */
function named<Names extends { Unknown: number }>(names: Names) {
  const read = memberNameOf(names);
  return (value: unknown): keyof Names => read(value) ?? 'Unknown';
}

const read = recordParser<EngineOrder & { InstrumentId?: number }>({
  OrderId: required(number),
  OrigOrderId: numberOrZero,
  Account: number,
  Instrument: number,
  InstrumentId: number,
  Side: named(OrderSide),
  OrderType: named(OrderType),
  OrderState: named(OrderState),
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
  ChangeReason: named(OrderChangeReason),
});

export function parseOrder(value: unknown): EngineOrder {
  const order = read(value);
  order.Instrument ??= order.InstrumentId; // some records have it under its longer name
  order.OrigOrderId ||= order.OrderId;
  return order;
}

/** Stop orders have no limit: theirs is the price at which they go off. */
export const priceOfOrder = ({ Price, StopPrice }: Partial<Pick<EngineOrder, 'Price' | 'StopPrice'>>) =>
  Price || StopPrice || 0;

/** What an open order holds of either product, at its own price. The order that takes its place can spend it. */
export function heldBy(
  order: Pick<SizedOrder, 'Side' | 'Quantity'> & Parameters<typeof priceOfOrder>[0],
): Record<'base' | 'quote', BigNumber> {
  const quantity = new BigNumber(order.Quantity);
  const nothing = new BigNumber(0);
  return order.Side === 'Sell'
    ? { base: quantity, quote: nothing }
    : { base: nothing, quote: quantity.times(priceOfOrder(order)) };
}

/** The engine's reason for refusing an order, as "NewOrderRejectEvent" reports it. */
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

/** One trade of an order, as the account's trades and "OrderTradeEvent" tell it. */
export type EngineTrade = {
  TradeId: number;
  OrderId?: number;
  AccountId?: number;
  InstrumentId?: number;
  Side: OrderSideStr;
  OrderType: OrderTypeStr;
  /** What this trade moved. */
  Quantity: number;
  /** What is still open of the order. */
  RemainingQuantity?: number;
  Price: number;
  Fee?: number;
  FeeProductId?: number;
  /** 0 for none. */
  TradeTimeMS: number;
};

export const parseTrade = recordParser<EngineTrade>({
  TradeId: numberOrZero,
  OrderId: number,
  AccountId: number,
  InstrumentId: number,
  Side: required(memberNameOf(OrderSide)),
  OrderType: named(OrderType),
  Quantity: required(number),
  RemainingQuantity: number,
  Price: required(number),
  Fee: number,
  FeeProductId: number,
  TradeTimeMS: time,
});
