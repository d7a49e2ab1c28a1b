import { BigNumber, decimal, decimalOrZero } from '@/utils/decimal';

/** The available balance, and the fee that is charged in addition to the amount. */
export type BalanceAndFee = { available?: string; fee: number };

const withdrawable = ({ available, fee }: BalanceAndFee) => decimalOrZero(available).minus(fee);

export const exceedsFunds = (amount: string, funds: BalanceAndFee): boolean =>
  decimal(amount).gt(withdrawable(funds));

export const canWithdraw = (amount: string, funds: BalanceAndFee): boolean =>
  decimal(amount).gt(0) && !exceedsFunds(amount, funds);

/** Subtracts the fee from the balance, and returns a fraction of the rest, rounded down to cents. */
export const partOfFunds = (part: number, funds: BalanceAndFee): string =>
  BigNumber.max(withdrawable(funds), 0).times(part).dp(2).toFixed();
