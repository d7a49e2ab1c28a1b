import type { Level } from '../engine/book';
import type { Fill } from '../engine/matching';
import type { Order, Side, Trade } from '../engine/order';
import { keepTrade } from '../funds/trades';
import { CROWD } from '../market/market_maker';
import type { Feed, World } from '../types';
import {
  fillRecord,
  type LevelChange,
  levelRow,
  orderRecord,
  positionRecord,
  rejectionRecord,
  tradeRow,
} from './records';
import { tickerUpdates } from './tickers';

const TAPE_LENGTH = 200;
/** The market maker's accounts get no events. */
const isHouse = (accountId: number) => accountId <= CROWD;

type SideLevel = Level & { side: Side };

/**
 * Sends events to the sockets. Events of one step are sent together after it, so that the reply comes first and each
 * balance is sent once.
 */
export class SocketFeed implements Feed {
  private events: { topic: string; name: string; payload: unknown }[] = [];
  private movedPositions = new Map<string, [accountId: number, productId: number]>();
  private changedBooks = new Set<number>();
  private books = new Map<number, Map<string, SideLevel>>();
  private tapes = new Map<number, Trade[]>();
  private histories = new Map<number, Map<number, Order>>();
  private updateId = 0;
  private waiting = false;

  constructor(private world: World) {}

  order(order: Order) {
    if (isHouse(order.accountId)) return;
    const history = this.histories.get(order.accountId) ?? new Map();
    this.histories.set(order.accountId, history.set(order.orderId, order));
    const topic = `account/${order.accountId}`;
    if (order.state === 'Rejected') this.tell(topic, 'NewOrderRejectEvent', rejectionRecord(order));
    else this.tell(topic, 'OrderStateEvent', orderRecord(order, this.world));
  }

  fill(fill: Fill) {
    const { accountId } = fill.order;
    if (isHouse(accountId)) return;
    const trade = fillRecord(fill);
    keepTrade(this.world, trade);
    this.tell(`account/${accountId}`, 'OrderTradeEvent', trade);
  }

  trade(trade: Trade) {
    this.tapes.set(trade.instrumentId, [trade, ...this.tape(trade.instrumentId)].slice(0, TAPE_LENGTH));
    this.tell(`trades/${trade.instrumentId}`, 'TradeDataUpdateEvent', [tradeRow(trade)]);
    for (const [topic, rows] of tickerUpdates(this.world, trade.instrumentId))
      this.tell(topic, 'TickerDataUpdateEvent', rows);
  }

  book(instrumentId: number) {
    this.changedBooks.add(instrumentId);
    this.wait();
  }

  position(accountId: number, productId: number) {
    if (isHouse(accountId)) return;
    this.movedPositions.set(`${accountId}/${productId}`, [accountId, productId]);
    this.wait();
  }

  tape = (instrumentId: number): Trade[] => this.tapes.get(instrumentId) ?? [];

  orderHistory = (accountId: number): Order[] =>
    [...(this.histories.get(accountId)?.values() ?? [])].reverse();

  bookRows(instrumentId: number, depth: number): unknown[] {
    this.flush();
    const levels = [...(this.books.get(instrumentId)?.values() ?? [])];
    return (['Buy', 'Sell'] as const)
      .flatMap((side) => levels.filter((level) => level.side === side).slice(0, depth))
      .map((level) => this.row(0, level, instrumentId));
  }

  flush() {
    for (const id of this.changedBooks) this.compareBook(id);
    for (const [accountId, productId] of this.movedPositions.values())
      this.tell(
        `account/${accountId}`,
        'AccountPositionEvent',
        positionRecord(this.world, accountId, productId),
      );
    const { events } = this;
    this.changedBooks.clear();
    this.movedPositions.clear();
    this.events = [];
    for (const session of this.world.sessions)
      for (const { topic, name, payload } of events)
        if (session.topics.has(topic)) session.send(name, payload);
  }

  /** Sends removed prices before new ones, because a price can move from one side to the other. */
  private compareBook(instrumentId: number) {
    const old = this.books.get(instrumentId) ?? new Map<string, SideLevel>();
    const book = this.world.engine.book(instrumentId);
    const current = new Map<string, SideLevel>();
    for (const side of ['Buy', 'Sell'] as const)
      for (const level of book?.levels(side) ?? []) current.set(`${side} ${level.price}`, { ...level, side });
    this.books.set(instrumentId, current);

    const gone = [...old].filter(([key]) => !current.has(key)).map(([, level]) => level);
    const changed = [...current].filter(([key, level]) => !old.get(key)?.quantity.eq(level.quantity));
    const rows = [
      ...gone.map((level) => this.row(2, level, instrumentId)),
      ...changed.map(([key, level]) => this.row(old.has(key) ? 1 : 0, level, instrumentId)),
    ];
    if (rows.length) this.tell(`level2/${instrumentId}`, 'Level2UpdateEvent', rows);
  }

  private row(change: LevelChange, level: SideLevel, instrumentId: number) {
    const lastPrice = this.world.engine.book(instrumentId)?.lastPrice ?? level.price;
    return levelRow(change, level, {
      updateId: ++this.updateId,
      time: this.world.now(),
      lastPrice,
      instrumentId,
    });
  }

  private tell(topic: string, name: string, payload: unknown) {
    this.events.push({ topic, name, payload });
    this.wait();
  }

  private wait() {
    if (this.waiting) return;
    this.waiting = true;
    queueMicrotask(() => {
      this.waiting = false;
      this.flush();
    });
  }
}
