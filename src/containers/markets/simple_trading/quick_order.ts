import { QOVA_CONFIG } from '@/config/qova_config';
import type { InstrumentConfig } from '@/config/web_config';
import { priceText } from '@/services/trading/decimals';
import { feeTexts, UNKNOWN_AMOUNT } from '@/services/trading/order_fee';
import { createFeeRequest } from '@/services/trading/order_request';
import { OrderSide, OrderType } from '@/services/trading/order_vocabulary';
import { decimalOrZero } from '@/utils/decimal';
import type { TradeView } from './trade_state';

/** A market order from the screen for simple trading. */
export type QuickOrder = {
  accountId: number;
  instrument: InstrumentConfig;
  side: OrderSide;
  quantity: string;
};

export const feeRequest = (order: QuickOrder, price: number) =>
  createFeeRequest({ type: OrderType.Market, side: order.side, size: order.quantity }, order, price);

export const sendRequest = ({ accountId, instrument, side, quantity }: QuickOrder) => ({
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

/** Fee for an order, and the amount that the user receives before the fee is deducted. */
export type Fee = { amount?: string; income: string };

/** Returns the amount that the user receives before deduction of the fee: the asset for a buy, or money for a sell. */
export const incomeOf = (side: OrderSide, { quantity, worth }: TradeView) =>
  side === OrderSide.Buy ? quantity : worth;

/**
 * Returns the order's amounts at current prices, as formatted texts. Instead of requesting a new fee, scales the known
 * fee in proportion to the received amount.
 */
export function estimate({ instrument, side, quantity }: QuickOrder, view: TradeView, fee?: Fee) {
  const { price, worth } = view;
  const share =
    fee &&
    decimalOrZero(fee.amount)
      .times(decimalOrZero(incomeOf(side, view)))
      .div(fee.income);
  const { product1Symbol, product2Symbol } = instrument;
  const symbol = side === OrderSide.Buy ? product1Symbol : product2Symbol;
  const texts = feeTexts({ side, quantity, total: worth, symbol }, share?.toFixed());
  return {
    price: price ? priceText(price, instrument) : UNKNOWN_AMOUNT,
    total: worth || UNKNOWN_AMOUNT,
    fees: texts.fee,
    received: texts.received === UNKNOWN_AMOUNT ? texts.received : `~ ${texts.received}`,
  };
}
