import { levelsFor } from '@/services/trading/book';
import { quantityOfTotal, totalOfQuantity } from '@/services/trading/book_amounts';
import { getTotalDecimals } from '@/services/trading/decimals';
import { entryProblem, pegPrice, unitPrice } from '@/services/trading/order_entry';
import { OrderSide, OrderType } from '@/services/trading/order_vocabulary';
import { spentBy } from '@/services/trading/positions';
import type { AnyText } from '@/translations';
import { BigNumber, decimalOrZero } from '@/utils/decimal';
import { formKind } from './form_kinds';
import type { OrderDraft, OrderMarket } from './order_draft';

/** What a draft comes to in the market of the moment. */
export type DraftView = {
  /** In the quote product, cut to its decimals. For a market order, the total at which its size fills. */
  total: BigNumber;
  /** Why the order can't go, where that isn't plain from the fields. */
  problem?: AnyText;
  canSend: boolean;
};

export function viewDraft(draft: OrderDraft, market: OrderMarket): DraftView {
  const { instrument, available } = market;
  const worth = worthOf(draft, market);
  const filled = draft.type === OrderType.Market ? fillTotal(draft, market) : worth;
  const total = filled.dp(getTotalDecimals(instrument));
  const size = decimalOrZero(draft.size);
  const problem = problemOf(draft, worth, market);
  const { fields, optional } = formKind(draft.type);
  const isComplete = fields.every((field) => field === optional || decimalOrZero(draft[field]).gt(0));
  return {
    total,
    problem,
    canSend:
      !problem &&
      Boolean(spentBy(draft.side, available)) &&
      isComplete &&
      total.gt(0) &&
      size.gt(0) &&
      size.gte(instrument.minimumQuantity),
  };
}

/** Less than a typed total where that buys no whole step more. 0 if the book holds less than the size. */
const fillTotal = ({ side, size }: OrderDraft, { levels }: OrderMarket) =>
  totalOfQuantity(decimalOrZero(size), levelsFor(side, levels)) ?? new BigNumber(0);

/** Exactly. A total that was typed and what size and price make of it differ by what was cut. */
function worthOf(draft: OrderDraft, market: OrderMarket): BigNumber {
  if (draft.type === OrderType.Market) return decimalOrZero(draft.total);
  const price = unitPrice(draft, { pegged: peggedFor(draft, market), levels: market.levels });
  return BigNumber.max(price.times(decimalOrZero(draft.size)), decimalOrZero(draft.total));
}

function problemOf(
  draft: OrderDraft,
  worth: BigNumber,
  { available, ...market }: OrderMarket,
): AnyText | undefined {
  const size = decimalOrZero(draft.size);
  const isBuy = draft.side === OrderSide.Buy;
  const balance = spentBy(draft.side, available);
  if (balance && (isBuy ? worth : size).gt(balance)) return 'simple_trading:insufficient_funds';
  if (draft.type === OrderType.Market && exceedsBook(draft, market)) return 'simple_trading:exceeds_limit';
  return entryProblem(draft, market.instrument, peggedFor(draft, market));
}

const peggedFor = ({ peg }: OrderDraft, { levels, lastPrice }: Pick<OrderMarket, 'levels' | 'lastPrice'>) =>
  pegPrice(peg, levels, lastPrice);

function exceedsBook({ side, size, total }: OrderDraft, market: Pick<OrderMarket, 'levels'>): boolean {
  const levels = levelsFor(side, market.levels);
  if (size) return decimalOrZero(size).gt(0) && !totalOfQuantity(decimalOrZero(size), levels);
  return decimalOrZero(total).gt(0) && !quantityOfTotal(decimalOrZero(total), levels);
}
