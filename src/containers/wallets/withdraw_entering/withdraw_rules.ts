import { BigNumber, decimal, decimalOrZero } from '@/utils/decimal';

/** What there is, and what the bank's work costs on top of an amount. */
export type Funds = { available?: string; fee: number };

const withdrawable = ({ available, fee }: Funds) => decimalOrZero(available).minus(fee);

export const exceedsFunds = (amount: string, funds: Funds): boolean =>
  decimal(amount).gt(withdrawable(funds));

export const canWithdraw = (amount: string, funds: Funds): boolean =>
  decimal(amount).gt(0) && !exceedsFunds(amount, funds);

/** A part of what is left once the fee is paid, in whole cents. */
export const partOfFunds = (part: number, funds: Funds): string =>
  BigNumber.max(withdrawable(funds), 0).times(part).dp(2).toFixed();
