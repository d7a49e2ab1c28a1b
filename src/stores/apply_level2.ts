import type { Level2Row } from '@/services/level2_row';

const ADDED = 0;
const CHANGED = 1;
const REMOVED = 2;

/**
 * Returns a copy of the order book to which the updates have been applied. Price levels are identified by their price.
 */
export function applyLevel2(book: readonly Level2Row[], updates: readonly Level2Row[]): Level2Row[] {
  const rows = [...book];
  for (const update of updates) {
    if (update.ActionType === ADDED) {
      rows.push(update);
      continue;
    }
    if (update.ActionType !== CHANGED && update.ActionType !== REMOVED) continue;
    const at = rows.findIndex((row) => row.Price === update.Price);
    if (at < 0) continue;
    if (update.ActionType === CHANGED) rows[at] = update;
    else rows.splice(at, 1);
  }
  return rows;
}
