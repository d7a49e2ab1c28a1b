import type { Level2Row } from '../level2_row';
import { addDecimals, priceOnStep } from './decimal_units';
import { OrderSide } from './order_vocabulary';

/** Price steps by which a book can be grouped, and the one chosen at first; 0 doesn't group. */
export type GroupingSettings = { steps: number[]; value: number };

/** The zeros between a number's point and its first other digit; -1 without decimals. */
export const getDigits = (value?: number) =>
  value === undefined ? 0 : String(value).slice(2).search(/[^0]/);

function baseStep(price: number): number {
  if (price < 1) return Number(`0.${'0'.repeat(getDigits(price) + 3)}5`);
  if (price < 5) return 0.0005;
  if (price < 100) return 0.005;
  return price < 1000 ? 0.05 : 0.5;
}

/** All steps for a market at this price: 0, then a series of 1, 2.5 and 5 up to the price. */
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

/** The steps that a book offers. */
export function getGroupingSettings(price?: number): GroupingSettings | undefined {
  const all = getAllGroupingSettings(price);
  return all && { ...all, steps: all.steps.slice(0, 4) };
}

/** The best bid that lies on a step, or little above one, is shown a step lower. */
const firstBid = (steps: number) => Math.floor(steps - 0.5);

export const OrderGroupingPipe = {
  /** One side of a book, best first, in steps: asks go up to the next one, bids down. */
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
      if (!isAsk && Price <= 0) break; // bids below the first step have no price to stand at
      rows.push({ ...level, Price });
    }
    return rows;
  },
};
