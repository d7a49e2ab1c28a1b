import type { InstrumentConfig } from '@/config/web_config';
import { BigNumber, decimal } from '@/utils/decimal';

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

export const getInstrumentDecimals = (instrument?: InstrumentConfig) =>
  instrument && {
    quantityDecimals: getDecimalsFromIncrement(instrument.quantityIncrement),
    priceDecimals: getDecimalsFromIncrement(instrument.priceIncrement),
  };
