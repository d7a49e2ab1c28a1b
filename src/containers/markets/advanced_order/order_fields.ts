import { AMOUNT_LABELS, amountsOf, type OrderAmount } from '@/services/trading/order_amounts';
import { EMPTY_AMOUNTS, type OrderEntry } from '@/services/trading/order_entry';
import {
  type OrderSide,
  OrderType,
  type PegPriceType,
  type TimeInForce,
} from '@/services/trading/order_vocabulary';
import type { TextKey } from '@/translations';

/** What the page holds. The fields' texts have no commas and are cut to what the market takes. */
export type AdvancedOrderState = {
  chosenOrderType: OrderType;
  tradeSide: OrderSide;
  orderSize: string;
  /** The money of a market order, else the price or the amount that the type asks for first. */
  secondField: string;
  thirdField: string;
  orderTotal: string;
  /** The part of the balance that was chosen last; 0 for none. */
  activePercent: number;
  /** The total is what the person has set, and the size follows from it. */
  isTotalLocked: boolean;
  chosenPeg: PegPriceType;
  chosenTimeInForce: TimeInForce;
};

const labelOf = (field?: OrderAmount): TextKey | '' => (field ? AMOUNT_LABELS[field] : '');

/** The second field of a market order is its money. */
export const getSecondFieldLabel = (type: OrderType): TextKey | '' =>
  type === OrderType.Market ? 'advanced_trading:exchange_modal.order_size' : labelOf(amountsOf(type)[0]);

export const getThirdFieldLabel = (type: OrderType) => labelOf(amountsOf(type)[1]);

/** The order with its amounts under their own names. */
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
