import { type AnyText, i18n, phrase } from '@/translations';
import { amountText } from '@/utils/amount_text';
import { type BigNumber, decimal, decimalOrZero } from '@/utils/decimal';

/** Limits for an amount that the user enters. */
export type AmountLimits = {
  /** Number of decimals that the product allows. */
  decimals: number;
  /** Available balance. Undefined until it is known. */
  available?: BigNumber.Value;
  minimum?: BigNumber.Value;
};

/** Returns a part of the available balance. For example, the part 0.25 is a quarter of the balance. */
export const getPartOfBalance = (part: number, { available, decimals }: AmountLimits): string =>
  decimalOrZero(available).times(part).dp(decimals).toFixed();

/** Returns true if the balance is zero, less than the minimum or less than the entered amount. */
export function isShortOfFunds(text: string, { available, minimum }: AmountLimits): boolean {
  if (available === undefined) return false;
  const funds = decimalOrZero(available);
  return funds.isZero() || funds.lt(decimalOrZero(minimum)) || funds.lt(decimalOrZero(text));
}

/**
 * Returns an error message, or an empty string if the amount is valid. If no amount has been entered, the only possible
 * error is that the balance is less than the minimum.
 */
export function getAmountProblem(text: string, limits: AmountLimits): AnyText | '' {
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
  limits.available !== undefined && decimal(text).gt(0) && !getAmountProblem(text, limits);
