import { i18n } from '@/translations';
import { type BigNumber, decimalIfKnown } from './decimal';

/** What an amount is counted in, such as a configured product. */
export type Unit = { symbol: string; decimalPlaces: number };

export const CAD: Unit = { symbol: 'CAD', decimalPlaces: 2 };
export const USD: Unit = { symbol: 'USD', decimalPlaces: 2 };

const DOLLARS = [CAD, USD].map(({ symbol }) => symbol);

export type AmountLook = {
  /** Stands before the amount; an unknown one has none. */
  prefix?: string;
  /** Without the symbol, where that is read beside it. */
  isBare?: boolean;
  /** In place of the dash. */
  unknown?: string;
};

/**
 * An amount as every page writes it: "1,039.10 CAD", "1,039.1 SOL", and a dash for one that isn't known. It is cut, so
 * that nobody is promised more than there is.
 */
export function amountText(
  amount: BigNumber.Value | null | undefined,
  unit?: Unit,
  { prefix = '', isBare, unknown = i18n.t('common:none') }: AmountLook = {},
): string {
  const value = decimalIfKnown(amount);
  if (!value.isFinite()) return unknown;
  const isDollars = !!unit && DOLLARS.includes(unit.symbol);
  const cut = unit ? value.dp(isDollars ? 2 : unit.decimalPlaces) : value;
  const digits = (cut.isZero() ? cut.abs() : cut).toFormat(isDollars ? 2 : (cut.dp() ?? 0));
  return withPrefix(prefix, unit && !isBare ? `${digits} ${unit.symbol}` : digits);
}

/** A loss reads "-$5.00": the sign stands before the currency's. */
export const withPrefix = (prefix: string, text: string) =>
  text.startsWith('-') && prefix.endsWith('$') ? `${prefix.slice(0, -1)}-$${text.slice(1)}` : prefix + text;
