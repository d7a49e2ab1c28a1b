import type { InstrumentConfig } from '@/config/web_config';
import { priceText } from '@/services/trading/decimals';
import { DEFAULT_CHOICES, EMPTY_AMOUNTS, type OrderEntry } from '@/services/trading/order_entry';
import { feeTexts, UNKNOWN_AMOUNT } from '@/services/trading/order_fee';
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

/** Converts the order to the format from which requests are created. */
export const toMarketEntry = ({ side, quantity }: QuickOrder): OrderEntry => ({
  ...EMPTY_AMOUNTS,
  ...DEFAULT_CHOICES,
  type: OrderType.Market,
  side,
  size: quantity,
});

/** Fee for an order, and the amount that the user receives before the fee is deducted. */
export type Fee = { amount?: string; income: string };

/** Returns the amount that the user receives before deduction of the fee: the asset for a buy, or money for a sell. */
export const getIncome = (side: OrderSide, { quantity, worth }: TradeView) =>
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
      .times(decimalOrZero(getIncome(side, view)))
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
