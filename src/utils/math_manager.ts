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

// the smaller a value, the more decimals it is worth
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

/** How many decimals a price or a quantity is shown with. For display only: its numbers are floats. */
export const MathManager = {
  /** By the instrument's price or quantity increment; 0 for any that is no power of ten. */
  formattingIncrement: (increment?: number | null): number => DECIMALS_OF_INCREMENT.get(increment) ?? 0,

  /** By the value's own size. */
  getDecimal: (value: number): number => DECIMALS_BELOW.find(([bound]) => value < bound)?.[1] ?? 0,

  /** Towards minus infinity. */
  roundNumber: (value: number, decimals: number): number =>
    Math.floor(value * 10 ** decimals) / 10 ** decimals,

  /** Copies with one field cut to the decimals that its size is worth. */
  processArrayDecimalsByKey: <Key extends string, Row extends Record<Key, number>>(
    rows: readonly Row[],
    key: Key,
  ): Row[] =>
    rows.map((row) => ({
      ...row,
      [key]: MathManager.roundNumber(row[key], MathManager.getDecimal(row[key])),
    })),
};
