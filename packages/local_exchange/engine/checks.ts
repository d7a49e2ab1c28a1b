import { BigNumber } from '@/utils/decimal';
import type { Accounts } from './accounts';
import { type Book, priceOf } from './book';
import type { Order, OrderType, RejectReason } from './order';

const LIMITED: OrderType[] = ['Limit', 'StopLimit', 'TrailingStopLimit'];
/** A trailing order has drawn its stop behind the market by the time it is looked at. */
const hasStop = (type: OrderType) => type.startsWith('Stop') || type.startsWith('Trailing');

/** Why an order can't be taken, if it can't. */
export function problemOf(order: Order, book: Book, accounts: Accounts): RejectReason | undefined {
  const { quantityIncrement, priceIncrement, minimumQuantity } = book.instrument;
  const { type, quantity, displayQuantity, limitPrice, stopPrice, trailingAmount = stopPrice } = order;
  if (!isStep(quantity, quantityIncrement)) return 'Invalid_Order_Quantity';
  if (quantity.lt(minimumQuantity)) return 'Less_Than_Minimum_Quantity';
  if (displayQuantity && !(isStep(displayQuantity, quantityIncrement) && displayQuantity.lte(quantity)))
    return 'Invalid_Display_Qty';
  if (hasStop(type) && !(stopPrice?.gt(0) && trailingAmount?.gt(0))) return 'Invalid_Stop_Price';
  if (LIMITED.includes(type) && !limitPrice?.gt(0)) return 'Invalid_Limit_Price';
  for (const price of [limitPrice, stopPrice])
    if (price && !isStep(price, priceIncrement)) return 'Invalid_Order_TickSize';
  if (type === 'Market' && book.offersFor(order.side).length === 0) return 'No_Market';
  const available = accounts.available(order.accountId, spends(order, book));
  return available.lt(amountNeeded(order, book)) ? 'Not_Enough_Funds' : undefined;
}

/** The product that an order gives away. */
export function spends({ side }: Order, { instrument }: Book): number {
  return side === 'Sell' ? instrument.product1Id : instrument.product2Id;
}

/** How much of that product it may take to fill what is open. */
export function amountNeeded(order: Order, book: Book): BigNumber {
  if (order.side === 'Sell') return order.open;
  const price = order.limitPrice ?? order.stopPrice;
  return price ? price.times(order.open) : marketCost(order, book);
}

/** The price of taking an order's quantity from the book, as far as the book reaches. */
function marketCost(order: Order, book: Book): BigNumber {
  let open = order.open;
  let cost = new BigNumber(0);
  for (const offer of book.offersFor(order.side)) {
    const quantity = BigNumber.min(open, offer.open);
    cost = cost.plus(quantity.times(priceOf(offer)));
    open = open.minus(quantity);
  }
  return cost;
}

const isStep = (value: BigNumber, step: number) =>
  value.gt(0) && value.isFinite() && value.mod(step).isZero();
