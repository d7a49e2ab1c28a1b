import type { Level2Row } from '../level2_row';
import { calculateLvl2Buys, calculateLvl2Sells, transformLvl2 } from './book';

const row = (Price: number, Side: number) => ({ Price, Side }) as Level2Row;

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
  const book = [row(101, 1), row(99, 0), row(100, 1), row(99.5, 0), row(98, 2)];
  expect(calculateLvl2Sells(book).map(({ Price }) => Price)).toEqual([100, 101]);
  expect(calculateLvl2Buys(book).map(({ Price }) => Price)).toEqual([99.5, 99]);
  expect(calculateLvl2Sells(undefined)).toEqual([]);
});
