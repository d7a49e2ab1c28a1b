import type { Level2Row } from '../../level2_row';
import { addDecimals } from '../decimal_units';

export const calculateAllLvl2 = (levels?: readonly Level2Row[] | null) => levels ?? [];

/** Applies updates to the price levels of an order book. An update with the quantity 0 removes its price level. */
export function calculateLvl2(levels: readonly Level2Row[], updates: readonly Level2Row[]): Level2Row[] {
  const rows = [...levels];
  for (const update of updates) {
    const { Price, ActionDateTime } = update;
    const at = rows.findIndex((row) => row.Price === Price || row.ActionDateTime === ActionDateTime);
    if (at >= 0) rows.splice(at, 1);
    if (update.Quantity !== 0) rows.push(update);
  }
  return rows;
}

export const calculateVolume = (levels: readonly Pick<Level2Row, 'Quantity'>[]) =>
  levels.reduce((sum, level) => addDecimals(sum, level.Quantity), 0);

export { calculateVolume as calculateBuyVolume, calculateVolume as calculateSellVolume };
export const calculateTotalVolume = addDecimals;

/** Returns `b - a`, or 0 if the result would be negative. */
export const calculateTradeDiff = (a: number, b: number) => Math.max(addDecimals(b, -a), 0);
