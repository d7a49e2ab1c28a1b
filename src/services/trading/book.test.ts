import type { Level2Row } from '../level2_row';
import { StatsService } from './stats/stats_service';

const { transformLvl2, calculateLvl2, calculateLvl2Sells, calculateLvl2Buys, calculateSellVolume } =
  StatsService;

const row = (Price: number, Quantity: number, Side = 1, ActionDateTime = Price) =>
  ({ Price, Quantity, Side, ActionDateTime }) as Level2Row;

test('converts price levels whose prices and quantities are numbers or strings', () => {
  const [level, ...others] = transformLvl2([[5, 0, 3, 0, 0, 0, '100.5', 1, '0.25', 1], null]);
  expect(others).toEqual([]);
  expect(level).toEqual({
    MDUpdateID: 5,
    AccountId: 0,
    ActionDateTime: 3,
    ActionType: 0,
    LastTradePrice: 0,
    OrderId: 0,
    Price: 100.5,
    ProductPairCode: 1,
    Quantity: 0.25,
    Side: 1,
  });
});

test('sorts both sides of an order book with the best price first', () => {
  const book = [row(101, 0.7), row(99, 1, 0), row(100, 0.1), row(99.5, 2, 0), row(98, 9, 2)];
  expect(calculateLvl2Sells(book).map(({ Price }) => Price)).toEqual([100, 101]);
  expect(calculateLvl2Buys(book).map(({ Price }) => Price)).toEqual([99.5, 99]);
  expect(calculateSellVolume(calculateLvl2Sells(book))).toBe(0.8); // in JavaScript, 0.7 + 0.1 is 0.7999999999999999
  expect(calculateLvl2Sells(undefined)).toEqual([]);
});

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
    [row(12, 1, 1, 7), row(13, 1, 1, 7)],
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
