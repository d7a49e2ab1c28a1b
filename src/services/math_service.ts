import { type BigNumber, decimal } from '@/utils/decimal';

type Operand = BigNumber.Value;

const MOST_DECIMALS = 20;

/** Amounts and prices: exact, cut (never rounded up) to the decimals asked for, and plain texts. */
export const MathService = {
  add: (a: Operand, b: Operand, decimals = MOST_DECIMALS) =>
    decimal(a).plus(decimal(b)).dp(decimals).toFixed(),
  subtract: (a: Operand, b: Operand, decimals = MOST_DECIMALS) =>
    decimal(a).minus(decimal(b)).dp(decimals).toFixed(),
  multiply: (a: Operand, b: Operand, decimals = MOST_DECIMALS) =>
    decimal(a).times(decimal(b)).dp(decimals).toFixed(),
  divide: (a: Operand, b: Operand, decimals = MOST_DECIMALS) =>
    decimal(a).div(decimal(b)).dp(decimals).toFixed(),

  decimalPlaces: (value: Operand, decimals = MOST_DECIMALS) => decimal(value).dp(decimals).toNumber(),

  /** For display; no decimals and 0 decimals both mean all of them, `fixed` pads with zeros. */
  toFormat(value: Operand, decimals?: number, fixed?: number) {
    const cut = decimal(value).dp(decimals || MOST_DECIMALS);
    return fixed === undefined ? cut.toFormat() : cut.toFormat(fixed);
  },
};
