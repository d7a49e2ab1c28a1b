import type { OrderSide } from '@/services/trading/market_vocabulary';
import { OrderType, type PegPriceType, type TimeInForce } from '@/services/trading/order_vocabulary';
import type { TextKey } from '@/translations';
import { EMPTY_AMOUNTS, type OrderEntry } from '../order_forms/order_entry';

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

type Amount = Exclude<keyof typeof EMPTY_AMOUNTS, 'size'>;

/** What the second and the third field are. A market order has its money in the second. */
const FIELDS: { [type in OrderType]?: [second: Amount, third?: Amount] } = {
  [OrderType.Limit]: ['limitPrice'],
  [OrderType.Stop]: ['stopPrice'],
  [OrderType.StopLimit]: ['limitPrice', 'stopPrice'],
  [OrderType.TrailingStopMarket]: ['trailingAmount'],
  [OrderType.TrailingStopLimit]: ['trailingAmount', 'limitOffset'],
  [OrderType.FillOrKill]: ['limitPrice'],
  [OrderType.IOC]: ['limitPrice'],
  [OrderType.ReserveOrder]: ['limitPrice', 'displayQuantity'],
};

const LABELS: Record<Amount, TextKey> = {
  limitPrice: 'advanced_trading:exchange_modal.limit_price',
  stopPrice: 'advanced_trading:exchange_modal.stop_price',
  trailingAmount: 'advanced_trading:exchange_modal.trailing_amount',
  limitOffset: 'advanced_trading:exchange_modal.limit_offset',
  displayQuantity: 'advanced_trading:exchange_modal.display_quantity',
};

const labelOf = (field?: Amount): TextKey | '' => (field ? LABELS[field] : '');

export const getSecondFieldLabel = (type: OrderType): TextKey | '' =>
  type === OrderType.Market ? 'advanced_trading:exchange_modal.order_size' : labelOf(FIELDS[type]?.[0]);

export const getThirdFieldLabel = (type: OrderType) => labelOf(FIELDS[type]?.[1]);

/** The order with its amounts under their own names. */
export function entryOf(state: AdvancedOrderState): OrderEntry {
  const { chosenOrderType, tradeSide, orderSize, chosenPeg, chosenTimeInForce } = state;
  const [second, third] = FIELDS[chosenOrderType] ?? [];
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
