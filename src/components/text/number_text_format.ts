import { BigNumber, decimalOrZero } from '@/utils/decimal';

export type NumberLook = {
  /** Number of decimals. Default: 2. */
  decimalScale?: number;
  /** False to omit trailing zeros. */
  fixedDecimalScale?: boolean;
  thousandSeparator?: boolean;
  /** Approximate maximum length of the text. 0 for no limit. */
  cutLength?: number;
};

/** Formats a price or percentage. Anything that is not a number is shown as 0. For amounts, use `AmountText`. */
export function formatNumber(value: BigNumber.Value | null | undefined, look: NumberLook = {}) {
  const { decimalScale = 2, fixedDecimalScale = true, thousandSeparator = true, cutLength = 0 } = look;
  const rounded = decimalOrZero(value).dp(decimalScale, BigNumber.ROUND_HALF_UP);
  const decimals = fixedDecimalScale ? decimalScale : (rounded.dp() ?? 0);
  const text = thousandSeparator ? rounded.toFormat(decimals) : rounded.toFixed(decimals);
  return cutLength ? shorten(text, cutLength) : text;
}

/**
 * Shortens a number that is too long by removing its last decimals. For example, "1,234,567.01" becomes "1,234,567".
 * Keeps the decimals of a small number such as "0.000000001", which would otherwise become 0.
 */
function shorten(text: string, length: number) {
  const [integer = '', fraction] = text.split('.');
  if (!fraction) return text;
  let rest = fraction;
  for (let excess = text.length - length; excess > 1; excess -= 1) {
    const shorter = rest.slice(0, -1);
    if (!(Number(shorter) > 0)) return integer.length >= length - 4 ? integer : `${integer}.${rest}`;
    rest = shorter;
  }
  return `${integer}.${rest}`;
}
