import { QOVA_CONFIG } from '@/config/qova_config';
import type { InstrumentConfig } from '@/config/web_config';
import type { RequestOf } from '../engine_calls';
import { normalizeAmount } from './decimals';
import type { OrderEntry } from './order_entry';
import { OrderSide, OrderType, PegPriceType, sentOrderType, TimeInForce } from './order_vocabulary';

/** The account and the market of an order. */
export type OrderTarget = { accountId: number; instrument: InstrumentConfig };

type SendOrderRequest = RequestOf<'SendOrder'>;

/** Request fields that only some order types have. */
const OWN_FIELDS: { [type in OrderType]?: (entry: OrderEntry) => Partial<SendOrderRequest> } = {
  [OrderType.Market]: () => ({ TimeInForce: TimeInForce.Unknown }),
  [OrderType.Limit]: ({ limitPrice, timeInForce }) => ({
    LimitPrice: normalizeAmount(limitPrice),
    TimeInForce: timeInForce,
  }),
  [OrderType.Stop]: ({ stopPrice }) => ({
    StopPrice: normalizeAmount(stopPrice),
    PegPriceType: PegPriceType.Ask,
    TimeInForce: TimeInForce.Unknown,
  }),
  [OrderType.StopLimit]: ({ stopPrice, limitPrice, timeInForce }) => ({
    StopPrice: normalizeAmount(stopPrice),
    LimitPrice: normalizeAmount(limitPrice),
    PegPriceType: PegPriceType.Ask,
    TimeInForce: timeInForce,
  }),
  [OrderType.TrailingStopMarket]: ({ peg, trailingAmount }) => ({
    PegPriceType: peg,
    TrailingAmount: normalizeAmount(trailingAmount),
  }),
  [OrderType.TrailingStopLimit]: ({ peg, trailingAmount, limitOffset, timeInForce }) => ({
    PegPriceType: peg,
    TrailingAmount: normalizeAmount(trailingAmount),
    LimitOffset: normalizeAmount(limitOffset),
    TimeInForce: timeInForce,
  }),
  [OrderType.FillOrKill]: ({ limitPrice }) => ({ LimitPrice: normalizeAmount(limitPrice) }),
  [OrderType.IOC]: ({ limitPrice }) => ({ LimitPrice: normalizeAmount(limitPrice) }),
  [OrderType.ReserveOrder]: ({ limitPrice, displayQuantity }) => ({
    LimitPrice: normalizeAmount(limitPrice),
    DisplayQuantity: normalizeAmount(displayQuantity),
  }),
};

/** Converts the contents of an order form to the request that the app sends to the engine. */
export const createOrderRequest = (
  entry: OrderEntry,
  { accountId, instrument }: OrderTarget,
): SendOrderRequest => ({
  ClientOrderId: 0,
  Side: entry.side,
  Quantity: normalizeAmount(entry.size),
  OrderIdOCO: 0,
  UseDisplayQuantity: false,
  OMSId: QOVA_CONFIG.apConfig.omsId,
  AccountId: accountId,
  InstrumentId: instrument.instrumentId,
  ...OWN_FIELDS[entry.type]?.(entry),
  ...sentOrderType(entry.type),
});

/**
 * Creates the request for an order's fee. Assumes that the order is filled immediately by offers in the order book,
 * because the fee is higher in that case.
 */
export const createFeeRequest = (
  { type, side, size }: Pick<OrderEntry, 'type' | 'side' | 'size'>,
  { accountId, instrument }: OrderTarget,
  price: string | number,
) => ({
  OMSId: QOVA_CONFIG.apConfig.omsId,
  AccountId: accountId,
  InstrumentId: instrument.instrumentId,
  ProductId: side === OrderSide.Buy ? instrument.product2Id : instrument.product1Id,
  Amount: size,
  OrderType: type,
  MakerTaker: 'Taker',
  Side: side,
  Quantity: size,
  Price: price,
});
