import type { InstrumentConfig } from '@/config/web_config';
import { type AnyText, i18n, phrase } from '@/translations';
import { BigNumber, decimalOrZero } from '@/utils/decimal';
import type { Level2Row } from '../level2_row';
import { bestPriceFor } from './book';
import { cutToPriceSteps, toFixed } from './decimals';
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

/** Tells the steps between a market's prices when one that was typed lies between them: the engine refuses it. */
export function priceStepProblem(
  { limitPrice, stopPrice, trailingAmount, limitOffset }: OrderEntry,
  instrument: Pick<InstrumentConfig, 'priceIncrement'>,
): AnyText | undefined {
  const isBetween = (price: string) =>
    price !== '' && !decimalOrZero(cutToPriceSteps(price, instrument)).eq(decimalOrZero(price));
  if (![limitPrice, stopPrice, trailingAmount, limitOffset].some(isBetween)) return undefined;
  const step = toFixed(instrument.priceIncrement);
  return phrase(i18n.t('advanced_trading:order_form.price_step_problem', { step }));
}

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
export function unitPrice({ type, side, ...entry }: OrderEntry, { pegged, levels }: Prices): BigNumber {
  if (type === OrderType.Stop) return stopWorth(decimalOrZero(entry.stopPrice), side, levels);
  if (!isTrailing(type)) return decimalOrZero(entry.limitPrice);
  if (!pegged) return new BigNumber(0); // nothing is known to measure it from
  const offset = decimalOrZero(entry.limitOffset);
  const price = decimalOrZero(pegged)
    .plus(decimalOrZero(entry.trailingAmount))
    .plus(side === OrderSide.Buy ? offset : offset.negated());
  return BigNumber.max(price, 0);
}

/** A stop that the market has passed goes off at once, at the market's price. */
function stopWorth(stop: BigNumber, side: OrderSide, levels: Prices['levels']): BigNumber {
  const best = bestPriceFor(side, levels);
  if (stop.isZero() || !best) return stop;
  return side === OrderSide.Buy ? BigNumber.max(stop, best) : BigNumber.min(stop, best);
}
