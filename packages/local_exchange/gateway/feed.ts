/*
 * Turns what happens in the engine into socket events, and keeps the recent trades, order
 * histories and last published books that later requests read. Orders, fills and trades are queued
 * as finished payloads, while books and balances are only marked as changed and read during the
 * flush. A flush runs in a microtask, or earlier if book rows are requested, and delivers each
 * event to the sessions that subscribed to its topic. Fills also go to the account's trades and
 * ledger.
 */
import type { Level } from '../engine/book';
import type { Fill } from '../engine/matching';
import type { Order, Side, Trade } from '../engine/order';
import { recordTrade } from '../funds/trades';
import { COUNTERPARTY } from '../market/market_maker';
import type { Feed, World } from '../types';
import {
  type LevelChange,
  toFillRecord,
  toLevelRow,
  toOrderRecord,
  toPositionRecord,
  toRejectionRecord,
  toTradeRow,
} from './records';
import { createTickerUpdates } from './tickers';

const MAX_RECENT_TRADES = 200;
/** Returns true for the market maker's accounts. Nobody signs in to them, so they need no events or order history. */
const isMarketMaker = (accountId: number) => accountId <= COUNTERPARTY;

type SideLevel = Level & { side: Side };

/**
 * Sends events to the sockets. Collects all events that a request causes and sends them after the reply, so that each
 * balance is sent only once.
 */
export class SocketFeed implements Feed {
  private events: { topic: string; name: string; payload: unknown }[] = [];
  /**
   * The key combines account and product, so a balance that moves several times before a flush
   * causes one event, with the amount at the time of the flush.
   */
  private movedPositions = new Map<string, [accountId: number, productId: number]>();
  private changedBooks = new Set<number>();
  /**
   * Books as last published, by instrument. The next flush compares the engine's book with them to
   * find the changes.
   */
  private books = new Map<number, Map<string, SideLevel>>();
  private recentTrades = new Map<number, Trade[]>();
  private histories = new Map<number, Map<number, Order>>();
  private updateId = 0;
  private isFlushScheduled = false;

  constructor(private world: World) {}

  order(order: Order) {
    if (isMarketMaker(order.accountId)) return;
    const history = this.histories.get(order.accountId) ?? new Map();
    // Setting an existing order id replaces the order but keeps its place in the map, so the
    // history stays sorted by when each order first appeared.
    this.histories.set(order.accountId, history.set(order.orderId, order));
    const topic = `account/${order.accountId}`;
    if (order.state === 'Rejected') this.publish(topic, 'NewOrderRejectEvent', toRejectionRecord(order));
    else this.publish(topic, 'OrderStateEvent', toOrderRecord(order, this.world));
  }

  fill(fill: Fill) {
    const { accountId } = fill.order;
    if (isMarketMaker(accountId)) return;
    const trade = toFillRecord(fill);
    // Ledger entries take their balance from the account's current position, so the engine has to
    // settle a fill before reporting it here.
    recordTrade(this.world, trade);
    this.publish(`account/${accountId}`, 'OrderTradeEvent', trade);
  }

  trade(trade: Trade) {
    this.recentTrades.set(
      trade.instrumentId,
      [trade, ...this.getRecentTrades(trade.instrumentId)].slice(0, MAX_RECENT_TRADES),
    );
    this.publish(`trades/${trade.instrumentId}`, 'TradeDataUpdateEvent', [toTradeRow(trade)]);
    for (const [topic, rows] of createTickerUpdates(this.world, trade.instrumentId))
      this.publish(topic, 'TickerDataUpdateEvent', rows);
  }

  book(instrumentId: number) {
    this.changedBooks.add(instrumentId);
    this.scheduleFlush();
  }

  position(accountId: number, productId: number) {
    if (isMarketMaker(accountId)) return;
    this.movedPositions.set(`${accountId}/${productId}`, [accountId, productId]);
    this.scheduleFlush();
  }

  getRecentTrades = (instrumentId: number): Trade[] => this.recentTrades.get(instrumentId) ?? [];

  getOrderHistory = (accountId: number): Order[] =>
    [...(this.histories.get(accountId)?.values() ?? [])].reverse();

  getBookRows(instrumentId: number, depth: number): unknown[] {
    // `books` changes only during a flush. Without this one, the rows would lack changes still
    // pending, and those would then arrive as updates to a snapshot with older update ids.
    this.flush();
    const levels = [...(this.books.get(instrumentId)?.values() ?? [])];
    return (['Buy', 'Sell'] as const)
      .flatMap((side) => levels.filter((level) => level.side === side).slice(0, depth))
      .map((level) => this.createRow(0, level, instrumentId));
  }

  flush() {
    // Has to run before `events` is read below, because it adds the book events to that list.
    for (const id of this.changedBooks) this.publishBookChanges(id);
    for (const [accountId, productId] of this.movedPositions.values())
      this.publish(
        `account/${accountId}`,
        'AccountPositionEvent',
        toPositionRecord(this.world, accountId, productId),
      );
    const { events } = this;
    this.changedBooks.clear();
    this.movedPositions.clear();
    // The list is replaced before sending, so an event published in the meantime goes into the new
    // list and waits for the next flush.
    this.events = [];
    for (const session of this.world.sessions)
      for (const { topic, name, payload } of events)
        if (session.topics.has(topic)) session.send(name, payload);
  }

  /**
   * Sends the changes to an order book since the last call. Removed rows come first, because clients identify rows by
   * their price. If a price moved from one side of the book to the other, a later removal would delete the new row.
   */
  private publishBookChanges(instrumentId: number) {
    const old = this.books.get(instrumentId) ?? new Map<string, SideLevel>();
    const book = this.world.engine.book(instrumentId);
    // The key contains the side, so the same price on both sides gives two entries. Levels are
    // copied, which keeps the old quantity for the next comparison.
    const current = new Map<string, SideLevel>();
    for (const side of ['Buy', 'Sell'] as const)
      for (const level of book?.levels(side) ?? []) current.set(`${side} ${level.price}`, { ...level, side });
    this.books.set(instrumentId, current);

    // If price 100 moves from buy to sell, "Buy 100" is gone and "Sell 100" is new, which gives a
    // removal followed by an insertion.
    const gone = [...old].filter(([key]) => !current.has(key)).map(([, level]) => level);
    // A new level has no old quantity, so the comparison yields undefined and the level counts as
    // changed. A level that stays at quantity 2 is left out.
    const changed = [...current].filter(([key, level]) => !old.get(key)?.quantity.eq(level.quantity));
    const rows = [
      ...gone.map((level) => this.createRow(2, level, instrumentId)),
      ...changed.map(([key, level]) => this.createRow(old.has(key) ? 1 : 0, level, instrumentId)),
    ];
    if (rows.length) this.publish(`level2/${instrumentId}`, 'Level2UpdateEvent', rows);
  }

  private createRow(change: LevelChange, level: SideLevel, instrumentId: number) {
    const lastPrice = this.world.engine.book(instrumentId)?.lastPrice ?? level.price;
    return toLevelRow(change, level, {
      updateId: ++this.updateId,
      time: this.world.now(),
      lastPrice,
      instrumentId,
    });
  }

  private publish(topic: string, name: string, payload: unknown) {
    this.events.push({ topic, name, payload });
    this.scheduleFlush();
  }

  private scheduleFlush() {
    if (this.isFlushScheduled) return;
    this.isFlushScheduled = true;
    // The microtask runs after the current synchronous code, so changes made together share one
    // flush.
    queueMicrotask(() => {
      // Reset before flushing, so that events published during the flush can schedule another.
      // That extra flush sends nothing if nothing is left, and the chain ends.
      this.isFlushScheduled = false;
      this.flush();
    });
  }
}
