import { getLevelsFor } from '@/services/trading/book';
import { getQuantity, getTotal } from '@/services/trading/book_amounts';
import { getTotalDecimals } from '@/services/trading/decimals';
import { calculateUnitPrice, findPegPrice, getEntryProblem } from '@/services/trading/order_entry';
import { OrderSide, OrderType } from '@/services/trading/order_vocabulary';
import { getSpentBalance } from '@/services/trading/positions';
import type { AnyText } from '@/translations';
import { BigNumber, decimalOrZero } from '@/utils/decimal';
import { formKind } from './form_kinds';
import type { OrderDraft, OrderMarket } from './order_draft';

/** Total of an order draft at current market prices, and whether the order can be sent. */
export type DraftView = {
  /**
   * Total in the quote currency, rounded down to its decimals. A market order's total is calculated from the order
   * book.
   */
  total: BigNumber;
  /** Reason why the order can't be sent. Undefined if a field is empty, because the user can see that. */
  problem?: AnyText;
  canSend: boolean;
};

export function viewDraft(draft: OrderDraft, market: OrderMarket): DraftView {
  const { instrument, available } = market;
  const exactTotal = getExactTotal(draft, market);
  const filled = draft.type === OrderType.Market ? getFillTotal(draft, market) : exactTotal;
  const total = filled.dp(getTotalDecimals(instrument));
  const size = decimalOrZero(draft.size);
  const problem = getProblem(draft, exactTotal, market);
  const { fields, optional } = formKind(draft.type);
  const isComplete = fields.every((field) => field === optional || decimalOrZero(draft[field]).gt(0));
  return {
    total,
    problem,
    canSend:
      !problem &&
      Boolean(getSpentBalance(draft.side, available)) &&
      isComplete &&
      total.gt(0) &&
      size.gt(0) &&
      size.gte(instrument.minimumQuantity),
  };
}

/**
 * Returns the total at which the order book fills a market order. This total can be lower than the one that the user
 * has entered, because the size is rounded down. Returns 0 if the order book has too few offers.
 */
const getFillTotal = ({ side, size }: OrderDraft, { levels }: OrderMarket) =>
  getTotal(decimalOrZero(size), getLevelsFor(side, levels)) ?? new BigNumber(0);

/**
 * Returns the total that the balance must cover: the entered total, or size × price if that is more because of
 * rounding.
 */
function getExactTotal(draft: OrderDraft, market: OrderMarket): BigNumber {
  if (draft.type === OrderType.Market) return decimalOrZero(draft.total);
  const price = calculateUnitPrice(draft, {
    pegged: getReferencePrice(draft, market),
    levels: market.levels,
  });
  return BigNumber.max(price.times(decimalOrZero(draft.size)), decimalOrZero(draft.total));
}

function getProblem(
  draft: OrderDraft,
  exactTotal: BigNumber,
  { available, ...market }: OrderMarket,
): AnyText | undefined {
  const size = decimalOrZero(draft.size);
  const isBuy = draft.side === OrderSide.Buy;
  const balance = getSpentBalance(draft.side, available);
  if (balance && (isBuy ? exactTotal : size).gt(balance)) return 'simple_trading:insufficient_funds';
  if (draft.type === OrderType.Market && exceedsBook(draft, market)) return 'simple_trading:exceeds_limit';
  return getEntryProblem(draft, market.instrument, getReferencePrice(draft, market));
}

const getReferencePrice = (
  { peg }: OrderDraft,
  { levels, lastPrice }: Pick<OrderMarket, 'levels' | 'lastPrice'>,
) => findPegPrice(peg, levels, lastPrice);

function exceedsBook({ side, size, total }: OrderDraft, market: Pick<OrderMarket, 'levels'>): boolean {
  const levels = getLevelsFor(side, market.levels);
  if (size) return decimalOrZero(size).gt(0) && !getTotal(decimalOrZero(size), levels);
  return decimalOrZero(total).gt(0) && !getQuantity(decimalOrZero(total), levels);
}
