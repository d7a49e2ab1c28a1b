import { BigNumber } from '@/utils/decimal';
import type { InstrumentConfig } from '../web_config';
import type { Accounts } from './accounts';
import { Book, getPrice } from './book';
import { findProblem, getRequiredAmount, getSpentProduct } from './checks';
import type { ChangeReason, Order, OrderRequest, RejectReason, Trade } from './order';

/**
 * Trading fees as a share of the received amount. The maker is the account whose order was already in the order book.
 * The taker is the account whose new order matched it.
 */
export const FEES = { Maker: '0.001', Taker: '0.002' };

/** One account's part in a trade. */
export interface Fill {
  order: Order;
  trade: Trade;
  fee: BigNumber;
  feeProductId: number;
  role: 'Maker' | 'Taker';
}

/** Callbacks with which the matching engine reports each trade, and each change to an order or an order book. */
export interface Reports {
  order: (order: Order) => void;
  fill: (fill: Fill) => void;
  trade: (trade: Trade) => void;
  book: (instrumentId: number) => void;
}

/** Matches orders by best price, then by age, and moves the traded amounts between accounts. */
export class MatchingEngine {
  private books: Map<number, Book>;
  private orders = new Map<number, Order>();
  private orderCount = 1000;
  private tradeCount = 5000;

  constructor(
    instruments: InstrumentConfig[],
    private accounts: Accounts,
    private reports: Reports,
    private now: () => number,
  ) {
    this.books = new Map(instruments.map((one) => [one.instrumentId, new Book(one)]));
  }

  book(instrumentId: number): Book | undefined {
    return this.books.get(instrumentId);
  }

  /** Returns an account's orders that can still be filled, including stop orders, newest first. */
  openOrders(accountId: number, instrumentId?: number): Order[] {
    return [...this.orders.values()]
      .filter(
        (order) =>
          order.accountId === accountId && order.instrumentId === (instrumentId ?? order.instrumentId),
      )
      .reverse();
  }

  openOrder(orderId: number): Order | undefined {
    return this.orders.get(orderId);
  }

  /**
   * Matches a new order with the orders in the order book. If the new order is invalid, returns it with the state
   * "Rejected" and the reason.
   */
  send(request: OrderRequest): Order {
    const order = this.createOrder(request);
    return this.refuse(order) ?? this.place(order);
  }

  /** Rejects an order for a reason that the matching engine doesn't check itself, such as the investment limit. */
  reject(request: OrderRequest, rejectReason: RejectReason): Order {
    const order = { ...this.createOrder(request), rejectReason };
    this.change(order, 'Rejected', 'NewInputRejected');
    return order;
  }

  cancel(order: Order) {
    this.removeFromBook(order);
    this.change(order, 'Canceled', 'UserModified');
  }

  /**
   * Replaces an order, but only if the new order is valid. Otherwise, the old order stays open and keeps its place in
   * the order book.
   */
  replace(old: Order, request: OrderRequest): Order {
    const order = { ...this.createOrder(request), origOrderId: old.origOrderId };
    const { held } = old;
    this.removeFromBook(old);
    const refused = this.refuse(order);
    if (!refused) {
      this.change(old, 'Canceled', 'UserModified');
      return this.place(order);
    }
    this.hold(old, held);
    this.addToBook(old);
    return refused;
  }

  private createOrder(request: OrderRequest): Order {
    const orderId = ++this.orderCount;
    const order: Order = {
      ...request,
      orderId,
      origOrderId: orderId,
      open: request.quantity,
      value: new BigNumber(0),
      held: new BigNumber(0),
      state: 'Working',
      changeReason: 'NewInputAccepted',
      receiveTime: this.now(),
      updateTime: this.now(),
    };
    if (order.trailingAmount) this.updateTrailingStop(order);
    return order;
  }

  private refuse(order: Order): Order | undefined {
    const book = this.books.get(order.instrumentId);
    order.rejectReason = book ? findProblem(order, book, this.accounts) : 'Unknown_Instrument';
    if (!order.rejectReason) return undefined;
    this.change(order, 'Rejected', 'NewInputRejected');
    return order;
  }

  private place(order: Order): Order {
    if (order.stopPrice) {
      this.hold(order);
      this.addToBook(order);
      this.change(order, 'Working', 'NewInputAccepted');
    } else this.match(order);
    this.triggerStops(this.getBook(order));
    return order;
  }

  private match(order: Order) {
    const book = this.getBook(order);
    const offers = book.getOffers(order.side, order.limitPrice);
    const offered = BigNumber.sum(0, ...offers.map((offer) => offer.open));
    if (order.timeInForce !== 'FOK' || offered.gte(order.open)) {
      for (const offer of offers) if (order.open.gt(0)) this.trade(order, offer);
    }
    if (order.open.isZero()) return this.change(order, 'FullyExecuted', 'Trade');
    if (!order.limitPrice || order.timeInForce !== 'GTC')
      return this.change(order, 'Canceled', 'SystemCanceledNoMoreMarket');
    this.hold(order);
    this.addToBook(order);
    this.change(order, 'Working', order.value.isZero() ? 'NewInputAccepted' : 'Trade');
  }

  private trade(taker: Order, maker: Order) {
    const book = this.getBook(taker);
    const price = getPrice(maker);
    const quantity = BigNumber.min(taker.open, maker.open);
    const [buy, sell] = taker.side === 'Buy' ? [taker, maker] : [maker, taker];
    const trade: Trade = {
      tradeId: ++this.tradeCount,
      instrumentId: taker.instrumentId,
      price,
      quantity,
      buyOrderId: buy.orderId,
      sellOrderId: sell.orderId,
      taker: taker.side,
      time: this.now(),
      direction: price.eq(book.lastPrice) ? 0 : price.gt(book.lastPrice) ? 1 : 2,
    };
    book.lastPrice = price;
    this.release(maker, maker.side === 'Sell' ? quantity : quantity.times(price));

    const { product1Id, product2Id } = book.instrument;
    const value = quantity.times(price);
    this.accounts.debit(buy.accountId, product2Id, value);
    this.accounts.debit(sell.accountId, product1Id, quantity);
    for (const order of [buy, sell]) {
      const role = order === taker ? 'Taker' : 'Maker';
      const [feeProductId, income] = order === buy ? [product1Id, quantity] : [product2Id, value];
      const fee = income.times(FEES[role]).dp(8, BigNumber.ROUND_DOWN);
      this.accounts.credit(order.accountId, feeProductId, income.minus(fee));
      order.open = order.open.minus(quantity);
      order.value = order.value.plus(value);
      this.reports.fill({ order, trade, fee, feeProductId, role });
    }
    this.reports.trade(trade);
    this.reports.book(trade.instrumentId);
    if (maker.open.isZero()) this.removeFromBook(maker);
    this.change(maker, maker.open.isZero() ? 'FullyExecuted' : 'Working', 'Trade');
  }

  /** Triggers the stop orders whose stop price the market has reached. Their trades can trigger more stop orders. */
  private triggerStops(book: Book) {
    if (book.lastPrice.isZero()) return;
    for (const order of book.stops) if (order.trailingAmount) this.updateTrailingStop(order);
    const reached = book.stops.find(({ side, stopPrice, peg }) =>
      side === 'Buy' ? stopPrice?.lte(book.price(peg)) : stopPrice?.gte(book.price(peg)),
    );
    if (!reached) return;
    this.removeFromBook(reached);
    reached.stopPrice = undefined;
    const available = this.accounts.available(reached.accountId, getSpentProduct(reached, book));
    if (available.gte(getRequiredAmount(reached, book))) this.match(reached);
    else this.change(reached, 'Canceled', 'OtherRejected');
    this.triggerStops(book);
  }

  /** Moves the stop price of a trailing order closer to the market price, but never away from it. */
  private updateTrailingStop(order: Order) {
    const { side, trailingAmount = 0, limitOffset = 0 } = order;
    const price = this.books.get(order.instrumentId)?.price(order.peg) ?? new BigNumber(0);
    const stop = side === 'Buy' ? price.plus(trailingAmount) : price.minus(trailingAmount);
    const old = order.stopPrice ?? stop;
    order.stopPrice = side === 'Buy' ? BigNumber.min(stop, old) : BigNumber.max(stop, old);
    if (order.type === 'TrailingStopLimit')
      order.limitPrice =
        side === 'Buy' ? order.stopPrice.plus(limitOffset) : order.stopPrice.minus(limitOffset);
  }

  private addToBook(order: Order) {
    this.orders.set(order.orderId, order);
    if (order.stopPrice) this.getBook(order).stops.push(order);
    else this.getBook(order).add(order);
    this.reports.book(order.instrumentId);
  }

  private removeFromBook(order: Order) {
    this.release(order, order.held);
    this.orders.delete(order.orderId);
    this.getBook(order).remove(order);
    this.reports.book(order.instrumentId);
  }

  private hold(order: Order, amount = getRequiredAmount(order, this.getBook(order))) {
    order.held = amount;
    this.accounts.hold(order.accountId, getSpentProduct(order, this.getBook(order)), amount);
  }

  private release(order: Order, amount: BigNumber) {
    order.held = order.held.minus(amount);
    this.accounts.release(order.accountId, getSpentProduct(order, this.getBook(order)), amount);
  }

  private change(order: Order, state: Order['state'], reason: ChangeReason) {
    Object.assign(order, { state, changeReason: reason, updateTime: this.now() });
    this.reports.order(order);
  }

  private getBook(order: Order): Book {
    return this.books.get(order.instrumentId) as Book;
  }
}
