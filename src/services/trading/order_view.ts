import type { AnyText } from '@/translations';
import { BigNumber, decimalOrZero } from '@/utils/decimal';
import { getLevelsFor } from './book';
import { getTotal } from './book_amounts';
import { amountsOf } from './order_amounts';
import { getDecimalsOfTotal, type OrderDraft, type OrderMarket, repriceDraft } from './order_draft';
import { calculateUnitPrice, getEntryProblem } from './order_entry';
import { OrderSide, OrderType } from './order_vocabulary';
import { getSpentBalance } from './positions';

/** An order at current market prices. */
export type OrderView = {
  /** The draft with the amounts that would be sent now. */
  order: OrderDraft;
  /**
   * Cost of a buy order or proceeds of a sell order, rounded down. For a market order, this is the total at which the
   * order book fills it, which can be lower than the entered total. 0 if unknown.
   */
  total: BigNumber;
  /** Reason why the order can't be sent. Undefined if a field is empty, because the user can see that. */
  problem?: AnyText;
  canSend: boolean;
};

/** Calculates the total of an order, and checks whether the order can be sent. */
export function viewOrder(draft: OrderDraft, market: OrderMarket): OrderView {
  const { type, side } = draft;
  const { balances, instrument, levels, rules } = market;
  const order = type === OrderType.Limit ? draft : repriceDraft(draft, market); // a limit order has its own price
  const size = decimalOrZero(order.size);
  const value =
    type === OrderType.Market
      ? (getTotal(size, getLevelsFor(side, levels)) ?? new BigNumber(0))
      : calculateUnitPrice(order, market).times(size);
  /** The entered total, or more if rounding has made the order more expensive. */
  const cost = BigNumber.max(value, decimalOrZero(order.total));
  const total = (type === OrderType.Market ? value : cost).dp(getDecimalsOfTotal(type, market));
  const problem = findProblem(order, cost, market);
  const isComplete = amountsOf(type).every(
    (field) =>
      field === 'limitOffset' ||
      (field === 'displayQuantity' && !rules.needsDisplayQuantity) ||
      decimalOrZero(order[field]).gt(0),
  );
  return {
    order,
    total,
    problem,
    canSend:
      !problem &&
      isComplete &&
      Boolean(getSpentBalance(side, balances)) &&
      total.gt(0) &&
      size.gt(0) &&
      size.gte(instrument.minimumQuantity),
  };
}

function findProblem(order: OrderDraft, cost: BigNumber, market: OrderMarket): AnyText | undefined {
  const { balances, instrument, rules } = market;
  const balance = getSpentBalance(order.side, balances);
  const needed = order.side === OrderSide.Buy ? cost : decimalOrZero(order.size);
  const isBeyondBook = exceedsBook(order, market);
  if (isBeyondBook && rules.mustFitBook) return 'simple_trading:exceeds_limit';
  if (balance && needed.gt(balance)) return 'simple_trading:insufficient_funds';
  if (isBeyondBook && order.type === OrderType.Market) return 'simple_trading:exceeds_limit';
  return getEntryProblem(order, instrument, market);
}

/** Returns true if the order book has too few offers for the order. */
function exceedsBook({ type, side, size, total }: OrderDraft, { levels }: OrderMarket): boolean {
  if (!levels) return false;
  // Without offers for its total, a market order has no size.
  if (!size) return type === OrderType.Market && decimalOrZero(total).gt(0);
  return decimalOrZero(size).gt(0) && !getTotal(decimalOrZero(size), getLevelsFor(side, levels));
}
