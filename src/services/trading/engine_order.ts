import type { MakerTaker, OrderSide, OrderState, OrderType } from 'engine_model/orders/enumerations';
import { BigNumber } from '@/utils/decimal';

/** The engine's names as its records spell them. */
export type OrderSideStr = keyof typeof OrderSide;
export type OrderTypeStr = keyof typeof OrderType;
export type OrderStateName = keyof typeof OrderState;

/**
 * An order as the engine sends it: among the open ones, in the history and with "OrderStateEvent". Amounts are
 * numbers, 0 where there is none; times are milliseconds.
 */
export type EngineOrder = {
  OrderId: number;
  /** Stays when the order is replaced by another. */
  OrigOrderId: number;
  /** The account's id. */
  Account: number;
  /** The instrument's id. */
  Instrument: number;
  Side: OrderSideStr;
  OrderType: OrderTypeStr;
  OrderState: OrderStateName;
  /** What is still open. */
  Quantity: number;
  /** What was ordered. */
  OrigQuantity: number;
  DisplayQuantity: number;
  QuantityExecuted: number;
  /** The limit. */
  Price: number;
  StopPrice: number;
  /** What the executed part has cost apiece. */
  AvgPrice: number;
  GrossValueExecuted: number;
  /** The market's, whoever traded. */
  LastTradePrice: number;
  ReceiveTime: number;
  LastUpdatedTime: number;
  /** Of the latest trade; absent until there is one. */
  TradeTimeMS?: number;
  ChangeReason?: string;
  RejectReason?: string;
};

/** Stop orders have no limit: theirs is the price at which they go off. */
export const priceOfOrder = ({ Price, StopPrice }: Partial<Pick<EngineOrder, 'Price' | 'StopPrice'>>) =>
  Price || StopPrice || 0;

/** What an open order holds of either product, at its own price. The order that takes its place can spend it. */
export function heldBy(
  order: Pick<EngineOrder, 'Side' | 'Quantity'> & Parameters<typeof priceOfOrder>[0],
): Record<'base' | 'quote', BigNumber> {
  const quantity = new BigNumber(order.Quantity);
  const nothing = new BigNumber(0);
  return order.Side === 'Sell'
    ? { base: quantity, quote: nothing }
    : { base: nothing, quote: quantity.times(priceOfOrder(order)) };
}

/** One trade of an order, as the account's trades and "OrderTradeEvent" tell it. */
export type EngineTrade = {
  TradeId: number;
  ExecutionId: number;
  OrderId: number;
  AccountId: number;
  InstrumentId: number;
  Side: OrderSideStr;
  OrderType: OrderTypeStr;
  /** What this trade moved. */
  Quantity: number;
  /** What is still open of the order. */
  RemainingQuantity: number;
  Price: number;
  Value: number;
  Fee: number;
  FeeProductId: number;
  MakerTaker: keyof typeof MakerTaker;
  TradeTimeMS: number;
};
