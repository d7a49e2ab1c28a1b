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
import { spentBy } from '@/services/trading/positions';
import { decimalOrZero } from '@/utils/decimal';
import { linkLimitOrder, linkMarketOrder, totalOf } from './linked_amounts';
import type { Field, OrderDraft, OrderMarket } from './order_draft';

export type DraftEdit =
  | { field: Field; text: string }
  /** One of the buttons beside a field. */
  | { field: Field; step: 1 | -1 }
  | { share: number }
  /** A price of the book or of the chart. */
  | { offered: string }
  | { timeInForce: TimeInForce }
  | { peg: PegPriceType };

/** By this much the buttons beside a market order's value change it. */
export const INCREMENT_FIAT_FIELD = 10;

export function editDraft(draft: OrderDraft, edit: DraftEdit, market: OrderMarket): OrderDraft {
  if ('share' in edit) return chooseShare(draft, edit.share, market);
  if ('offered' in edit) return offerPrice(draft, edit.offered, market);
  if ('step' in edit) return write(draft, edit.field, stepped(draft, edit, market), market);
  if (!('field' in edit)) return { ...draft, ...edit };
  return write(draft, edit.field, edit.text, market);
}

/** The linked amounts follow at once. */
function write(draft: OrderDraft, field: Field, text: string, market: OrderMarket): OrderDraft {
  const written = { ...leaveShare(draft, field), [field]: text };
  if (draft.type === OrderType.Limit) return linkLimitOrder(draft, written, field, market);
  if (draft.type === OrderType.Market) return linkMarketOrder(written, field, market);
  return written;
}

/** A share is marked until its amount is written over. One of the money leads until a size is: then the total follows. */
function leaveShare(draft: OrderDraft, field: Field): OrderDraft {
  const isMoney = draft.side === OrderSide.Buy;
  if (draft.share === undefined || !(field === 'size' || (isMoney && field === 'total'))) return draft;
  const left = { ...draft, share: undefined };
  return isMoney && field === 'size' ? { ...left, total: '', isTotalLeading: false } : left;
}

/** A limit price that stands is never changed by it: on a buy the size follows, on a sale the total. */
function chooseShare(draft: OrderDraft, share: number, market: OrderMarket): OrderDraft {
  const { available, instrument } = market;
  const balance = spentBy(draft.side, available);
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
    ? write(base, 'total', amount.dp(decimalsOf('total', market.instrument)).toFixed(), market)
    : write(base, 'size', cutToSteps(amount, instrument), market);
  return { ...written, share, typedTotal: undefined };
}

/** Only these types take one. An empty row of the book has none to offer. */
function offerPrice(draft: OrderDraft, offered: string, market: OrderMarket): OrderDraft {
  const price = cutToPriceSteps(offered, market.instrument);
  if (price === '0') return draft;
  if (draft.type === OrderType.Stop) return write(draft, 'stopPrice', price, market);
  const takesLimit = draft.type === OrderType.Limit || draft.type === OrderType.StopLimit;
  return takesLimit ? write(draft, 'limitPrice', price, market) : draft;
}

/** The order as it would go out now: plain amounts, a market order at the newest prices. */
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

function stepped(draft: OrderDraft, { field, step }: { field: Field; step: number }, market: OrderMarket) {
  const by = field === 'size' ? market.instrument.minimumQuantity : INCREMENT_FIAT_FIELD;
  const next = decimalOrZero(draft[field]).plus(decimalOrZero(by).times(step));
  return next.gt(0) ? next.toFixed() : '';
}

export function decimalsOf(field: Field, instrument: OrderMarket['instrument']): number {
  if (field === 'total') return getTotalDecimals(instrument);
  const { quantityDecimals = 0, priceDecimals = 0 } = getInstrumentDecimals(instrument) ?? {};
  return field === 'size' || field === 'displayQuantity' ? quantityDecimals : priceDecimals;
}
