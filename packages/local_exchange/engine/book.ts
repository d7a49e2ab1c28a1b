import { BigNumber } from '@/utils/decimal';
import type { InstrumentConfig } from '../web_config';
import type { Order, Peg, Side } from './order';

export interface Level {
  price: BigNumber;
  quantity: BigNumber;
  orders: number;
}

/** Open orders of one instrument, sorted by price and then by time. */
export class Book {
  private sides: Record<Side, Order[]> = { Buy: [], Sell: [] };
  /** Stop orders whose stop price hasn't been reached yet. */
  stops: Order[] = [];
  lastPrice = new BigNumber(0);

  constructor(public instrument: InstrumentConfig) {}

  add(order: Order) {
    const orders = this.sides[order.side];
    const place = orders.findIndex((other) => isBefore(order, other));
    orders.splice(place < 0 ? orders.length : place, 0, order);
  }

  remove(order: Order) {
    this.sides[order.side] = this.sides[order.side].filter((other) => other !== order);
    this.stops = this.stops.filter((other) => other !== order);
  }

  /**
   * Returns the orders on the opposite side that an order can match, best price first. Without a limit price, returns
   * all orders on that side.
   */
  getOffers(side: Side, limit?: BigNumber): Order[] {
    const offers = this.sides[side === 'Buy' ? 'Sell' : 'Buy'];
    const isWorse = (offer: Order) =>
      side === 'Buy' ? limit?.lt(getPrice(offer)) : limit?.gt(getPrice(offer));
    const end = offers.findIndex(isWorse);
    return end < 0 ? [...offers] : offers.slice(0, end);
  }

  /**
   * Returns the best price on the requested side of the order book. Returns the last trade's price if this side is
   * empty, or if `peg` is "Last".
   */
  price(peg: Peg = 'Last'): BigNumber {
    const [best] = peg === 'Last' ? [] : this.sides[peg === 'Ask' ? 'Sell' : 'Buy'];
    return best?.limitPrice ?? this.lastPrice;
  }

  levels(side: Side): Level[] {
    const levels: Level[] = [];
    for (const order of this.sides[side]) {
      const last = levels.at(-1);
      if (last?.price.eq(getPrice(order))) {
        last.quantity = last.quantity.plus(getVisibleQuantity(order));
        last.orders++;
      } else levels.push({ price: getPrice(order), quantity: getVisibleQuantity(order), orders: 1 });
    }
    return levels;
  }
}

/** Returns an order's limit price. Every order in an order book has one. */
export const getPrice = (order: Order) => order.limitPrice as BigNumber;

/**
 * Returns the quantity of an order that other customers can see. A reserve order shows one part at a time, and the next
 * part once the current one is filled.
 */
export function getVisibleQuantity({ quantity, open, displayQuantity }: Order): BigNumber {
  if (!displayQuantity) return open;
  return BigNumber.min(open, displayQuantity.minus(quantity.minus(open).mod(displayQuantity)));
}

function isBefore(order: Order, other: Order): boolean {
  const better = getPrice(order).comparedTo(getPrice(other)) ?? 0;
  if (better === 0) return order.orderId < other.orderId;
  return order.side === 'Buy' ? better > 0 : better < 0;
}
