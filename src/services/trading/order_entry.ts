import type { InstrumentConfig } from '@/config/web_config';
import { type AnyText, i18n, phrase, type TextKey } from '@/translations';
import { BigNumber, decimalOrZero } from '@/utils/decimal';
import type { Level2Row } from '../level2_row';
import { bestPriceFor } from './book';
import { toFixed } from './decimals';
import { isTrailing, OrderSide, OrderType, PegPriceType, TimeInForce } from './order_vocabulary';

/** An order as it is typed: amounts are plain texts, empty where nothing stands. */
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

export const FIRST_CHOICES = { timeInForce: TimeInForce.GTC, peg: PegPriceType.Last };

type Steps = Pick<InstrumentConfig, 'quantityIncrement' | 'priceIncrement'>;

/** Why the engine would refuse these amounts, or never carry them out, whatever there is to spend. */
export function entryProblem(entry: OrderEntry, instrument: Steps, pegged: number): AnyText | undefined {
  const shown = entry.displayQuantity && decimalOrZero(entry.displayQuantity);
  if (shown && (shown.isZero() || shown.gt(decimalOrZero(entry.size))))
    return 'advanced_trading:order_form.display_problem';
  if (trailsToNothing(entry, pegged)) return 'advanced_trading:order_form.trailing_problem';
  return stepProblem(entry, instrument);
}

/** Tells the steps in which a market counts when an amount that was typed lies between two of them. */
export function stepProblem(
  amounts: Partial<typeof EMPTY_AMOUNTS>,
  { quantityIncrement, priceIncrement }: Steps,
): AnyText | undefined {
  const { size, displayQuantity, limitPrice, stopPrice, trailingAmount, limitOffset } = amounts;
  // a market that names no step takes any amount
  const areBetween = (step: number, typed: (string | undefined)[]) =>
    step > 0 && typed.some((amount) => amount && !decimalOrZero(amount).mod(step).isZero());
  if (areBetween(quantityIncrement, [size, displayQuantity]))
    return inSteps('advanced_trading:order_form.size_step_problem', quantityIncrement);
  if (areBetween(priceIncrement, [limitPrice, stopPrice, trailingAmount, limitOffset]))
    return inSteps('advanced_trading:order_form.price_step_problem', priceIncrement);
  return undefined;
}

const inSteps = (key: TextKey, step: number) => phrase(i18n.t(key, { step: toFixed(step) }));

/** The market's price in the sense that was chosen; 0 where that side of the book is empty. */
export function pegPrice(peg: PegPriceType, levels: Prices['levels'], lastPrice: number): number {
  if (peg === PegPriceType.Ask) return bestPriceFor(OrderSide.Buy, levels);
  if (peg === PegPriceType.Bid) return bestPriceFor(OrderSide.Sell, levels);
  return lastPrice;
}

/** What a price hangs on beside its fields. */
type Prices = {
  /** What trailing orders are measured from. */
  pegged: number;
  levels?: readonly Level2Row[];
};

/** The price at which an order is counted: a buy at the most that it may cost. */
export function unitPrice(entry: OrderEntry, { pegged, levels }: Prices): BigNumber {
  const { type, side } = entry;
  if (type === OrderType.Stop) return stopWorth(decimalOrZero(entry.stopPrice), side, levels);
  if (!isTrailing(type)) return decimalOrZero(entry.limitPrice);
  if (!pegged || trailsToNothing(entry, pegged)) return new BigNumber(0); // there is nothing to measure it from
  const offset = decimalOrZero(entry.limitOffset);
  const price = decimalOrZero(pegged)
    .plus(decimalOrZero(entry.trailingAmount))
    .plus(side === OrderSide.Buy ? offset : offset.negated());
  return BigNumber.max(price, 0);
}

/** A sale waits by so much below the market: a price of 0 is never reached. */
const trailsToNothing = ({ type, side, trailingAmount }: OrderEntry, pegged: number) =>
  isTrailing(type) && side === OrderSide.Sell && pegged > 0 && decimalOrZero(trailingAmount).gte(pegged);

/** A stop that the market has passed goes off at once, at the market's price. */
function stopWorth(stop: BigNumber, side: OrderSide, levels: Prices['levels']): BigNumber {
  const best = bestPriceFor(side, levels);
  if (stop.isZero() || !best) return stop;
  return side === OrderSide.Buy ? BigNumber.max(stop, best) : BigNumber.min(stop, best);
}
