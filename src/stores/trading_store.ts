import { makeAutoObservable, observableRef } from 'mobx';
import type { Level2Row } from '@/services/level2_row';
import { applyLevel2 } from './level2_buffer';

/** How long a book may lag behind the engine, so that screens aren't redrawn with every update. */
const FLUSH_MS = 1500;

/** An open order, a trade: the engine's own fields, read by the screens that list them. */
export type EngineRecord = Record<string, unknown>;

/** The order book, the trades and the open orders of the trading screens. */
export class TradingStore {
  lvl2Data: Level2Row[] = [];
  trades: EngineRecord[] = [];
  openOrders: EngineRecord[] = [];

  /** Every update so far; `lvl2Data` gets it at the next flush. */
  lvl2DataHold: Level2Row[] = [];
  timer: ReturnType<typeof setInterval> | null = null;

  constructor() {
    makeAutoObservable(
      this,
      {
        lvl2Data: observableRef,
        trades: observableRef,
        openOrders: observableRef,
        lvl2DataHold: false,
        timer: false,
      },
      { autoBind: true },
    );
  }

  /** Takes a snapshot at once; an empty one also ends the flushing. */
  setLvl2Data(rows: Level2Row[]) {
    this.lvl2Data = rows;
    this.lvl2DataHold = rows;
    if (rows.length || !this.timer) return;
    clearInterval(this.timer);
    this.timer = null;
  }

  updateLvl2Data(updates: Level2Row[]) {
    this.lvl2DataHold = applyLevel2(this.lvl2DataHold, updates);
    if (updates.length && !this.timer) this.timer = setInterval(this.update, FLUSH_MS);
  }

  update() {
    this.lvl2Data = this.lvl2DataHold;
  }

  /** Leaves no order and no trade of the account in memory. */
  forgetAccount() {
    this.openOrders = [];
    this.trades = [];
  }

  setTrades(list: EngineRecord[]) {
    this.trades = list;
  }
  setOpenOrders(list: EngineRecord[]) {
    this.openOrders = list;
  }
}
