import type { InstrumentConfig } from '@/config/web_config';
import { BigNumber, decimalOrZero } from '@/utils/decimal';
import { getSizeText, getTotalText } from './book_amounts';
import { cutToPriceSteps, cutToSteps, getTotalDecimals, normalizeAmount } from './decimals';
import {
  calculateUnitPrice,
  DEFAULT_CHOICES,
  EMPTY_AMOUNTS,
  isFilledAtMarket,
  type OrderEntry,
  type Prices,
} from './order_entry';
import type { OrderRules } from './order_rules';
import { OrderSide, OrderType } from './order_vocabulary';
import { type Balances, getSpentBalance } from './positions';

/** Name of an amount that the user can enter. */
export type DraftField = keyof typeof EMPTY_AMOUNTS | 'total';

/** Everything that the user has entered in an order form. */
export type OrderDraft = OrderEntry & {
  /**
   * Total of a market or limit order, or the total that a percentage button has filled in. `viewOrder` calculates the
   * totals of all other orders.
   */
  total: string;
  /**
   * Amount that the app recalculates when the user changes another amount. While the app recalculates the size or the
   * limit price, the total stays as entered.
   */
  follower: 'total' | 'size' | 'limitPrice';
  /** True if the user has typed the limit price or picked it in the order book, and the app hasn't recalculated it. */
  hasChosenPrice?: boolean;
  /** Selected part of the balance, from 0 to 1. Undefined if the user has typed the amount. */
  share?: number;
};

/** Market data, balances and rules that determine an order's amounts. */
export type OrderMarket = Prices & {
  instrument: InstrumentConfig;
  /**
   * Available balances. While the user edits an order, they include the amount on hold for this order. Undefined until
   * loaded.
   */
  balances?: Balances;
  rules: OrderRules;
};

export const emptyDraft = (type: OrderType, side: OrderSide): OrderDraft => ({
  type,
  side,
  ...EMPTY_AMOUNTS,
  ...DEFAULT_CHOICES,
  total: '',
  follower: 'total',
});

/** Stores an amount that the user has entered, and recalculates the amount that depends on it. */
export function enterAmount(
  draft: OrderDraft,
  field: DraftField,
  text: string,
  market: OrderMarket,
): OrderDraft {
  const isBuy = draft.side === OrderSide.Buy;
  // A typed size replaces the total that a percentage button has filled in, unless the limit price follows from both.
  const isReplaced =
    field === 'size' && isBuy && draft.share !== undefined && !canCalculatePrice(draft, market);
  const known: OrderDraft = isReplaced ? { ...draft, total: '', follower: 'total' } : draft;
  const follower = findFollower(known, field);
  const hasChosenPrice = field === 'limitPrice' ? decimalOrZero(text).gt(0) : known.hasChosenPrice;
  const next = calculate(
    { ...known, [field]: text, follower, hasChosenPrice },
    follower === field ? 'limitPrice' : follower, // don't overwrite the field in which the user is typing
    market,
  );
  // The percentage button stays selected until the amount that it has filled in changes.
  const filled = isBuy ? 'total' : 'size';
  return next[filled] === draft[filled] ? next : { ...next, share: undefined };
}

/** Returns true if the app may calculate the limit price from the size and the total. */
const canCalculatePrice = ({ type, hasChosenPrice }: OrderDraft, { rules }: OrderMarket) =>
  type === OrderType.Limit && Boolean(rules.hasLimitTotal) && !hasChosenPrice;

/** Returns the amount to recalculate after the user has changed a field. */
function findFollower(
  { type, follower, size, limitPrice, total }: OrderDraft,
  field: DraftField,
): OrderDraft['follower'] {
  if (type === OrderType.Market) return field === 'total' ? 'size' : 'total';
  // Changing the size or the price recalculates the total, unless the user has entered the total.
  if (field !== 'total') return follower === 'total' || !total ? 'total' : 'size';
  // If the size and the price are both filled in, the entered total is temporary. The next change to the size or the
  // price replaces it.
  if (follower !== 'total' || (size && limitPrice)) return follower;
  return limitPrice ? 'size' : 'limitPrice';
}

/**
 * Fills in a part of the balance, as the total of a buy order or as the size of a sell order. Keeps the limit price if
 * there is one, and calculates the order's other amount.
 */
export function enterShare(draft: OrderDraft, share: number, market: OrderMarket): OrderDraft {
  const { balances, instrument } = market;
  const balance = getSpentBalance(draft.side, balances);
  if (!balance) return draft;
  const amount = BigNumber.max(balance, 0).times(share);
  const limitPrice = decimalOrZero(draft.limitPrice).gt(0) ? draft.limitPrice : '';
  if (draft.side === OrderSide.Sell) {
    const known: OrderDraft = { ...draft, limitPrice, follower: limitPrice ? 'total' : draft.follower };
    return { ...enterAmount(known, 'size', cutToSteps(amount, instrument), market), share };
  }
  const total = amount.dp(getTotalDecimals(instrument)).toFixed();
  const needsPrice = !limitPrice && canCalculatePrice(draft, market);
  return calculate(
    { ...draft, limitPrice, total, share, follower: 'size' },
    needsPrice ? 'limitPrice' : 'size',
    market,
  );
}

const FIELDS: readonly DraftField[] = [...(Object.keys(EMPTY_AMOUNTS) as DraftField[]), 'total'];

/** Returns the order as it would be sent now, with normalized amounts, calculated at the latest prices. */
export function repriceDraft(draft: OrderDraft, market: OrderMarket): OrderDraft {
  const order = { ...draft };
  for (const field of FIELDS) order[field] = normalizeAmount(draft[field]);
  // For a limit order, keep the size and recalculate the total. The new total can be lower than the total that the user
  // has entered, because the size was rounded down.
  return calculate(order, draft.type === OrderType.Limit ? 'total' : draft.follower, market);
}

/**
 * Returns true for a market order whose other amount couldn't be calculated yet, because the order book hadn't loaded or
 * had too few offers.
 */
export const isIncomplete = ({ type, size, total }: OrderDraft): boolean =>
  type === OrderType.Market && Boolean(size) !== Boolean(total);

/** Calculates the missing amount of a market order. Returns the same object if nothing is missing. */
export const completeDraft = (draft: OrderDraft, market: OrderMarket): OrderDraft =>
  isIncomplete(draft) ? followMarket(draft, market) : draft;

/**
 * Recalculates the amount of a market order that the user hasn't entered. Returns the same object if the amount stays
 * the same.
 */
export function followMarket(draft: OrderDraft, market: OrderMarket): OrderDraft {
  const next = calculate(draft, draft.follower, market);
  return next[draft.follower] === draft[draft.follower] ? draft : next;
}

/** Returns the amount of a market order that the user has entered. */
export const getEnteredAmount = ({ follower, size, total }: OrderDraft): string =>
  follower === 'size' ? total : size;

/** Calculates an order's total, size or limit price from its other amounts. */
function calculate(draft: OrderDraft, amount: OrderDraft['follower'], market: OrderMarket): OrderDraft {
  const { type, side, size, total, limitPrice } = draft;
  const { instrument, rules } = market;
  if (amount === 'limitPrice')
    return {
      ...draft,
      limitPrice: divide(total, size, (price) => cutToPriceSteps(price, instrument)),
      hasChosenPrice: false,
    };
  const price = calculateUnitPrice(draft, market);
  if (amount === 'size')
    return {
      ...draft,
      size: isFilledAtMarket(draft, market)
        ? getSizeText(total, side, market)
        : divide(total, price, (result) => cutToSteps(result, instrument)),
    };
  if (type === OrderType.Market) return { ...draft, total: getTotalText(size, side, market) };
  if (type !== OrderType.Limit) return { ...draft, total: '' };
  // Keep the total while the price field is empty, because the user is probably entering a new price.
  if (!limitPrice && rules.hasLimitTotal) return draft;
  const cost = price.times(decimalOrZero(size));
  return { ...draft, total: cost.gt(0) ? cost.dp(getTotalDecimals(instrument)).toFixed() : '' };
}

/** Divides two amounts. Returns "" instead of dividing by zero. */
function divide(a: string, b: BigNumber.Value, cut: (result: BigNumber) => string): string {
  const divisor = decimalOrZero(b);
  return divisor.isZero() ? '' : cut(decimalOrZero(a).div(divisor));
}
