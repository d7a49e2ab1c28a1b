import type { SharedValue } from 'react-native-reanimated';
import type { BookRowValues } from '@/components/list_items/book_item/book_item';
import type { InstrumentConfig } from '@/config/web_config';
import { barTo } from '@/platform/bar_motion';
import type { Level2Row } from '@/services/level2_row';
import { MathService } from '@/services/math_service';
import { calculateOrderBookTable, type OrderBookRow } from '@/services/trading/order_book_table';

/** The rows that stand, by position: the best level of a side is the first. */
export type BookRows = { sells: BookRowValues[]; buys: BookRowValues[]; spread?: SharedValue<string> };

type Drawing = {
  levels: readonly Level2Row[];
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
  { levels, step, count, inSight: [from, to] = [0, count], barWidth, instrument }: Drawing,
) {
  const { quantityDecimals, priceDecimals } = instrument;
  const table = calculateOrderBookTable(levels, step, count, quantityDecimals, priceDecimals);
  const write = (row: BookRowValues, level?: OrderBookRow) => {
    row.price.set(level ? MathService.toFormat(level.price, priceDecimals, priceDecimals) : '0');
    row.quantity.set(level ? MathService.toFormat(level.quantity, quantityDecimals) : '0');
    const width = barWidth * Number(level?.percentTotal ?? 0);
    if (drawnWidths.get(row) === width) return; // a spring is work for every picture until it rests
    drawnWidths.set(row, width);
    row.width.set(level ? barTo(width) : 0);
  };
  for (const side of ['sells', 'buys'] as const)
    for (const [index, row] of rows[side].slice(from, to).entries()) write(row, table[side][from + index]);
  rows.spread?.set(table.spread);
}

const drawnWidths = new WeakMap<BookRowValues, number>();
