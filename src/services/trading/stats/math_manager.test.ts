/*
 * Checks the decimals that `MathManager` derives from increments and values, and the downward
 * rounding that is built on them.
 */
import { MathManager } from './math_manager';

test('returns the number of decimals of an increment that is a power of ten', () => {
  const increments = [0.00000001, 0.0000001, 0.000001, 0.00001, 0.0001, 0.001, 0.01, 0.1];
  expect(increments.map(MathManager.formattingIncrement)).toEqual([8, 7, 6, 5, 4, 3, 2, 1]);
  expect([1, 0.5, 0.005, 5e-9, undefined].map(MathManager.formattingIncrement)).toEqual([0, 0, 0, 0, 0]);
});

test('returns more decimals for smaller values', () => {
  const rows = [0.0000001, 0.000001, 0.05, 0.5, 5, 55.5555, 555.555, 5555.55, 10000.5];
  // A bound itself belongs to the next entry: 0.000001 isn't below 0.000001, so it gets 7 decimals
  // rather than 8.
  expect(rows.map(MathManager.getDecimal)).toEqual([8, 7, 6, 5, 4, 3, 2, 1, 0]);
  expect(MathManager.processArrayDecimalsByKey([{ price: 55.55559, id: 1 }], 'price')).toEqual([
    { price: 55.555, id: 1 },
  ]);
  expect(MathManager.roundNumber(-1.231, 2)).toBe(-1.24);
});
