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
  /** Total of a market order. For other types, the first price or amount that the type requires. */
  secondField: string;
  thirdField: string;
  orderTotal: string;
  /** Fraction of the balance that the user chose last, or 0. */
  activePercent: number;
  /** True if the user set the total, so that the size is calculated from it. */
  isTotalLocked: boolean;
  chosenPeg: PegPriceType;
  chosenTimeInForce: TimeInForce;
};

const labelOf = (field?: OrderAmount): TextKey | '' => (field ? AMOUNT_LABELS[field] : '');

/** Returns the label of the second field. For a market order, this field holds the total. */
export const getSecondFieldLabel = (type: OrderType): TextKey | '' =>
  type === OrderType.Market ? 'advanced_trading:exchange_modal.order_size' : labelOf(amountsOf(type)[0]);

export const getThirdFieldLabel = (type: OrderType) => labelOf(amountsOf(type)[1]);

/** Converts the form's generic fields to an order with named amounts. */
export function entryOf(state: AdvancedOrderState): OrderEntry {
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
