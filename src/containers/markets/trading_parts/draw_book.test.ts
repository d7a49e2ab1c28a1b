import type { BookRowValues } from '@/components/list_items/book_item/book_row';
import type { Level2Row } from '@/services/level2_row';
import { OrderSide } from '@/services/trading/order_vocabulary';
import { Level2Book } from '@/stores/level2_book';
import { updateBookRows } from './draw_book';

test('keeps showing the price levels of the last order book while offline', () => {
  const price = { set: jest.fn() };
  const row = { price, quantity: { set: jest.fn() }, width: { set: jest.fn() } } as unknown as BookRowValues;
  const book = new Level2Book();
  const instrument = { quantityDecimals: 4, priceDecimals: 2 };
  book.setLvl2Data([{ Side: OrderSide.Buy, Price: 1234.5, Quantity: 2 } as Level2Row]);
  book.pause();
  updateBookRows({ sells: [], buys: [row] }, { book, count: 1, barWidth: 100, instrument });
  expect(price.set).toHaveBeenLastCalledWith('1,234.50');
  // The order book contains no sell orders, so a row for them must be empty.
  updateBookRows({ sells: [row], buys: [] }, { book, count: 1, barWidth: 100, instrument });
  expect(price.set).toHaveBeenLastCalledWith('');
});

test('updates only the order book values that have changed', () => {
  const row = { price: { set: jest.fn() }, quantity: { set: jest.fn() }, width: { set: jest.fn() } };
  const rows = { sells: [], buys: [row as unknown as BookRowValues] };
  const book = new Level2Book();
  const instrument = { quantityDecimals: 4, priceDecimals: 2 };
  const draw = (Quantity: number) => {
    book.setLvl2Data([{ Side: OrderSide.Buy, Price: 1234.5, Quantity } as Level2Row]);
    updateBookRows(rows, { book, count: 1, barWidth: 100, instrument });
  };
  draw(2);
  draw(3);
  expect(row.quantity.set.mock.calls).toEqual([['2'], ['3']]);
  expect(row.price.set).toHaveBeenCalledTimes(1);
  expect(row.width.set).toHaveBeenCalledTimes(1);
});
