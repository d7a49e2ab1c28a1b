import type { InstrumentConfig } from '@/config/web_config';
import { BigNumber, decimalOrZero } from '@/utils/decimal';

type Increments = Pick<InstrumentConfig, 'quantityIncrement' | 'priceIncrement'>;

/** Converts a number to a string without an exponent. Returns "" for a missing number. */
export function toFixed(value?: number | string | null): string {
  const text = String(value ?? '');
  return text.includes('e') ? new BigNumber(text).toFixed() : text;
}

/** Completes a typed amount: "5." becomes "5", and ".5" becomes "0.5". */
export const normalizeAmount = (amount: string) => amount && decimalOrZero(amount).toFixed();

/** Returns the number of decimals of an increment. */
export const getDecimalsFromIncrement = (increment?: number) =>
  increment ? (new BigNumber(increment).dp() ?? 0) : 0;

/** Returns the number of decimals of an order's total. Returns at least 2, even if prices are in whole dollars. */
export const getTotalDecimals = (instrument?: Pick<Increments, 'priceIncrement'>) =>
  Math.max(getDecimalsFromIncrement(instrument?.priceIncrement), 2);

/**
 * Formats a price with the decimals of its market. Rounds down an average price, which can have more decimals than the
 * market. Shows all decimals if the market is no longer configured.
 */
export const priceText = (price: number | undefined, instrument?: Pick<Increments, 'priceIncrement'>) =>
  instrument ? decimalOrZero(price).toFormat(getTotalDecimals(instrument)) : decimalOrZero(price).toFormat();

/** Returns the number of decimals of an instrument's quantities and prices. */
export const getInstrumentDecimals = (instrument?: Increments) =>
  instrument && {
    quantityDecimals: getDecimalsFromIncrement(instrument.quantityIncrement),
    priceDecimals: getDecimalsFromIncrement(instrument.priceIncrement),
  };

/** Rounds a quantity down to a multiple of the instrument's increment. */
export const cutToSteps = (
  quantity: BigNumber.Value,
  instrument?: Pick<Increments, 'quantityIncrement'>,
): string => cutTo(instrument?.quantityIncrement, quantity);

/** Rounds a price down to a multiple of the instrument's increment. */
export const cutToPriceSteps = (
  price: BigNumber.Value,
  { priceIncrement }: Pick<Increments, 'priceIncrement'>,
): string => cutTo(priceIncrement, price);

function cutTo(step: number | undefined, value: BigNumber.Value): string {
  const amount = decimalOrZero(value);
  return (step ? amount.idiv(step).times(step) : amount).toFixed();
}
