import type { InstrumentConfig } from '@/config/web_config';
import { type AnyText, i18n, phrase, type TextKey } from '@/translations';
import { BigNumber, decimalOrZero } from '@/utils/decimal';
import type { Level2Row } from '../level2_row';
import { getBestPrice } from './book';
import { toFixed } from './decimals';
import { isTrailing, OrderSide, OrderType, PegPriceType, TimeInForce } from './order_vocabulary';

/** An order as entered in a form. Amounts are strings without exponents, and empty if missing. */
export type OrderEntry = {
  type: OrderType;
  side: OrderSide;
  size: string;
  limitPrice: string;
  stopPrice: string;
  trailingAmount: string;
  limitOffset: string;
  displayQuantity: string;
  timeInForce: TimeInForce;
  peg: PegPriceType;
};

export const EMPTY_AMOUNTS = {
  size: '',
  limitPrice: '',
  stopPrice: '',
  trailingAmount: '',
  limitOffset: '',
  displayQuantity: '',
};

export const DEFAULT_CHOICES = { timeInForce: TimeInForce.GTC, peg: PegPriceType.Last };

type Steps = Pick<InstrumentConfig, 'quantityIncrement' | 'priceIncrement'>;

/** Market data that an order's price depends on. */
export type Prices = {
  /** Latest price levels of the order book. Undefined until loaded. */
  levels?: readonly Level2Row[];
  /** Current price of the market. Undefined if unknown. */
  lastPrice?: number;
  /** Best ask under `Buy`, and best bid under `Sell`. If undefined, the app finds both prices in the order book. */
  bestPrices?: Record<OrderSide.Buy | OrderSide.Sell, number>;
};

/**
 * Returns an error text if the engine would refuse an order because of its amounts, or never execute it. Doesn't check
 * the balance.
 */
export function getEntryProblem(entry: OrderEntry, instrument: Steps, prices: Prices): AnyText | undefined {
  const shown = entry.displayQuantity && decimalOrZero(entry.displayQuantity);
  if (shown && (shown.isZero() || shown.gt(decimalOrZero(entry.size))))
    return 'advanced_trading:order_form.display_problem';
  if (hasUnreachableStop(entry, findPegPrice(entry.peg, prices)))
    return 'advanced_trading:order_form.trailing_problem';
  return getStepProblem(entry, instrument);
}

/** Returns an error text with the market's increment if a typed amount isn't a multiple of it. */
export function getStepProblem(
  amounts: Partial<typeof EMPTY_AMOUNTS>,
  { quantityIncrement, priceIncrement }: Steps,
): AnyText | undefined {
  const { size, displayQuantity, limitPrice, stopPrice, trailingAmount, limitOffset } = amounts;
  // If the instrument has no increment, any amount is valid.
  const isOffStep = (step: number, typed: (string | undefined)[]) =>
    step > 0 && typed.some((amount) => amount && !decimalOrZero(amount).mod(step).isZero());
  if (isOffStep(quantityIncrement, [size, displayQuantity]))
    return stepText('advanced_trading:order_form.size_step_problem', quantityIncrement);
  if (isOffStep(priceIncrement, [limitPrice, stopPrice, trailingAmount, limitOffset]))
    return stepText('advanced_trading:order_form.price_step_problem', priceIncrement);
  return undefined;
}

const stepText = (key: TextKey, step: number) => phrase(i18n.t(key, { step: toFixed(step) }));

/** Returns the text that states the market's minimum quantity, for orders that are too small. */
export const minimumText = (minimumQuantity: number) =>
  phrase(i18n.t('simple_trading:minimum', { amount: toFixed(minimumQuantity) }));

/**
 * Returns the market price that a trailing order follows. The user chooses whether this is the ask, the bid or the last
 * price. If the last price is unknown, returns the ask instead. Returns 0 if the order book doesn't contain the price.
 */
export function findPegPrice(peg: PegPriceType, { levels, lastPrice, bestPrices }: Prices): number {
  if (peg === PegPriceType.Last && lastPrice) return lastPrice;
  const side = peg === PegPriceType.Bid ? OrderSide.Sell : OrderSide.Buy;
  return bestPrices?.[side] ?? getBestPrice(side, levels);
}

/**
 * Returns true if the order is filled at once at the prices in the order book. Applies to market orders, and to stop
 * orders if the market has already passed their stop price.
 */
export function isFilledAtMarket({ type, side, stopPrice }: OrderEntry, { levels }: Prices): boolean {
  if (type !== OrderType.Stop) return type === OrderType.Market;
  const stop = decimalOrZero(stopPrice);
  const best = getBestPrice(side, levels);
  return stop.gt(0) && best > 0 && (side === OrderSide.Buy ? stop.lte(best) : stop.gte(best));
}

/**
 * Returns the unit price for calculating the total of an order. For a buy order, this is the highest price that the user
 * may have to pay. Returns 0 if the price is unknown. Orders that are filled at market prices have no such price.
 */
export function calculateUnitPrice(entry: OrderEntry, prices: Prices): BigNumber {
  const { type, side } = entry;
  // Until the order book has loaded, the app doesn't know whether the market has already passed the stop price.
  if (type === OrderType.Stop) return decimalOrZero(prices.levels && entry.stopPrice);
  if (!isTrailing(type)) return decimalOrZero(entry.limitPrice);
  const pegged = findPegPrice(entry.peg, prices);
  if (!pegged || hasUnreachableStop(entry, pegged)) return new BigNumber(0);
  const offset = decimalOrZero(entry.limitOffset);
  const price = decimalOrZero(pegged)
    .plus(decimalOrZero(entry.trailingAmount))
    .plus(side === OrderSide.Buy ? offset : offset.negated());
  return BigNumber.max(price, 0);
}

/**
 * Returns true for a trailing sell order whose stop price would be 0 or less. The market never reaches such a price.
 */
const hasUnreachableStop = ({ type, side, trailingAmount }: OrderEntry, pegged: number) =>
  isTrailing(type) && side === OrderSide.Sell && pegged > 0 && decimalOrZero(trailingAmount).gte(pegged);
