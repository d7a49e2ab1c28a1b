/*
 * Checks how updates add, replace and remove price levels in the order book, and when observers
 * see the result. The table cases start from prices 10 and 11 and call `update` to apply the
 * changes without waiting, while the last test moves Jest's fake clock.
 */
import { autorun } from 'mobx';
import type { Level2Row } from '@/services/level2_row';
import { TradingStore } from './trading_store';

jest.useFakeTimers();

/**
 * The cases use action 0 to add, 1 to replace and 2 to remove a level; 3 stands for an unknown
 * action.
 */
const row = (ActionType: number, Price: number, Quantity = 1) =>
  ({ ActionType, Price, Quantity }) as Level2Row;
const levels = (rows: Level2Row[]) => rows.map(({ Price, Quantity }) => [Price, Quantity]);

test.each([
  [
    'adds a price level, even if its price already exists',
    [row(0, 10, 5)],
    [
      [10, 1],
      [11, 1],
      [10, 5],
    ],
  ],
  [
    'replaces a price level',
    [row(1, 10, 7)],
    [
      [10, 7],
      [11, 1],
    ],
  ],
  [
    'ignores a change to a missing price level',
    [row(1, 12)],
    [
      [10, 1],
      [11, 1],
    ],
  ],
  ['removes a price level', [row(2, 10), row(2, 12)], [[11, 1]]],
  [
    'ignores updates with an unknown action',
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

test('shows updates of an order book together after a delay, but shows a new order book at once', () => {
  const store = new TradingStore();
  const seen: number[] = [];
  // `autorun` runs once immediately, hence the leading 0 in `seen`.
  autorun(() => seen.push(store.lvl2Data.length));
  store.setLvl2Data([row(0, 10)]);
  store.updateLvl2Data([row(0, 11)]);
  store.updateLvl2Data([row(0, 12)]);
  jest.advanceTimersByTime(1499);
  expect(seen).toEqual([0, 1]);
  jest.advanceTimersByTime(1);
  // The length goes straight from 1 to 3, because both updates must arrive in one change.
  expect(seen).toEqual([0, 1, 3]);

  store.setLvl2Data([]);
  jest.advanceTimersByTime(5000);
  expect(seen).toEqual([0, 1, 3, 0]);
  store.updateLvl2Data([row(0, 20)]);
  jest.advanceTimersByTime(1500);
  expect(levels(store.lvl2Data)).toEqual([[20, 1]]);
  store.setLvl2Data([]);
});
