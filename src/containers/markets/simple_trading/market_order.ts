/*
 * Turns one frozen order into the two payloads that the engine takes: a question about the fee,
 * and the order itself. Both builders are pure and read the same order value, so a fee and the
 * order sent after it can refer to the same quantity and side.
 */
import { QOVA_CONFIG } from '@/config/qova_config';
import type { InstrumentConfig } from '@/config/web_config';
import { OrderSide } from '@/services/trading/market_vocabulary';
import { OrderType } from '@/services/trading/order_vocabulary';

/** An order as it stood when the button was pressed. */
export type MarketOrder = {
  accountId: number;
  instrument: InstrumentConfig;
  side: OrderSide;
  /**
   * Quantity and total are decimal strings, which avoids rounding by binary floating point.
   */
  quantity: string;
  total: string;
};

export type SendOrderReply = { status?: string; errormsg?: string };

/**
 * The price is a separate argument because the order itself carries none.
 */
export const feeRequest = ({ accountId, instrument, side, quantity }: MarketOrder, price: number) => ({
  OMSId: QOVA_CONFIG.apConfig.omsId,
  AccountId: accountId,
  InstrumentId: instrument.instrumentId,
  ProductId: side === OrderSide.Buy ? instrument.product2Id : instrument.product1Id,
  Amount: quantity,
  OrderType: OrderType.Market,
  MakerTaker: 'Taker',
  Side: side,
  Quantity: quantity,
  Price: price,
});

/**
 * A market order has no price, so neither price nor total goes into this payload.
 */
export const sendRequest = ({ accountId, instrument, side, quantity }: MarketOrder) => ({
  ClientOrderId: 0,
  Side: side,
  Quantity: quantity,
  OrderIdOCO: 0,
  OrderType: OrderType.Market,
  TimeInForce: 0,
  UseDisplayQuantity: false,
  OMSId: QOVA_CONFIG.apConfig.omsId,
  AccountId: accountId,
  InstrumentId: instrument.instrumentId,
});
