import { getSizeText, getTotalText } from '@/services/trading/book_amounts';
import { cutToPriceSteps, cutToSteps, getTotalDecimals } from '@/services/trading/decimals';
import { decimalOrZero } from '@/utils/decimal';
import type { Field, OrderDraft, OrderMarket } from './order_draft';

/** Divides two amounts. Returns undefined instead of dividing by zero. */
const ratio = (a: string, b: string) => {
  const divisor = decimalOrZero(b);
  return divisor.isZero() ? undefined : decimalOrZero(a).div(divisor);
};

const sizeOf = ({ total, limitPrice }: OrderDraft, { instrument }: OrderMarket) => {
  const size = ratio(total, limitPrice);
  return size ? cutToSteps(size, instrument) : '';
};

const priceOf = ({ total, size }: OrderDraft, market: OrderMarket) => {
  const price = ratio(total, size);
  return price ? cutToPriceSteps(price, market.instrument) : '';
};

export function totalOf({ size, limitPrice }: OrderDraft, market: OrderMarket): string {
  const total = decimalOrZero(size).times(decimalOrZero(limitPrice));
  return total.gt(0) ? total.dp(getTotalDecimals(market.instrument)).toFixed() : '';
}

/**
 * Recalculates a limit order after the user has changed a field. The user chooses two of size, limit price and total,
 * and the third is calculated.
 */
export function linkLimitOrder(
  before: OrderDraft,
  draft: OrderDraft,
  field: Field,
  market: OrderMarket,
): OrderDraft {
  if (field === 'total') return linkTotal(before, draft, market);
  const settled = { ...draft, typedTotal: undefined };
  if (draft.isTotalLeading)
    return field === 'size'
      ? { ...settled, limitPrice: priceOf(draft, market) }
      : { ...settled, size: sizeOf(draft, market) };
  return draft.limitPrice ? { ...settled, total: totalOf(draft, market) } : settled;
}

/**
 * Recalculates a limit order after a change of its total. A total that was entered before the size or the price stays
 * fixed until the user empties it: changing the size then recalculates the price, and vice versa.
 */
function linkTotal(before: OrderDraft, draft: OrderDraft, market: OrderMarket): OrderDraft {
  const { size, limitPrice, total } = draft;
  const leads = size && limitPrice ? before.isTotalLeading : true;
  const typedTotal = before.typedTotal ?? {
    leads,
    follower: leads && limitPrice ? ('size' as const) : ('limitPrice' as const),
  };
  const next = { ...draft, typedTotal, isTotalLeading: typedTotal.leads && total !== '' };
  if (typedTotal.follower === 'size') return { ...next, size: sizeOf(draft, market) };
  return size ? { ...next, limitPrice: priceOf(draft, market) } : next;
}

/**
 * Calculates the total of a market order from its size, or the size from the total, at the prices in the order book.
 */
export const linkMarketOrder = (draft: OrderDraft, field: Field, market: OrderMarket): OrderDraft =>
  field === 'size'
    ? { ...draft, isTotalLeading: false, total: getTotalText(draft.size, draft.side, market) }
    : {
        ...draft,
        isTotalLeading: draft.total !== '',
        size: getSizeText(draft.total, draft.side, market),
      };
