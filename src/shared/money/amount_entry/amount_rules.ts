import { type AnyText, i18n, phrase } from '@/translations';
import { amountText } from '@/utils/amount_text';
import { type BigNumber, decimal, decimalOrZero } from '@/utils/decimal';

/** What an amount has to keep to. */
export type AmountLimits = {
  /** Of the product. */
  decimals: number;
  /** What there is of it; absent until it is known. */
  available?: BigNumber.Value;
  minimum?: BigNumber.Value;
};

/** A part of what there is: 0.25 of it, 0.5, 0.75 or 1. */
export const partOfAvailable = (part: number, { available, decimals }: AmountLimits): string =>
  decimalOrZero(available).times(part).dp(decimals).toFixed();

/** Whether more is needed, for the amount or for any at all. */
export function isShortOfFunds(text: string, { available, minimum }: AmountLimits): boolean {
  if (available === undefined) return false;
  const funds = decimalOrZero(available);
  return funds.isZero() || funds.lt(decimalOrZero(minimum)) || funds.lt(decimalOrZero(text));
}

/** What is wrong with an amount; before anything is typed, that there isn't enough for any. */
export function amountProblem(text: string, limits: AmountLimits): AnyText | '' {
  const amount = decimal(text);
  const minimum = decimalOrZero(limits.minimum);
  if (amount.isNaN() || /[^\d.]/.test(text)) return 'add_funds_staking:invalid_amount';
  if (amount.gt(0) && amount.lt(minimum)) {
    return phrase(`${i18n.t('add_funds_staking:minimum')}${amountText(minimum)}`);
  }
  if (isShortOfFunds('', limits)) return 'add_funds_staking:not_enough_funds';
  return isShortOfFunds(text, limits) ? 'add_funds_staking:not_enough_funds_extended' : '';
}

export const canConfirmAmount = (text: string, limits: AmountLimits): boolean =>
  limits.available !== undefined && decimal(text).gt(0) && !amountProblem(text, limits);
