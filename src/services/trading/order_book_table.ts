import { BigNumber } from '@/utils/decimal';
import type { Level2Row } from '../level2_row';
import { calculateLvl2Buys, calculateLvl2Sells } from './book';
import { OrderGroupingPipe } from './grouping';
import { OrderSide } from './order_vocabulary';

export type OrderBookRow = {
  price: number;
  quantity: number;
  /** Sum of the quantities of this row and all rows with better prices. */
  total: string;
  /** Width of the row's bar from 0 to 1: its total divided by the largest total. */
  percentTotal: string;
};

/** An order book for display, best rows first. */
export type OrderBookTable = { sells: OrderBookRow[]; buys: OrderBookRow[]; spread: string };

/** One row of the order book. Its total is the sum of its own quantity and those of all rows with better prices. */
export class OrderBookDOM {
  readonly price: number;
  readonly quantity: number;
  /** Same value as `total`, but as a number for calculations. */
  readonly sum: BigNumber;

  constructor({ Price, Quantity }: Level2Row, above: BigNumber.Value) {
    this.price = Price;
    this.quantity = Quantity;
    this.sum = BigNumber.sum(above, Quantity);
  }

  get total(): string {
    return this.sum.toFixed();
  }

  get value() {
    const { price, quantity, total } = this;
    return { price, quantity, total };
  }
}

const NONE = new BigNumber(0);

/**
 * Converts price levels to rows for display. Groups the price levels only if `step` is given, and limits the number of
 * rows only if `depth` is given.
 */
export function calculateOrderBookTable(
  levels: readonly Level2Row[] | null | undefined,
  step?: number,
  depth?: number,
  quantityDecimals?: number,
  priceDecimals?: number,
): OrderBookTable {
  const asks = OrderGroupingPipe.transform(calculateLvl2Sells(levels), step, OrderSide.Sell).slice(0, depth);
  const bids = OrderGroupingPipe.transform(calculateLvl2Buys(levels), step, OrderSide.Buy).slice(0, depth);
  const sells = withTotals(asks, quantityDecimals);
  const buys = withTotals(bids, quantityDecimals);
  const mostAsked = largestOf(NONE, sells);
  const ask = asks[0]?.Price;
  const bid = bids[0]?.Price;
  return {
    sells: sells.map(rowOf(mostAsked)),
    buys: buys.map(rowOf(largestOf(mostAsked, buys))),
    spread: ask && bid ? new BigNumber(ask).minus(bid).toFormat([priceDecimals, priceDecimals]) : '0',
  };
}

/**
 * Adds a running total to each row. This is the total of the rows above, rounded down to `quantityDecimals`, plus the
 * row's exact quantity. With 2 decimals, the quantities 1.23456 and 2 have the totals 1.23456 and 3.23.
 */
function withTotals(levels: readonly Level2Row[], quantityDecimals = 20): OrderBookDOM[] {
  let above = NONE;
  return levels.map((level) => {
    const row = new OrderBookDOM(level, above);
    above = row.sum.dp(quantityDecimals);
    return row;
  });
}

const largestOf = (least: BigNumber, rows: OrderBookDOM[]) =>
  BigNumber.max(least, ...rows.map(({ sum }) => sum));

const rowOf =
  (largest: BigNumber) =>
  ({ value, sum }: OrderBookDOM): OrderBookRow => ({
    ...value,
    percentTotal: largest.isZero() ? '0' : sum.div(largest).toFixed(),
  });
