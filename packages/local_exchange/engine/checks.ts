import { BigNumber } from '@/utils/decimal';
import type { Accounts } from './accounts';
import { type Book, getPrice } from './book';
import type { Order, OrderType, RejectReason } from './order';

const LIMITED: OrderType[] = ['Limit', 'StopLimit', 'TrailingStopLimit'];
/**
 * Returns true for orders that must have a stop price. This includes trailing orders, because the engine calculates
 * their stop price before it checks them.
 */
const hasStop = (type: OrderType) => type.startsWith('Stop') || type.startsWith('Trailing');

/** Returns the reason to reject an order, or undefined if the order is valid. */
export function findProblem(order: Order, book: Book, accounts: Accounts): RejectReason | undefined {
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
  if (type === 'Market' && book.getOffers(order.side).length === 0) return 'No_Market';
  const available = accounts.available(order.accountId, getSpentProduct(order, book));
  return available.lt(getRequiredAmount(order, book)) ? 'Not_Enough_Funds' : undefined;
}

/** Returns the id of the product with which an order pays. */
export function getSpentProduct({ side }: Order, { instrument }: Book): number {
  return side === 'Sell' ? instrument.product1Id : instrument.product2Id;
}

/** Returns the amount that an order must have on hold to fill its remaining quantity. */
export function getRequiredAmount(order: Order, book: Book): BigNumber {
  if (order.side === 'Sell') return order.open;
  const price = order.limitPrice ?? order.stopPrice;
  return price ? price.times(order.open) : calculateMarketCost(order, book);
}

/**
 * Returns the cost of buying the order's remaining quantity at the current prices. If the order book contains too
 * little, returns the cost of everything in it.
 */
function calculateMarketCost(order: Order, book: Book): BigNumber {
  let open = order.open;
  let cost = new BigNumber(0);
  for (const offer of book.getOffers(order.side)) {
    const quantity = BigNumber.min(open, offer.open);
    cost = cost.plus(quantity.times(getPrice(offer)));
    open = open.minus(quantity);
  }
  return cost;
}

const isStep = (value: BigNumber, step: number) =>
  value.gt(0) && value.isFinite() && value.mod(step).isZero();
