import type { InstrumentConfig } from '@/config/web_config';
import { priceText } from '@/services/trading/decimals';
import { feeTexts, scaleFee, UNKNOWN_AMOUNT } from '@/services/trading/order_fee';
import type { OrderView } from '@/services/trading/order_view';
import { OrderSide } from '@/services/trading/order_vocabulary';
import type { TradeView } from './trade_state';

/** Fee for an order. It is deducted from `income`, which is the bought quantity or the proceeds of a sale. */
export type Fee = { amount?: string; income: string };

/** Returns the amount from which the fee is deducted: the bought quantity, or the proceeds of a sale. */
export const getIncome = ({ order, total }: OrderView) =>
  order.side === OrderSide.Buy ? order.size : total.toFixed();

/**
 * Returns the order's amounts at current prices, formatted for display. Instead of requesting a new fee, scales the
 * known fee in proportion to the received amount.
 */
export function estimate(view: TradeView, instrument: InstrumentConfig, fee?: Fee) {
  const { order, price, total } = view;
  const income = getIncome(view);
  const { product1Symbol, product2Symbol } = instrument;
  const symbol = order.side === OrderSide.Buy ? product1Symbol : product2Symbol;
  const texts = feeTexts(income, symbol, fee && scaleFee(fee.amount, fee.income, income));
  return {
    price: price ? priceText(price, instrument) : UNKNOWN_AMOUNT,
    total: total.isZero() ? UNKNOWN_AMOUNT : total.toFixed(),
    fees: texts.fee,
    received: texts.received === UNKNOWN_AMOUNT ? texts.received : `~ ${texts.received}`,
  };
}
