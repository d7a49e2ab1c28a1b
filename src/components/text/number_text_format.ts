import { BigNumber, decimalOrZero } from '@/utils/decimal';

export type NumberLook = {
  /** 2 when absent. */
  decimalScale?: number;
  /** False: no zeros are added behind the last digit. */
  fixedDecimalScale?: boolean;
  thousandSeparator?: boolean;
  /** 0: the number is never shortened; else roughly how long it may be. */
  cutLength?: number;
};

/** A price or a percentage as the app shows it; what isn't a number is 0. Amounts have a text of their own. */
export function formatNumber(value: BigNumber.Value | null | undefined, look: NumberLook = {}) {
  const { decimalScale = 2, fixedDecimalScale = true, thousandSeparator = true, cutLength = 0 } = look;
  const rounded = decimalOrZero(value).dp(decimalScale, BigNumber.ROUND_HALF_UP);
  const decimals = fixedDecimalScale ? decimalScale : (rounded.dp() ?? 0);
  const text = thousandSeparator ? rounded.toFormat(decimals) : rounded.toFixed(decimals);
  return cutLength ? shorten(text, cutLength) : text;
}

/**
 * Takes decimals away while the text is more than one character too long, but never the last one that isn't
 * zero; then a long integer part stands alone.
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
