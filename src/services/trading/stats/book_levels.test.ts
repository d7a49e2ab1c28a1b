/*
 * Checks how order book quantities are added up, and how updates remove, replace or add price
 * levels.
 */
import type { Level2Row } from '../../level2_row';
import { calculateLvl2, calculateSellVolume } from './book_levels';

/**
 * The time defaults to the price so that rows with different prices don't match by time, which
 * `calculateLvl2` would treat as the same level.
 */
const row = (Price: number, Quantity: number, ActionDateTime = Price) =>
  ({ Price, Quantity, ActionDateTime }) as Level2Row;

test('adds up the quantities of price levels without rounding errors', () => {
  // In JavaScript, 0.7 + 0.1 is 0.7999999999999999.
  expect(calculateSellVolume([row(100, 0.7), row(101, 0.1)])).toBe(0.8);
});

// Rows are compared in order: a replaced level moves to the end, so 11 comes before 10.
test.each([
  ['removes a price level if its quantity is 0', [row(10, 0)], [[11, 1]]],
  [
    'replaces the quantity of a price level',
    [row(10, 5)],
    [
      [11, 1],
      [10, 5],
    ],
  ],
  [
    'keeps only the last of several updates with the same time',
    [row(12, 1, 7), row(13, 1, 7)],
    [
      [10, 1],
      [11, 1],
      [13, 1],
    ],
  ],
])('updates an order book: %s', (_, updates, expected) => {
  const rows = calculateLvl2([row(10, 1), row(11, 1)], updates);
  expect(rows.map(({ Price, Quantity }) => [Price, Quantity])).toEqual(expected);
});
