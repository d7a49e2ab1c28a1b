import type { InstrumentConfig } from '@/config/web_config';
import { BigNumber, decimal, decimalOrZero } from '@/utils/decimal';

type Increments = Pick<InstrumentConfig, 'quantityIncrement' | 'priceIncrement'>;

/** Plain text of a number however small or large it is; nothing gives the empty text. */
export function toFixed(value?: number | string | null): string {
  const text = String(value ?? '');
  return text.includes('e') ? new BigNumber(text).toFixed() : text;
}

/** Cut downwards, also below zero. */
export const truncateDecimals = (value: number | string, decimals: number) =>
  decimal(value).dp(decimals, BigNumber.ROUND_FLOOR).toNumber();

/** The decimals that an increment has. */
export const getDecimalsFromIncrement = (increment?: number) =>
  increment ? (new BigNumber(increment).dp() ?? 0) : 0;

/** How many decimals an instrument's amounts have, for whatever is typed, cut or sent. */
export const getInstrumentDecimals = (instrument?: Increments) =>
  instrument && {
    quantityDecimals: getDecimalsFromIncrement(instrument.quantityIncrement),
    priceDecimals: getDecimalsFromIncrement(instrument.priceIncrement),
  };

/** A quantity that was worked out or is about to be sent, cut down to the whole steps in which it is traded. */
export function cutToSteps(quantity: BigNumber.Value, instrument?: Pick<Increments, 'quantityIncrement'>) {
  const amount = decimalOrZero(quantity);
  const step = instrument?.quantityIncrement;
  return (step ? amount.idiv(step).times(step) : amount).toFixed();
}
