import { BigNumber } from '@/utils/decimal';
import type { Level2Row } from '../level2_row';

/** The levels that an order takes, best first. */
type Levels = readonly Pick<Level2Row, 'Price' | 'Quantity'>[];

/** What a market order of this size costs or brings, exactly; nothing when the levels hold less. */
export function totalOfQuantity(quantity: BigNumber, levels: Levels): BigNumber | undefined {
  let open = quantity;
  let total = new BigNumber(0);
  for (const level of levels) {
    const part = BigNumber.min(open, level.Quantity);
    total = total.plus(part.times(level.Price));
    open = open.minus(part);
    if (open.isZero()) return total;
  }
  return undefined;
}

/** The size of the market order that takes this total, cut and so never dearer; nothing beyond the levels. */
export function quantityOfTotal(total: BigNumber, levels: Levels): BigNumber | undefined {
  let open = total;
  let quantity = new BigNumber(0);
  for (const level of levels) {
    const worth = new BigNumber(level.Price).times(level.Quantity);
    if (open.lte(worth)) return quantity.plus(worth.isZero() ? 0 : open.div(level.Price));
    open = open.minus(worth);
    quantity = quantity.plus(level.Quantity);
  }
  return undefined;
}
