import type { AnyText } from '@/translations';
import { BigNumber, decimalOrZero } from '@/utils/decimal';
import { getLevelsFor } from './book';
import { getTotal } from './book_amounts';
import { getTotalDecimals } from './decimals';
import { amountsOf } from './order_amounts';
import { type OrderDraft, type OrderMarket, repriceDraft } from './order_draft';
import { calculateUnitPrice, getEntryProblem, isFilledAtMarket } from './order_entry';
import type { OrderRules } from './order_rules';
import { OrderSide, OrderType } from './order_vocabulary';
import { getSpentBalance } from './positions';

/** An order of any type, with its amounts calculated at current market prices. */
export type OrderView = {
  /** Contents of the order form, with the amounts that would be sent now. */
  order: OrderDraft;
  /**
   * Cost of a buy order or proceeds of a sell order. 0 if unknown. If the order is filled at market prices, this can be
   * less than the entered total, because the size is rounded down.
   */
  total: BigNumber;
  /** Reason why the order can't be sent. Undefined if a field is empty, because the user can see that. */
  problem?: AnyText;
  canSend: boolean;
};

/** Calculates the total of an order, and checks whether the order can be sent. */
export function viewOrder(draft: OrderDraft, market: OrderMarket): OrderView {
  const { balances, instrument, levels, rules } = market;
  // A limit order doesn't depend on the market, and keeps the total that the user has entered.
  const order = draft.type === OrderType.Limit ? draft : repriceDraft(draft, market);
  const { side } = order;
  const size = decimalOrZero(order.size);
  const entered = decimalOrZero(order.total);

  const isAtMarket = isFilledAtMarket(order, market);
  const mustFitBook = isAtMarket || rules.mustFitBook;
  const bookTotal = mustFitBook ? getTotal(size, getLevelsFor(side, levels)) : undefined;
  // An order has no size if the order book has too few offers for the entered total.
  const lacksOffers = order.size ? size.gt(0) && !bookTotal : isAtMarket && entered.gt(0);
  const isBeyondBook = Boolean(levels && mustFitBook && lacksOffers);

  const value = isAtMarket ? (bookTotal ?? new BigNumber(0)) : calculateUnitPrice(order, market).times(size);
  /** The entered total, or more if rounding has made the order more expensive. */
  const cost = BigNumber.max(value, entered);
  const exactTotal = isAtMarket ? value : cost;
  const total = rules.hasExactTotal ? exactTotal : exactTotal.dp(getTotalDecimals(instrument));
  const balance = getSpentBalance(side, balances);
  const isBeyondBalance = balance && (side === OrderSide.Buy ? cost : size).gt(balance);

  let problem = getEntryProblem(order, instrument, market);
  if (isBeyondBook) problem = 'simple_trading:exceeds_limit';
  if (isBeyondBalance && !(isBeyondBook && rules.mustFitBook)) problem = 'simple_trading:insufficient_funds';
  const canSend =
    !problem &&
    balance !== undefined &&
    isComplete(order, rules) &&
    total.gt(0) &&
    size.gt(0) &&
    size.gte(instrument.minimumQuantity);
  return { order, total, problem, canSend };
}

/** Returns true if the user has entered all prices and quantities that the order type requires. */
const isComplete = (order: OrderDraft, { needsDisplayQuantity }: OrderRules) =>
  amountsOf(order.type).every(
    (field) =>
      field === 'limitOffset' ||
      (field === 'displayQuantity' && !needsDisplayQuantity) ||
      decimalOrZero(order[field]).gt(0),
  );
