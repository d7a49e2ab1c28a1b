import {
  cutToPriceSteps,
  cutToSteps,
  getInstrumentDecimals,
  getTotalDecimals,
  normalizeAmount,
} from '@/services/trading/decimals';
import {
  OrderSide,
  OrderType,
  type PegPriceType,
  type TimeInForce,
} from '@/services/trading/order_vocabulary';
import { getSpentBalance } from '@/services/trading/positions';
import { decimalOrZero } from '@/utils/decimal';
import { linkLimitOrder, linkMarketOrder, totalOf } from './linked_amounts';
import type { Field, OrderDraft, OrderMarket } from './order_draft';

export type DraftEdit =
  | { field: Field; text: string }
  /** Press on the plus or minus button beside a field. */
  | { field: Field; step: 1 | -1 }
  | { share: number }
  /** Price that the user has chosen in the order book or on the chart. */
  | { offered: string }
  | { timeInForce: TimeInForce }
  | { peg: PegPriceType };

/** Amount by which the plus and minus buttons change the total of a market order. */
export const INCREMENT_FIAT_FIELD = 10;

export function editDraft(draft: OrderDraft, edit: DraftEdit, market: OrderMarket): OrderDraft {
  if ('share' in edit) return chooseShare(draft, edit.share, market);
  if ('offered' in edit) return offerPrice(draft, edit.offered, market);
  if ('step' in edit) return changeAmount(draft, edit.field, stepAmount(draft, edit, market), market);
  if (!('field' in edit)) return { ...draft, ...edit };
  return changeAmount(draft, edit.field, edit.text, market);
}

/** Changes the text of a field, and recalculates the amounts that depend on it. */
function changeAmount(draft: OrderDraft, field: Field, text: string, market: OrderMarket): OrderDraft {
  const written = { ...deselectShare(draft, field), [field]: text };
  if (draft.type === OrderType.Limit) return linkLimitOrder(draft, written, field, market);
  if (draft.type === OrderType.Market) return linkMarketOrder(written, field, market);
  return written;
}

/**
 * Deselects the percentage button when the user edits an amount that it has filled in. In a buy order, editing the size
 * also clears the total, which is then recalculated.
 */
function deselectShare(draft: OrderDraft, field: Field): OrderDraft {
  const isMoney = draft.side === OrderSide.Buy;
  if (draft.share === undefined || !(field === 'size' || (isMoney && field === 'total'))) return draft;
  const left = { ...draft, share: undefined };
  return isMoney && field === 'size' ? { ...left, total: '', isTotalLeading: false } : left;
}

/**
 * Uses a percentage of the balance as the total of a buy order, or as the size of a sell order. Keeps the limit price,
 * and calculates the other amount.
 */
function chooseShare(draft: OrderDraft, share: number, market: OrderMarket): OrderDraft {
  const { available, instrument } = market;
  const balance = getSpentBalance(draft.side, available);
  if (!balance) return draft;
  const isBuy = draft.side === OrderSide.Buy;
  const amount = balance.times(share);
  const hasPrice = draft.type === OrderType.Limit && decimalOrZero(draft.limitPrice).gt(0);
  const base = {
    ...draft,
    limitPrice: hasPrice ? draft.limitPrice : '',
    isTotalLeading: hasPrice ? isBuy : draft.isTotalLeading,
    typedTotal: undefined,
  };
  const written = isBuy
    ? changeAmount(base, 'total', amount.dp(decimalsOf('total', market.instrument)).toFixed(), market)
    : changeAmount(base, 'size', cutToSteps(amount, instrument), market);
  return { ...written, share, typedTotal: undefined };
}

/**
 * Fills in a price from the order book or the chart. Does nothing if the order type has no field for the price, or if
 * the pressed row of the order book is empty.
 */
function offerPrice(draft: OrderDraft, offered: string, market: OrderMarket): OrderDraft {
  const price = cutToPriceSteps(offered, market.instrument);
  if (price === '0') return draft;
  if (draft.type === OrderType.Stop) return changeAmount(draft, 'stopPrice', price, market);
  const takesLimit = draft.type === OrderType.Limit || draft.type === OrderType.StopLimit;
  return takesLimit ? changeAmount(draft, 'limitPrice', price, market) : draft;
}

/**
 * Returns the order as it would be sent now, with normalized amounts. Recalculates a market order at the latest prices.
 */
export function settleDraft(draft: OrderDraft, market: OrderMarket): OrderDraft {
  const settled = {
    ...draft,
    size: normalizeAmount(draft.size),
    displayQuantity: normalizeAmount(draft.displayQuantity),
    limitPrice: normalizeAmount(draft.limitPrice),
    stopPrice: normalizeAmount(draft.stopPrice),
    trailingAmount: normalizeAmount(draft.trailingAmount),
    limitOffset: normalizeAmount(draft.limitOffset),
    total: normalizeAmount(draft.total),
  };
  if (draft.type === OrderType.Limit) return { ...settled, total: totalOf(settled, market) };
  if (draft.type !== OrderType.Market) return settled;
  return linkMarketOrder(settled, draft.isTotalLeading ? 'total' : 'size', market);
}

function stepAmount(draft: OrderDraft, { field, step }: { field: Field; step: number }, market: OrderMarket) {
  const by = field === 'size' ? market.instrument.minimumQuantity : INCREMENT_FIAT_FIELD;
  const next = decimalOrZero(draft[field]).plus(decimalOrZero(by).times(step));
  return next.gt(0) ? next.toFixed() : '';
}

export function decimalsOf(field: Field, instrument: OrderMarket['instrument']): number {
  if (field === 'total') return getTotalDecimals(instrument);
  const { quantityDecimals = 0, priceDecimals = 0 } = getInstrumentDecimals(instrument) ?? {};
  return field === 'size' || field === 'displayQuantity' ? quantityDecimals : priceDecimals;
}
