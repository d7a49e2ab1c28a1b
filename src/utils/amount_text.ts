import { i18n } from '@/translations';
import { type BigNumber, decimalIfKnown } from './decimal';

/** Currency or crypto-asset of an amount, such as CAD or BTC. */
export type Unit = { symbol: string; decimalPlaces: number };

export const CAD: Unit = { symbol: 'CAD', decimalPlaces: 2 };
export const USD: Unit = { symbol: 'USD', decimalPlaces: 2 };

/** Returns true for the symbol of a currency whose amounts are shown with at least two decimals. */
export const isDollars = (symbol: string) => [CAD, USD].some((dollars) => dollars.symbol === symbol);

export type AmountLook = {
  /** Text before the amount, for example "+" or "$". Not shown if the amount is unknown. */
  prefix?: string;
  /** True to omit the symbol of the currency or asset. */
  isBare?: boolean;
  /** Text for an unknown amount. By default, a dash. */
  unknown?: string;
};

/**
 * Formats an amount with its symbol, for example "1,039.10 CAD" or "1,039.1 SOL". Returns a dash for an unknown amount.
 * Rounds down, so that the app never shows more money than the user has.
 */
export function amountText(
  amount: BigNumber.Value | null | undefined,
  unit?: Unit,
  { prefix = '', isBare, unknown = i18n.t('common:none') }: AmountLook = {},
): string {
  const value = decimalIfKnown(amount);
  if (!value.isFinite()) return unknown;
  const hasCents = !!unit && isDollars(unit.symbol);
  const rounded = unit ? value.dp(hasCents ? 2 : unit.decimalPlaces) : value;
  const digits = (rounded.isZero() ? rounded.abs() : rounded).toFormat(hasCents ? 2 : (rounded.dp() ?? 0));
  return withPrefix(prefix, unit && !isBare ? `${digits} ${unit.symbol}` : digits);
}

/** Adds a prefix to an amount. A minus sign comes before the prefix: "-$5.00". */
export const withPrefix = (prefix: string, text: string) =>
  text.startsWith('-') && prefix.endsWith('$') ? `${prefix.slice(0, -1)}-$${text.slice(1)}` : prefix + text;
