/*
 * Checks the conversion of a mixed list of price levels into sells and buys with running totals,
 * bar widths and a spread. The first test compares a whole table, and the others look at prices,
 * spreads and the case without quantities.
 */
import type { Level2Row } from '../level2_row';
import { calculateOrderBookTable } from './order_book_table';

const row = (Side: number, Price: number, Quantity: number) => ({ Side, Price, Quantity }) as Level2Row;
/**
 * The ask 102 comes before 101, so the expected tables also prove that sells are sorted best
 * first.
 */
const book = [row(1, 102, 2), row(0, 100, 4), row(1, 101, 1.23456), row(0, 99, 2)];

// The total 1.23456 is cut to 1.23 before 2 is added, which gives 3.23. Sells are divided by 3.23,
// their own largest total, but buys by the larger of both sides, here 6.
test('calculates running totals for the rows of an order book, and each total as a fraction of the largest one', () => {
  expect(calculateOrderBookTable(book, undefined, undefined, 2)).toEqual({
    sells: [
      { price: 101, quantity: 1.23456, total: '1.23456', percentTotal: '0.38221671826625386996' },
      { price: 102, quantity: 2, total: '3.23', percentTotal: '1' },
    ],
    buys: [
      { price: 100, quantity: 4, total: '4', percentTotal: '0.66666666666666666666' },
      { price: 99, quantity: 2, total: '6', percentTotal: '1' },
    ],
    spread: '1',
  });
});

// With step 5, both asks round up to 105. The best bid 100 is exactly 20 steps and moves down to
// 95, where 99 joins it, so the spread is 10.00.
test.each([
  ['limits both sides to the requested number of rows', book, 0, 1, [101], [100], '1.00'],
  ['returns no rows if 0 rows are requested', book, 0, 0, [], [], '0'],
  ['calculates the spread from the grouped prices', book, 5, 9, [105], [95], '10.00'],
  ['returns no spread if one side is empty', book.slice(1, 2), 0, 9, [], [100], '0'],
  ['returns no rows without an order book', undefined, 0, 9, [], [], '0'],
  [
    'formats a large spread with commas, rounded down',
    [row(1, 2345.678, 1), row(0, 1, 1)],
    0,
    9,
    [2345.678],
    [1],
    '2,344.67',
  ],
])('converts an order book to a table: %s', (_, levels, step, depth, sells, buys, spread) => {
  const table = calculateOrderBookTable(levels, step, depth, 8, 2);
  const prices = [table.sells, table.buys].map((rows) => rows.map(({ price }) => price));
  expect([...prices, table.spread]).toEqual([sells, buys, spread]);
});

// Without the check for a largest total of 0, dividing 0 by 0 would give "NaN".
test('returns bars without a width if all quantities of an order book are 0', () => {
  expect(calculateOrderBookTable([row(1, 100, 0)]).sells[0]?.percentTotal).toBe('0');
});
