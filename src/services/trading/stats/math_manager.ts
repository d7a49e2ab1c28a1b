const DECIMALS_OF_INCREMENT = new Map<unknown, number>([
  [1e-8, 8],
  [1e-7, 7],
  [0.000001, 6],
  [0.00001, 5],
  [0.0001, 4],
  [0.001, 3],
  [0.01, 2],
  [0.1, 1],
]);

// Decimals that the app shows for a price or quantity. The first entry whose bound is above the value applies.
const DECIMALS_BELOW: [bound: number, decimals: number][] = [
  [0.000001, 8],
  [0.00001, 7],
  [0.1, 6],
  [1, 5],
  [10, 4],
  [100, 3],
  [1000, 2],
  [10000, 1],
];

/**
 * Calculates how many decimals the app shows for prices and quantities. Don't use it to calculate money, because it
 * works with floating-point numbers.
 */
export const MathManager = {
  /** Returns the number of decimals of an instrument's increment, or 0 if the increment isn't a power of ten. */
  formattingIncrement: (increment?: number | null): number => DECIMALS_OF_INCREMENT.get(increment) ?? 0,

  /** Returns the number of decimals with which the app shows a value. The smaller the value, the more decimals. */
  getDecimal: (value: number): number => DECIMALS_BELOW.find(([bound]) => value < bound)?.[1] ?? 0,

  /** Rounds down, also for negative numbers: -1.5 becomes -2. */
  roundNumber: (value: number, decimals: number): number =>
    Math.floor(value * 10 ** decimals) / 10 ** decimals,

  /** Returns copies of the rows in which the given field is rounded down to as many decimals as the app shows. */
  processArrayDecimalsByKey: <Key extends string, Row extends Record<Key, number>>(
    rows: readonly Row[],
    key: Key,
  ): Row[] =>
    rows.map((row) => ({
      ...row,
      [key]: MathManager.roundNumber(row[key], MathManager.getDecimal(row[key])),
    })),
};
