import { AMOUNT_LABELS, amountsOf, type OrderAmount } from '@/services/trading/order_amounts';
import { EMPTY_AMOUNTS, type OrderEntry } from '@/services/trading/order_entry';
import {
  type OrderSide,
  OrderType,
  type PegPriceType,
  type TimeInForce,
} from '@/services/trading/order_vocabulary';
import type { TextKey } from '@/translations';

/** State of the order form. Amounts are strings without commas, with no more decimals than the market allows. */
export type AdvancedOrderState = {
  chosenOrderType: OrderType;
  tradeSide: OrderSide;
  orderSize: string;
  /**
   * Text of the field below the order size, such as the limit price of a limit order or the total of a market order.
   */
  secondField: string;
  thirdField: string;
  orderTotal: string;
  /** Chosen fraction of the balance, such as 0.25. 0 if no percentage button is selected. */
  activePercent: number;
  /** True if the user chose the total of the order, and the size is calculated from this total. */
  isTotalLocked: boolean;
  chosenPeg: PegPriceType;
  chosenTimeInForce: TimeInForce;
};

const getLabel = (field?: OrderAmount): TextKey | '' => (field ? AMOUNT_LABELS[field] : '');

/** Returns the label of the form's second amount field, which depends on the order type. */
export const getSecondFieldLabel = (type: OrderType): TextKey | '' =>
  type === OrderType.Market ? 'advanced_trading:exchange_modal.order_size' : getLabel(amountsOf(type)[0]);

export const getThirdFieldLabel = (type: OrderType) => getLabel(amountsOf(type)[1]);

/**
 * Converts the state of the form to an order. The order stores the contents of the second and third amount field under
 * names that fit the order type, such as `limitPrice`.
 */
export function toOrderEntry(state: AdvancedOrderState): OrderEntry {
  const { chosenOrderType, tradeSide, orderSize, chosenPeg, chosenTimeInForce } = state;
  const [second, third] = amountsOf(chosenOrderType);
  return {
    ...EMPTY_AMOUNTS,
    type: chosenOrderType,
    side: tradeSide,
    size: orderSize,
    ...(second && { [second]: state.secondField }),
    ...(third && { [third]: state.thirdField }),
    peg: chosenPeg,
    timeInForce: chosenTimeInForce,
  };
}
