/*
 * Times how fast 50 changed rows are merged into an order book of 800 levels and grouped into a
 * table, and prints the median of 201 updates. Each update starts from the book that the previous
 * one left.
 */
import type { Level2Row } from '@/services/level2_row';
import { calculateOrderBookTable } from '@/services/trading/order_book_table';
import { applyLevel2 } from '@/stores/apply_level2';
import { median } from './median';

const LEVELS = 400;
/**
 * Even indexes lie below the middle price, odd ones above: 0, 1, 2, 3 give -1, 1, -2, 2.
 */
const getOffset = (index: number) => (index % 2 ? 1 : -1) * Math.ceil((index + 1) / 2);
const createLevel = (index: number, ActionType: number, quantity: number) =>
  ({
    ActionType,
    Price: Math.round(4_512_350 + getOffset(index) * 7) / 100,
    Quantity: Math.round(quantity * 1e8) / 1e8,
    Side: index % 2,
  }) as Level2Row;

/**
 * The fixed seed yields the same quantities and the same choice of levels in each run.
 */
let seed = 1;
const random = () => {
  seed = (seed * 16_807) % 2_147_483_647;
  return seed / 2_147_483_647;
};

let book = Array.from({ length: 2 * LEVELS }, (_, index) => createLevel(index, 0, random() * 3));
/**
 * The indexes stay between 0 and 799, so the updates hit prices that the first book contains.
 */
const updates = Array.from({ length: 201 }, () =>
  Array.from({ length: 50 }, () => createLevel(Math.floor(random() * 2 * LEVELS), 1, random() * 3)),
);

const time = (run: (update: Level2Row[]) => void) =>
  median(
    updates.map((update) => {
      const start = performance.now();
      run(update);
      return performance.now() - start;
    }),
  );

const merging = time((update) => {
  book = applyLevel2(book, update);
  calculateOrderBookTable(book, 0.5, 40, 8, 2);
});
console.log(`merging 50 rows into 2 × 400 levels and grouping them: ${merging.toFixed(2)} ms (limit 1 ms)`);
