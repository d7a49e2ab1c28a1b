import type { Level2Row } from '../../level2_row';
import { calculateVolume } from './book_levels';

/** Price levels that an order is filled from, best price first. */
type Levels = readonly Pick<Level2Row, 'Price' | 'Quantity'>[];

/**
 * Returns the average price per unit of an order that is filled at several prices. Only for display, because it is
 * imprecise. To calculate an order, use `getAveragePrice` of `book_amounts.ts`.
 */
function priceOf(notional: number, filled: number): number {
  const counted = Math.fround(filled);
  return notional && counted ? notional / counted : 0;
}

/**
 * Returns the average price per unit at which the order book fills an order of this quantity. Returns infinity if the
 * price levels have too few offers for the quantity, and 0 for a quantity of 0.
 */
export function getMarketPriceForPrimaryProduct(quantity: number, levels: Levels): number {
  if (quantity > calculateVolume(levels)) return Number.POSITIVE_INFINITY;
  let notional = 0;
  let filled = 0;
  for (const level of levels) {
    const excess = Math.max(filled + level.Quantity - quantity, 0);
    const part = level.Quantity - excess;
    notional += level.Price * part;
    filled += part;
    if (excess) break;
  }
  return priceOf(notional, filled);
}

/**
 * Returns the average price per unit at which the order book fills an order for this amount of money. Returns infinity
 * if the price levels have too few offers for the amount, and 0 for an amount of 0.
 */
export function getMarketPriceForSecondaryProduct(amount: number, levels: Levels): number {
  if (amount > levels.reduce((sum, level) => sum + level.Price * level.Quantity, 0))
    return Number.POSITIVE_INFINITY;
  let notional = 0;
  let filled = 0;
  for (const level of levels) {
    const value = level.Price * level.Quantity;
    if (!value) continue;
    const excess = notional + value - amount;
    const part = level.Quantity - (Math.max(excess, 0) * level.Quantity) / value;
    notional += level.Price * part;
    filled += part;
    if (excess >= 0) break;
  }
  return priceOf(notional, filled);
}
