import { BigNumber, decimal } from '@/utils/decimal';

/** Rounds a number towards minus infinity. */
export const truncateDecimals = (value: number | string, decimals: number) =>
  decimal(value).dp(decimals, BigNumber.ROUND_FLOOR).toNumber();
