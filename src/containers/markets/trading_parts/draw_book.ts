import type { SharedValue } from 'react-native-reanimated';
import type { BookRowValues } from '@/components/list_items/book_item/book_row';
import type { InstrumentConfig } from '@/config/web_config';
import { withBarSpring } from '@/platform/bar_motion';
import { platformOS } from '@/platform/os';
import { MathService } from '@/services/math_service';
import { calculateOrderBookTable, type OrderBookRow } from '@/services/trading/order_book_table';
import type { Level2Book } from '@/stores/level2_book';

/** How often the books of the trading screens are drawn. */
export const TIMEOUT_ORDERBOOK = platformOS.isIOS ? 400 : 1000;

/** The rows that stand, by position: the best level of a side is the first. */
export type BookRows = { sells: BookRowValues[]; buys: BookRowValues[]; spread?: SharedValue<string> };

type Drawing = {
  book: Level2Book;
  /** Groups the levels; 0 doesn't. */
  step?: number;
  /** Rows on each side. */
  count: number;
  /** Only rows from the one to the other are written, where nobody sees the rest. */
  inSight?: [from: number, to: number];
  /** Of the bar whose row has the largest total. */
  barWidth: number;
  instrument: Pick<InstrumentConfig, 'quantityDecimals' | 'priceDecimals'>;
};

/** Writes the book into its rows, which show it without being drawn anew. */
export function drawBook(
  rows: BookRows,
  { book, step, count, inSight: [from, to] = [0, count], barWidth, instrument }: Drawing,
) {
  const { quantityDecimals, priceDecimals } = instrument;
  // without a connection, and on a screen that is leaving, the last rows stay
  const levels = book.isLive ? book.lvl2DataHold : book.visibleRows;
  const table = calculateOrderBookTable(levels, step, count, quantityDecimals, priceDecimals);
  const write = (row: BookRowValues, level?: OrderBookRow) => {
    show(row.price, level ? MathService.toFormat(level.price, priceDecimals, priceDecimals) : '');
    show(row.quantity, level ? MathService.toFormat(level.quantity, quantityDecimals) : '');
    show(row.width, barWidth * Number(level?.percentTotal ?? 0), level && withBarSpring);
  };
  for (const side of ['sells', 'buys'] as const)
    for (const [index, row] of rows[side].slice(from, to).entries()) write(row, table[side][from + index]);
  if (rows.spread) show(rows.spread, levels ? table.spread : '');
}

const shown = new WeakMap<object, string | number>();

/** Skips unchanged values: each one that is set is sent to the animation thread, and restarts its motion. */
function show<Value extends string | number>(
  shared: SharedValue<Value>,
  value: Value,
  moveTo?: (value: Value) => Value,
) {
  if (shown.get(shared) === value) return;
  shown.set(shared, value);
  shared.set(moveTo ? moveTo(value) : value);
}
