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

// smaller values are shown with more decimals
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

/** Decimals of displayed prices and quantities. Don't calculate money with it, because it uses floats. */
export const MathManager = {
  /** Returns the decimals of an instrument's increment, or 0 if it isn't a power of ten. */
  formattingIncrement: (increment?: number | null): number => DECIMALS_OF_INCREMENT.get(increment) ?? 0,

  /** Returns the decimals for a value of this size. */
  getDecimal: (value: number): number => DECIMALS_BELOW.find(([bound]) => value < bound)?.[1] ?? 0,

  /** Rounds towards minus infinity. */
  roundNumber: (value: number, decimals: number): number =>
    Math.floor(value * 10 ** decimals) / 10 ** decimals,

  /** Returns copies of the rows, with one field rounded down to the decimals of `getDecimal`. */
  processArrayDecimalsByKey: <Key extends string, Row extends Record<Key, number>>(
    rows: readonly Row[],
    key: Key,
  ): Row[] =>
    rows.map((row) => ({
      ...row,
      [key]: MathManager.roundNumber(row[key], MathManager.getDecimal(row[key])),
    })),
};
