import type { SharedValue } from 'react-native-reanimated';
import type { BookRowValues } from '@/components/list_items/book_item/book_row';
import type { InstrumentConfig } from '@/config/web_config';
import { withBarSpring } from '@/platform/bar_motion';
import { platformOS } from '@/platform/os';
import { calculateOrderBookTable, type OrderBookRow } from '@/services/trading/order_book_table';
import type { Level2Book } from '@/stores/level2_book';
import { BigNumber } from '@/utils/decimal';

/** Time in ms between updates of the order books on the trading screens. */
export const TIMEOUT_ORDERBOOK = platformOS.isIOS ? 400 : 1000;

/** Animated values of the rendered order book rows. On each side, the first row shows the best price. */
export type BookRows = { sells: BookRowValues[]; buys: BookRowValues[]; spread?: SharedValue<string> };

type Options = {
  book: Level2Book;
  /** Price step for grouping the price levels. The step 0 turns grouping off. */
  step?: number;
  /** Number of order book rows on each side. */
  count: number;
  /** Positions of the first visible row and of the first row below the visible ones. Only visible rows are updated. */
  visibleRange?: [from: number, to: number];
  /** Width of the depth bar in the row with the largest total. */
  barWidth: number;
  instrument: Pick<InstrumentConfig, 'quantityDecimals' | 'priceDecimals'>;
};

/** Shows the current order book. Changes only the animated values of the rows, so that React doesn't re-render them. */
export function updateBookRows(
  rows: BookRows,
  { book, step, count, visibleRange: [from, to] = [0, count], barWidth, instrument }: Options,
) {
  const { quantityDecimals, priceDecimals } = instrument;
  // While the order book isn't live, because the app is offline or the screen is closing, keep showing its last rows.
  const levels = book.isLive ? book.lvl2DataHold : book.visibleRows;
  const table = calculateOrderBookTable(levels, step, count, quantityDecimals, priceDecimals);
  const updateRow = (row: BookRowValues, level?: OrderBookRow) => {
    setIfChanged(row.price, level ? new BigNumber(level.price).toFormat(priceDecimals) : '');
    setIfChanged(row.quantity, level ? new BigNumber(level.quantity).dp(quantityDecimals).toFormat() : '');
    setIfChanged(row.width, barWidth * Number(level?.percentTotal ?? 0), level && withBarSpring);
  };
  for (const side of ['sells', 'buys'] as const)
    for (const [index, row] of rows[side].slice(from, to).entries())
      updateRow(row, table[side][from + index]);
  if (rows.spread) setIfChanged(rows.spread, levels ? table.spread : '');
}

/**
 * Value that each animated value was last set to. The animated value itself can't be compared, because it contains an
 * intermediate value while its animation runs.
 */
const lastValues = new WeakMap<object, string | number>();

/**
 * Sets an animated value only if it has changed, because each update is sent to the UI thread and restarts the
 * animation.
 */
function setIfChanged<Value extends string | number>(
  shared: SharedValue<Value>,
  value: Value,
  animate?: (value: Value) => Value,
) {
  if (lastValues.get(shared) === value) return;
  lastValues.set(shared, value);
  shared.set(animate ? animate(value) : value);
}
