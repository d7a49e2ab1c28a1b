import { makeAutoObservable, observableRef } from 'mobx';
import type { Level2Row } from '@/services/level2_row';
import type { EngineOrder } from '@/services/trading/engine_order';
import type { TradeRow } from '@/services/trading/trade_rows';
import { Level2Book } from './level2_book';
import type { OrderUpdate } from './order_update';

/** Order book, trades and open orders of the trading screens. */
export class TradingStore {
  /** Order book of the trading screen that was opened last. */
  book = new Level2Book();
  trades: TradeRow[] = [];
  openOrders: EngineOrder[] = [];
  /** True once the open orders have loaded. Until then, `openOrders` is empty. */
  haveOrdersLoaded = false;
  /** Latest orders of the account by order id, updated by events. Undefined until loaded. */
  latestOrders?: ReadonlyMap<number, EngineOrder> = undefined;

  /** Order change whose banner the user has tapped. A sheet shows its details. */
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

  clearAccount() {
    this.openOrders = [];
    this.haveOrdersLoaded = false;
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
    this.haveOrdersLoaded = true;
  }
  setShownUpdate(update: OrderUpdate | undefined) {
    this.shownUpdate = update;
  }
  setLatestOrders(orders: ReadonlyMap<number, EngineOrder> | undefined) {
    this.latestOrders = orders;
  }
}
