import { QOVA_CONFIG } from '@/config/qova_config';
import type { InstrumentConfig } from '@/config/web_config';
import type { Asks } from '../engine_calls';
import { plain } from './decimals';
import type { OrderEntry } from './order_entry';
import { OrderSide, OrderType, PegPriceType, sentOrderType, TimeInForce } from './order_vocabulary';

/** Who orders, and on which market. */
export type OrderPlace = { accountId: number; instrument: InstrumentConfig };

type Sent = Asks<'SendOrder'>;

/** What only some types of order tell the engine. */
const OWN_FIELDS: { [type in OrderType]?: (entry: OrderEntry) => Partial<Sent> } = {
  [OrderType.Market]: () => ({ TimeInForce: TimeInForce.Unknown }),
  [OrderType.Limit]: ({ limitPrice, timeInForce }) => ({
    LimitPrice: plain(limitPrice),
    TimeInForce: timeInForce,
  }),
  [OrderType.Stop]: ({ stopPrice }) => ({
    StopPrice: plain(stopPrice),
    PegPriceType: PegPriceType.Ask,
    TimeInForce: TimeInForce.Unknown,
  }),
  [OrderType.StopLimit]: ({ stopPrice, limitPrice, timeInForce }) => ({
    StopPrice: plain(stopPrice),
    LimitPrice: plain(limitPrice),
    PegPriceType: PegPriceType.Ask,
    TimeInForce: timeInForce,
  }),
  [OrderType.TrailingStopMarket]: ({ peg, trailingAmount }) => ({
    PegPriceType: peg,
    TrailingAmount: plain(trailingAmount),
  }),
  [OrderType.TrailingStopLimit]: ({ peg, trailingAmount, limitOffset, timeInForce }) => ({
    PegPriceType: peg,
    TrailingAmount: plain(trailingAmount),
    LimitOffset: plain(limitOffset),
    TimeInForce: timeInForce,
  }),
  [OrderType.FillOrKill]: ({ limitPrice }) => ({ LimitPrice: plain(limitPrice) }),
  [OrderType.IOC]: ({ limitPrice }) => ({ LimitPrice: plain(limitPrice) }),
  [OrderType.ReserveOrder]: ({ limitPrice, displayQuantity }) => ({
    LimitPrice: plain(limitPrice),
    DisplayQuantity: plain(displayQuantity),
  }),
};

/** The order as the engine takes it. */
export const orderRequest = (entry: OrderEntry, { accountId, instrument }: OrderPlace): Sent => ({
  ClientOrderId: 0,
  Side: entry.side,
  Quantity: plain(entry.size),
  OrderIdOCO: 0,
  UseDisplayQuantity: false,
  OMSId: QOVA_CONFIG.apConfig.omsId,
  AccountId: accountId,
  InstrumentId: instrument.instrumentId,
  ...OWN_FIELDS[entry.type]?.(entry),
  ...sentOrderType(entry.type),
});

/** What the engine is asked for the fee of an order. It expects to take from the book, which costs more. */
export const feeQuestion = (
  { type, side, size }: Pick<OrderEntry, 'type' | 'side' | 'size'>,
  { accountId, instrument }: OrderPlace,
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
