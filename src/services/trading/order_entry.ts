import type { InstrumentConfig } from '@/config/web_config';
import { type AnyText, i18n, phrase } from '@/translations';
import { BigNumber, decimalOrZero } from '@/utils/decimal';
import type { Level2Row } from '../level2_row';
import { calculateLvl2Buys, calculateLvl2Sells } from './book';
import { cutToPriceSteps, toFixed } from './decimals';
import { OrderSide, OrderType, PegPriceType, TimeInForce } from './order_vocabulary';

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
    !decimalOrZero(cutToPriceSteps(price, instrument)).eq(decimalOrZero(price));
  if (![limitPrice, stopPrice, trailingAmount, limitOffset].some(isBetween)) return undefined;
  const step = toFixed(instrument.priceIncrement);
  return phrase(i18n.t('advanced_trading:order_form.price_step_problem', { step }));
}

/** The levels that an order of this side takes, best first. */
export const levelsFor = (side: OrderSide, levels: readonly Level2Row[]) =>
  side === OrderSide.Buy ? calculateLvl2Sells(levels) : calculateLvl2Buys(levels);

/** The market's price in the sense that was chosen; 0 where that side of the book is empty. */
export function pegPrice(peg: PegPriceType, levels: readonly Level2Row[], lastPrice: number): number {
  if (peg === PegPriceType.Ask) return calculateLvl2Sells(levels)[0]?.Price ?? 0;
  if (peg === PegPriceType.Bid) return calculateLvl2Buys(levels)[0]?.Price ?? 0;
  return lastPrice;
}

/** What all of an order costs or brings at its own price; trailing ones are counted from the pegged price. */
export function orderWorth(entry: OrderEntry, pegged: number): BigNumber {
  return unitPrice(entry, pegged).times(decimalOrZero(entry.size));
}

function unitPrice({ type, ...entry }: OrderEntry, pegged: number): BigNumber {
  if (type === OrderType.Stop) return decimalOrZero(entry.stopPrice);
  if (type !== OrderType.TrailingStopMarket && type !== OrderType.TrailingStopLimit)
    return decimalOrZero(entry.limitPrice);
  const price = decimalOrZero(pegged)
    .plus(decimalOrZero(entry.trailingAmount))
    .minus(decimalOrZero(entry.limitOffset));
  return BigNumber.max(price, 0);
}
