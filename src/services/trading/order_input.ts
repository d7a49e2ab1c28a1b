import { decimal } from '@/utils/decimal';
import { removeCommas } from '@/utils/number_format';
import { toFixed } from './decimals';

/** The most decimals of an order size for which a fee is worth asking. */
export const DIGITS_LIMIT = 3;
/** Sizes at or below it count as missing. */
export const ORDER_SIZE_LOWER_LIMIT = 0;
/** Milliseconds between a change of a field and the fee request that it causes. */
export const TIMEOUT_FIELDS_CHANGE = 0;

/** Cuts the text of an amount; a point that was typed last stays. */
export function cutDecimals(text: string, decimals: number): string {
  const [whole = '', fraction] = text.split('.');
  return fraction === undefined ? whole : `${whole}.${fraction.slice(0, decimals)}`;
}

/** What a field shows for a value: cut, empty for 0 and for what has no end. */
export function getValueForFieldNumber(value?: number | string | null, decimals = 2): string {
  if (!value) return '';
  const text = removeCommas(toFixed(value));
  if (text === 'Infinity') return '';
  return decimals > 0 ? cutDecimals(text, decimals) : text.replace(/\..*/, '');
}

/** A field's handler: hands the typed amount on, cut if decimals are given. */
export const formatInputValue =
  (setValue?: (text: string) => void, decimals?: number) =>
  (text: string): void =>
    setValue?.(removeCommas(decimals === undefined ? text : getValueForFieldNumber(text, decimals)));

export const isMoreDigitsThanLimit = (text: string, limit = DIGITS_LIMIT) =>
  (text.split('.')[1] ?? '').length > limit;

export const isOrderSizeOutOfLimit = (text?: string, lower = ORDER_SIZE_LOWER_LIMIT) =>
  !text || decimal(text).lte(lower);

export function getTotalValueOnChangeOrderSize(size: string, price: string | number, decimals: number) {
  const total = decimal(size).times(decimal(price));
  return total.gt(0) ? getValueForFieldNumber(total.toFixed(), decimals) : '';
}
