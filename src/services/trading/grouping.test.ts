/*
 * Checks how grouping steps are derived from a price and how one side of an order book is merged
 * into those steps. The step tests compare complete lists, while the book tests pass price and
 * quantity pairs through a small helper and compare the merged pairs. The last test calculates the
 * groups a second time in decimal arithmetic.
 */
import { BigNumber } from '@/utils/decimal';
import type { Level2Row } from '../level2_row';
import { getAllGroupingSettings, getDigits, getGroupingSettings, OrderGroupingPipe } from './grouping';
import { OrderSide } from './order_vocabulary';

const { Buy, Sell } = OrderSide;

test.each([
  [0.0012, 2],
  [0.5, 0],
  [2.5, 0],
  [5, -1],
  [100, -1],
  [0.0000008, 0],
  [undefined, 0],
])('counts the zeros between the decimal point and the first other digit of %p: %p', (value, digits) => {
  expect(getDigits(value)).toBe(digits);
});

// The smallest step depends on the price range, and a price on a boundary belongs to the higher
// range, so 1000 starts at 0.5. Below 1, the zeros count: 0.0012 has two, which gives 0.000005,
// then 0.00001 and 0.000025.
test.each([
  [1000, [0, 0.5, 1, 2.5]],
  [500, [0, 0.05, 0.1, 0.25]],
  [50, [0, 0.005, 0.01, 0.025]],
  [3, [0, 0.0005, 0.001, 0.0025]],
  [0.35, [0, 0.0005, 0.001, 0.0025]],
  [0.05, [0, 0.00005, 0.0001, 0.00025]],
  [0.0012, [0, 0.000005, 0.00001, 0.000025]],
  [0.0008, [0, 0.0000005, 0.000001, 0.0000025]],
  [0.00005, [0, 0.00000005, 0, 0]],
  [0.0000008, [0, 0.0005]],
])('offers these grouping steps for an order book with the price %p: %p', (price, steps) => {
  expect(getGroupingSettings(price)).toEqual({ steps, value: 0 });
});

test('returns all grouping steps that are smaller than the price', () => {
  const ladder = (price: number) => getAllGroupingSettings(price)?.steps;
  // The list ends at 5000 because the loop makes twelve passes, not because of the price.
  expect(ladder(30_000)).toEqual([0, 0.5, 1, 2.5, 5, 10, 25, 50, 100, 250, 500, 1000, 2500, 5000]);
  // After 1, the factor 2.5 gives 2.5, which is skipped at a price of 2.2. The next pass doubles 1
  // again and adds 2.
  expect(ladder(2.2)?.slice(-3)).toEqual([0.5, 1, 2]);
  expect(ladder(0)).toBeUndefined();
});

type Pairs = [price: number, quantity: number][];
const group = (levels: Pairs, step: number, side: OrderSide): Pairs =>
  OrderGroupingPipe.transform(
    levels.map(([Price, Quantity]) => ({ Price, Quantity }) as Level2Row),
    step,
    side,
  ).map(({ Price, Quantity }) => [Price, Quantity]);

// Levels must be listed best first, because each one is compared only with the latest group. With
// step 0.5, the best bid 100.4 is 200.8 steps, less 0.5 and rounded down 200, so its group is 100
// and 100.2 joins it.
test.each<[string, OrderSide, number, Pairs, Pairs]>([
  [
    'rounds asks up',
    Sell,
    0.5,
    [
      [100.2, 1],
      [100.4, 2],
      [100.6, 3],
    ],
    [
      [100.5, 3],
      [101, 3],
    ],
  ],
  ['keeps an ask that is on a step', Sell, 0.5, [[100.5, 1]], [[100.5, 1]]],
  [
    'rounds bids down',
    Buy,
    0.5,
    [
      [100.4, 1],
      [100.2, 2],
      [99.9, 3],
      [99.4, 4],
    ],
    [
      [100, 3],
      [99.5, 3],
      [99, 4],
    ],
  ],
  ['shows the best bid one step lower if it is on a step', Buy, 0.5, [[100, 1]], [[99.5, 1]]],
  ['shows the best bid one step lower if it is just above a step', Buy, 0.5, [[100.2, 1]], [[99.5, 1]]],
  [
    'leaves out bids below the first step',
    Buy,
    5,
    [
      [11, 1],
      [4, 2],
      [3, 3],
    ],
    [[5, 1]],
  ],
  [
    'groups nothing without a step',
    Sell,
    0,
    [
      [100.2, 1],
      [100.4, 2],
    ],
    [
      [100.2, 1],
      [100.4, 2],
    ],
  ],
  ['returns no levels for a side without an order book', OrderSide.Short, 0.5, [[100, 1]], []],
])('groups an order book: %s', (_, side, step, levels, expected) => {
  expect(group(levels, step, side)).toEqual(expected);
});

test('groups an order book without rounding errors', () => {
  // Prices rise by 0.07, so the asks are best first and some share a step of 0.1.
  const levels = Array.from({ length: 400 }, (_, i): [number, number] => [
    (4_512_350 + i * 7) / 100,
    ((i * 7919) % 100_003) / 1e8,
  ]);
  // The map keeps insertion order, so its groups can be compared with the rows by position.
  const expected = new Map<string, BigNumber>();
  for (const [price, quantity] of levels) {
    const key = new BigNumber(price).div(0.1).dp(0, BigNumber.ROUND_CEIL).times(0.1).toFixed();
    expected.set(key, new BigNumber(quantity).plus(expected.get(key) ?? 0));
  }
  // Exact strings reveal even a tiny binary rounding error in a price or a summed quantity.
  const rows = group(levels, 0.1, Sell).map((pair) => pair.map((value) => new BigNumber(value).toFixed()));
  expect(rows).toEqual([...expected].map(([price, quantity]) => [price, quantity.toFixed()]));
});
