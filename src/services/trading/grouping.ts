import type { Level2Row } from '../level2_row';
import { addDecimals, priceOnStep } from './decimal_units';
import { OrderSide } from './order_vocabulary';

/**
 * Price steps by which an order book can be grouped, and the step that is selected at first. The step 0 turns grouping
 * off.
 */
export type GroupingSettings = { steps: number[]; value: number };

/**
 * Returns the number of zeros between the decimal point and the first digit that isn't 0. Returns -1 if the number has
 * no decimals.
 */
export const getDigits = (value?: number) =>
  value === undefined ? 0 : String(value).slice(2).search(/[^0]/);

function baseStep(price: number): number {
  if (price < 1) return Number(`0.${'0'.repeat(getDigits(price) + 3)}5`);
  if (price < 5) return 0.0005;
  if (price < 100) return 0.005;
  return price < 1000 ? 0.05 : 0.5;
}

/**
 * Returns all grouping steps that are smaller than the price, such as 0.5, 1, 2.5, 5 and 10. The first step is always
 * 0, which turns grouping off.
 */
export function getAllGroupingSettings(price?: number): GroupingSettings | undefined {
  if (!price) return undefined;
  let last = baseStep(price);
  const steps = [0, last];
  for (let pass = 2; pass < 14; pass++) {
    const next = last * (pass % 3 ? 2 : 2.5);
    const scale = 10 ** (getDigits(next) + 2);
    const step = Math.floor(next * scale + 0.5) / scale;
    if (step >= price) continue;
    steps.push(step);
    last = step;
  }
  return { steps, value: 0 };
}

/**
 * Returns the price steps by which users can group an order book: 0, which turns grouping off, and the three smallest
 * steps that suit the price. For example, the steps for a price of $50,000 are 0, $0.50, $1 and $2.50.
 */
export function getGroupingSettings(price?: number): GroupingSettings | undefined {
  const all = getAllGroupingSettings(price);
  return all && { ...all, steps: all.steps.slice(0, 4) };
}

/**
 * Rounds the best bid down by at least half a step, to the price of the first group of bids. Both prices are numbers of
 * steps. With steps of $10, a best bid of $105 is 10.5 steps and belongs to the group at 10 steps ($100). A best bid of
 * $104 is 10.4 steps and belongs to the group at 9 steps ($90).
 */
const firstBid = (steps: number) => Math.floor(steps - 0.5);

export const OrderGroupingPipe = {
  /**
   * Groups one side of an order book, best price first. Asks are rounded up to the next step, and bids are rounded
   * down.
   */
  transform(levels: Level2Row[] | null | undefined, step: number | undefined, side: OrderSide): Level2Row[] {
    if (!levels?.length || !step) return levels ?? [];
    if (side !== OrderSide.Sell && side !== OrderSide.Buy) return [];
    const isAsk = side === OrderSide.Sell;
    const rows: Level2Row[] = [];
    for (const level of levels) {
      const row = rows.at(-1);
      if (row && (isAsk ? level.Price <= row.Price : level.Price >= row.Price)) {
        row.Quantity = addDecimals(row.Quantity, level.Quantity);
        continue;
      }
      const toStep = isAsk ? Math.ceil : row ? Math.floor : firstBid;
      const Price = priceOnStep(level.Price, step, toStep);
      if (!isAsk && Price <= 0) break; // leave out bids whose price would be rounded down to 0
      rows.push({ ...level, Price });
    }
    return rows;
  },
};
