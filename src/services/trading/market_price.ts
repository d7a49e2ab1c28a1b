import type { Level2Row } from '../level2_row';
import { calculateVolume } from './book';

/** The levels that an order takes, best first. */
type Levels = readonly Pick<Level2Row, 'Price' | 'Quantity'>[];

/** What was filled counts in single precision. Orders go by the exact `averagePrice` of `book_amounts.ts`. */
function priceOf(notional: number, filled: number): number {
  const counted = Math.fround(filled);
  return notional && counted ? notional / counted : 0;
}

/** The average price of a quantity: infinite when the levels hold less, 0 for none. */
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

/** The average price of what an amount of money gets: infinite when the levels are worth less, 0 for none. */
export function getMarketPriceForSecondaryProduct(amount: number, levels: Levels): number {
  if (amount > levels.reduce((sum, level) => sum + level.Price * level.Quantity, 0))
    return Number.POSITIVE_INFINITY;
  let notional = 0;
  let filled = 0;
  for (const level of levels) {
    const worth = level.Price * level.Quantity;
    if (!worth) continue;
    const excess = notional + worth - amount;
    const part = level.Quantity - (Math.max(excess, 0) * level.Quantity) / worth;
    notional += level.Price * part;
    filled += part;
    if (excess >= 0) break;
  }
  return priceOf(notional, filled);
}
