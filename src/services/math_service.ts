import { type BigNumber, decimal } from '@/utils/decimal';

type Operand = BigNumber.Value;

const MAX_DECIMALS = 20;

/** Exact arithmetic for amounts and prices. Results are rounded towards zero and written without exponents. */
export const MathService = {
  add: (a: Operand, b: Operand, decimals = MAX_DECIMALS) =>
    decimal(a).plus(decimal(b)).dp(decimals).toFixed(),
  subtract: (a: Operand, b: Operand, decimals = MAX_DECIMALS) =>
    decimal(a).minus(decimal(b)).dp(decimals).toFixed(),
  multiply: (a: Operand, b: Operand, decimals = MAX_DECIMALS) =>
    decimal(a).times(decimal(b)).dp(decimals).toFixed(),
  divide: (a: Operand, b: Operand, decimals = MAX_DECIMALS) =>
    decimal(a).div(decimal(b)).dp(decimals).toFixed(),

  decimalPlaces: (value: Operand, decimals = MAX_DECIMALS) => decimal(value).dp(decimals).toNumber(),

  /**
   * Formats a number for display. `decimals` is the maximum number of decimals. If `decimals` is 0 or missing, all
   * decimals are shown. `fixed` is the exact number of decimals, with trailing zeros if necessary.
   */
  toFormat(value: Operand, decimals?: number, fixed?: number) {
    const rounded = decimal(value).dp(decimals || MAX_DECIMALS);
    return fixed === undefined ? rounded.toFormat() : rounded.toFormat(fixed);
  },
};
