import type { EditedOrder } from '@/actions/orders/edited_order';
import { cutToPriceSteps, toFixed } from '@/services/trading/decimals';
import {
  type DraftField,
  emptyDraft,
  enterAmount,
  enterShare,
  type OrderDraft,
  type OrderMarket,
} from '@/services/trading/order_draft';
import {
  type OrderSide,
  OrderType,
  type PegPriceType,
  type TimeInForce,
} from '@/services/trading/order_vocabulary';
import { decimalOrZero } from '@/utils/decimal';

export type DraftEdit =
  | { field: DraftField; text: string }
  /** The user has pressed the plus or minus button beside a field. */
  | { field: DraftField; step: 1 | -1 }
  | { share: number }
  /** The user has chosen a price in the order book or on the chart. */
  | { offered: string }
  | { timeInForce: TimeInForce }
  | { peg: PegPriceType };

/** Amount by which the plus and minus buttons change the total of a market order. */
export const INCREMENT_FIAT_FIELD = 10;

export function editDraft(draft: OrderDraft, edit: DraftEdit, market: OrderMarket): OrderDraft {
  if ('share' in edit) return enterShare(draft, edit.share, market);
  if ('offered' in edit) return offerPrice(draft, edit.offered, market);
  if ('step' in edit) return enterAmount(draft, edit.field, stepAmount(draft, edit, market), market);
  if ('field' in edit) return enterAmount(draft, edit.field, edit.text, market);
  return { ...draft, ...edit };
}

/**
 * Fills in a price from the order book or the chart. Does nothing if the order type has no field for the price, or if
 * the pressed row of the order book is empty.
 */
function offerPrice(draft: OrderDraft, offered: string, market: OrderMarket): OrderDraft {
  const price = cutToPriceSteps(offered, market.instrument);
  if (price === '0') return draft;
  if (draft.type === OrderType.Stop) return enterAmount(draft, 'stopPrice', price, market);
  const takesLimit = draft.type === OrderType.Limit || draft.type === OrderType.StopLimit;
  return takesLimit ? enterAmount(draft, 'limitPrice', price, market) : draft;
}

function stepAmount(
  draft: OrderDraft,
  { field, step }: { field: DraftField; step: number },
  market: OrderMarket,
) {
  const by = field === 'size' ? market.instrument.minimumQuantity : INCREMENT_FIAT_FIELD;
  const next = decimalOrZero(draft[field]).plus(decimalOrZero(by).times(step));
  return next.gt(0) ? next.toFixed() : '';
}

/**
 * Empties all amounts in an order form after the order was sent or the user has switched between buying and selling.
 * Keeps the selected options, except for trailing stop-limit orders, which return to the default options.
 */
export function clearDraft({ type, timeInForce, peg }: OrderDraft, side: OrderSide): OrderDraft {
  const empty = emptyDraft(type, side);
  return type === OrderType.TrailingStopLimit ? empty : { ...empty, timeInForce, peg };
}

/** Returns the initial contents of the form for changing an open order. */
export function draftOf({ stored, price }: EditedOrder, empty: OrderDraft, market: OrderMarket): OrderDraft {
  const sized = enterAmount(empty, 'size', toFixed(stored.Quantity), market);
  return offerPrice(sized, toFixed(price), market);
}
