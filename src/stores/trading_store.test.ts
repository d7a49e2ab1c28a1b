import { autorun } from 'mobx';
import type { Level2Row } from '@/services/level2_row';
import { TradingStore } from './trading_store';

jest.useFakeTimers();

const row = (ActionType: number, Price: number, Quantity = 1) =>
  ({ ActionType, Price, Quantity }) as Level2Row;
const levels = (rows: Level2Row[]) => rows.map(({ Price, Quantity }) => [Price, Quantity]);

test.each([
  [
    'adds a level, even at an existing price',
    [row(0, 10, 5)],
    [
      [10, 1],
      [11, 1],
      [10, 5],
    ],
  ],
  [
    'replaces a level',
    [row(1, 10, 7)],
    [
      [10, 7],
      [11, 1],
    ],
  ],
  [
    'ignores a change of a missing level',
    [row(1, 12)],
    [
      [10, 1],
      [11, 1],
    ],
  ],
  ['removes a level', [row(2, 10), row(2, 12)], [[11, 1]]],
  [
    'ignores unknown actions',
    [row(3, 10)],
    [
      [10, 1],
      [11, 1],
    ],
  ],
])('updates the order book: %s', (_, updates, expected) => {
  const store = new TradingStore();
  store.setLvl2Data([row(0, 10), row(0, 11)]);
  store.updateLvl2Data(updates);
  store.update();
  expect(levels(store.lvl2Data)).toEqual(expected);
  store.setLvl2Data([]);
});

test('shows updates of the order book together after a delay, but a new book at once', () => {
  const store = new TradingStore();
  const seen: number[] = [];
  autorun(() => seen.push(store.lvl2Data.length));
  store.setLvl2Data([row(0, 10)]);
  store.updateLvl2Data([row(0, 11)]);
  store.updateLvl2Data([row(0, 12)]);
  jest.advanceTimersByTime(1499);
  expect(seen).toEqual([0, 1]);
  jest.advanceTimersByTime(1);
  expect(seen).toEqual([0, 1, 3]);

  store.setLvl2Data([]);
  jest.advanceTimersByTime(5000);
  expect(seen).toEqual([0, 1, 3, 0]);
  store.updateLvl2Data([row(0, 20)]);
  jest.advanceTimersByTime(1500);
  expect(levels(store.lvl2Data)).toEqual([[20, 1]]);
  store.setLvl2Data([]);
});
