import { makeAutoObservable, observableRef } from 'mobx';
import type { Level2Row } from '@/services/level2_row';
import type { EngineOrder } from '@/services/trading/engine_order';
import type { TradeRow } from '@/services/trading/trade_rows';
import { Level2Book } from './level2_book';
import type { OrderUpdate } from './order_update';

/** The order book, the trades and the open orders of the trading screens. */
export class TradingStore {
  /** The book in front, of those that are followed. */
  book = new Level2Book();
  trades: TradeRow[] = [];
  openOrders: EngineOrder[] = [];
  /** Until they have been read, the empty list says nothing. */
  areOrdersKnown = false;
  /** The account's latest orders by their ids, as the engine told them last; none until they were read. */
  latestOrders?: ReadonlyMap<number, EngineOrder> = undefined;

  /** Shown in a sheet after a tap on its banner. */
  shownUpdate?: OrderUpdate = undefined;

  constructor() {
    makeAutoObservable(
      this,
      {
        book: observableRef,
        trades: observableRef,
        openOrders: observableRef,
        latestOrders: observableRef,
        shownUpdate: observableRef,
        lvl2DataHold: false,
      },
      { autoBind: true },
    );
  }

  get lvl2Data() {
    return this.book.lvl2Data;
  }
  get lvl2DataHold() {
    return this.book.lvl2DataHold;
  }

  setLvl2Data(rows: Level2Row[]) {
    this.book.setLvl2Data(rows);
  }
  updateLvl2Data(updates: Level2Row[]) {
    this.book.updateLvl2Data(updates);
  }
  update() {
    this.book.update();
  }

  /** Leaves no order and no trade of the account in memory. */
  forgetAccount() {
    this.openOrders = [];
    this.areOrdersKnown = false;
    this.trades = [];
    this.latestOrders = undefined;
    this.shownUpdate = undefined;
  }

  setBook(book: Level2Book) {
    this.book = book;
  }
  setTrades(list: TradeRow[]) {
    this.trades = list;
  }
  setOpenOrders(list: EngineOrder[]) {
    this.openOrders = list;
    this.areOrdersKnown = true;
  }
  setShownUpdate(update: OrderUpdate | undefined) {
    this.shownUpdate = update;
  }
  setLatestOrders(orders: ReadonlyMap<number, EngineOrder> | undefined) {
    this.latestOrders = orders;
  }
}
