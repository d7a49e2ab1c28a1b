import type { InstrumentConfig } from '@/config/web_config';
import { BigNumber, decimal, decimalOrZero } from '@/utils/decimal';

type Increments = Pick<InstrumentConfig, 'quantityIncrement' | 'priceIncrement'>;

/** Plain text of a number however small or large it is; nothing gives the empty text. */
export function toFixed(value?: number | string | null): string {
  const text = String(value ?? '');
  return text.includes('e') ? new BigNumber(text).toFixed() : text;
}

/** An amount as it was typed, written out: without a point at its end, and with the zero before its first one. */
export const plain = (amount: string) => amount && decimalOrZero(amount).toFixed();

/** Cut downwards, also below zero. */
export const truncateDecimals = (value: number | string, decimals: number) =>
  decimal(value).dp(decimals, BigNumber.ROUND_FLOOR).toNumber();

/** The decimals that an increment has. */
export const getDecimalsFromIncrement = (increment?: number) =>
  increment ? (new BigNumber(increment).dp() ?? 0) : 0;

/** An order's money has its cents also where prices lie whole dollars apart. */
export const getTotalDecimals = (instrument?: Pick<Increments, 'priceIncrement'>) =>
  Math.max(getDecimalsFromIncrement(instrument?.priceIncrement), 2);

/**
 * An average price lies between a market's steps. It is cut, as the money is that it comes to. A market that is no longer
 * configured has no decimals to show a price by: there it stays whole.
 */
export const priceText = (price: number | undefined, instrument?: Pick<Increments, 'priceIncrement'>) =>
  instrument ? decimalOrZero(price).toFormat(getTotalDecimals(instrument)) : decimalOrZero(price).toFormat();

/** How many decimals an instrument's amounts have, for whatever is typed, cut or sent. */
export const getInstrumentDecimals = (instrument?: Increments) =>
  instrument && {
    quantityDecimals: getDecimalsFromIncrement(instrument.quantityIncrement),
    priceDecimals: getDecimalsFromIncrement(instrument.priceIncrement),
  };

/** A quantity that was worked out, cut down to the whole steps in which it is traded. */
export const cutToSteps = (
  quantity: BigNumber.Value,
  instrument?: Pick<Increments, 'quantityIncrement'>,
): string => cutTo(instrument?.quantityIncrement, quantity);

/** A price that was worked out, or dragged to on a chart, cut down to one at which an instrument is traded. */
export const cutToPriceSteps = (
  price: BigNumber.Value,
  { priceIncrement }: Pick<Increments, 'priceIncrement'>,
): string => cutTo(priceIncrement, price);

function cutTo(step: number | undefined, value: BigNumber.Value): string {
  const amount = decimalOrZero(value);
  return (step ? amount.idiv(step).times(step) : amount).toFixed();
}
