import { decimal } from '@/utils/decimal';
import { removeCommas } from '@/utils/number_format';
import { toFixed } from '../decimals';

/** Default limit for the number of decimals of an order size. */
export const DIGITS_LIMIT = 3;
/** An order size must be greater than this value. */
export const ORDER_SIZE_LOWER_LIMIT = 0;
/** Delay in ms between a change in the order form and the request for the new fee. */
export const TIMEOUT_FIELDS_CHANGE = 0;

/** Cuts off an amount after the given number of decimals. Keeps a trailing decimal point. */
function cutDecimals(text: string, decimals: number): string {
  const [whole = '', fraction] = text.split('.');
  return fraction === undefined ? whole : `${whole}.${fraction.slice(0, decimals)}`;
}

/** Formats a value for an input field, rounded down. Returns "" for a missing value, the number 0 and infinity. */
export function getValueForFieldNumber(value?: number | string | null, decimals = 2): string {
  if (!value) return '';
  const text = removeCommas(toFixed(value));
  if (text === 'Infinity') return '';
  return decimals > 0 ? cutDecimals(text, decimals) : text.replace(/\..*/, '');
}

/** Returns the change handler of an amount field. Rounds down if `decimals` is given. */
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
