import type { Level2Row } from '../level2_row';
import { calculateOrderBookTable } from './order_book_table';

const row = (Side: number, Price: number, Quantity: number) => ({ Side, Price, Quantity }) as Level2Row;
const book = [row(1, 102, 2), row(0, 100, 4), row(1, 101, 1.23456), row(0, 99, 2)];

test('rows tell what stands above them, measured against the largest total', () => {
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

test.each([
  ['a depth cuts both sides', book, 0, 1, [101], [100], '1.00'],
  ['a depth of 0 leaves nothing', book, 0, 0, [], [], '0'],
  ['the spread is that of the groups', book, 5, 9, [105], [95], '10.00'],
  ['one side alone has no spread', book.slice(1, 2), 0, 9, [], [100], '0'],
  ['no book', undefined, 0, 9, [], [], '0'],
  [
    'a wide spread is grouped and cut',
    [row(1, 2345.678, 1), row(0, 1, 1)],
    0,
    9,
    [2345.678],
    [1],
    '2,344.67',
  ],
])('%s', (_, levels, step, depth, sells, buys, spread) => {
  const table = calculateOrderBookTable(levels, step, depth, 8, 2);
  const prices = [table.sells, table.buys].map((rows) => rows.map(({ price }) => price));
  expect([...prices, table.spread]).toEqual([sells, buys, spread]);
});

test('a book that holds nothing has bars without width', () => {
  expect(calculateOrderBookTable([row(1, 100, 0)]).sells[0]?.percentTotal).toBe('0');
});
