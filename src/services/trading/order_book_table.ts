import { BigNumber } from '@/utils/decimal';
import type { Level2Row } from '../level2_row';
import { MathService } from '../math_service';
import { calculateLvl2Buys, calculateLvl2Sells } from './book';
import { OrderGroupingPipe } from './grouping';
import { OrderSide } from './market_vocabulary';

export type OrderBookRow = {
  price: number;
  quantity: number;
  /** All that stands from the best row down to this one. */
  total: string;
  /** The total as a part of the largest one, from 0 to 1: the width of the row's bar. */
  percentTotal: string;
};

/** A book as it is drawn, best rows first. */
export type OrderBookTable = { sells: OrderBookRow[]; buys: OrderBookRow[]; spread: string };

const NONE = new BigNumber(0);

/** Without a step no levels are grouped, without a depth all rows are kept. */
export function calculateOrderBookTable(
  levels: readonly Level2Row[] | null | undefined,
  step?: number,
  depth?: number,
  quantityDecimals?: number,
  priceDecimals?: number,
): OrderBookTable {
  const asks = OrderGroupingPipe.transform(calculateLvl2Sells(levels), step, OrderSide.Sell).slice(0, depth);
  const bids = OrderGroupingPipe.transform(calculateLvl2Buys(levels), step, OrderSide.Buy).slice(0, depth);
  const askTotals = runningTotals(asks, quantityDecimals);
  const bidTotals = runningTotals(bids, quantityDecimals);
  const mostAsked = BigNumber.max(NONE, ...askTotals);
  const ask = asks[0]?.Price;
  const bid = bids[0]?.Price;
  return {
    sells: rowsOf(asks, askTotals, mostAsked),
    buys: rowsOf(bids, bidTotals, BigNumber.max(mostAsked, ...bidTotals)),
    spread: ask && bid ? MathService.toFormat(MathService.subtract(ask, bid), priceDecimals) : '0',
  };
}

/** What the rows above add up to is cut, a row's own quantity isn't. */
function runningTotals(levels: readonly Level2Row[], quantityDecimals = 20): BigNumber[] {
  let above = NONE;
  return levels.map(({ Quantity }) => {
    const total = above.plus(Quantity);
    above = total.dp(quantityDecimals);
    return total;
  });
}

const rowsOf = (levels: readonly Level2Row[], totals: BigNumber[], largest: BigNumber): OrderBookRow[] =>
  levels.map(({ Price, Quantity }, index) => ({
    price: Price,
    quantity: Quantity,
    total: totals[index].toFixed(),
    percentTotal: largest.isZero() ? '0' : totals[index].div(largest).toFixed(),
  }));
