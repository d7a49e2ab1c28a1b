import { makeAutoObservable, observableRef } from 'mobx';
import type { Level2Row } from '@/services/level2_row';
import { applyLevel2 } from './level2_buffer';

/** How long the drawn rows may lag behind the engine, so that screens aren't redrawn with every update. */
const FLUSH_MS = 1500;

/** An instrument's order book: what is drawn of it, and what it is by now. */
export class Level2Book {
  lvl2Data: Level2Row[] = [];
  /** Every update so far, to price an order by; `lvl2Data` gets it at the next flush. */
  lvl2DataHold: Level2Row[] = [];
  /** The engine has sent the book in this session, and tells what changes. */
  isLive = false;
  timer: ReturnType<typeof setInterval> | null = null;

  constructor() {
    makeAutoObservable(
      this,
      { lvl2Data: observableRef, lvl2DataHold: false, timer: false },
      { autoBind: true },
    );
  }

  /** What is drawn; nothing where the engine hasn't told the book. */
  get known(): Level2Row[] | undefined {
    return this.isLive || this.lvl2Data.length ? this.lvl2Data : undefined;
  }

  /** Takes a snapshot at once; an empty one also ends the flushing. */
  setLvl2Data(rows: Level2Row[]) {
    this.isLive = true;
    this.lvl2Data = rows;
    this.lvl2DataHold = rows;
    if (!rows.length) this.stopFlushing();
  }

  updateLvl2Data(updates: Level2Row[]) {
    this.lvl2DataHold = applyLevel2(this.lvl2DataHold, updates);
    if (updates.length && !this.timer) this.timer = setInterval(this.update, FLUSH_MS);
  }

  update() {
    this.lvl2Data = this.lvl2DataHold;
  }

  /** The engine has stopped telling: what is drawn stays, but nothing is priced by it. */
  pause() {
    this.isLive = false;
    this.lvl2DataHold = [];
    this.stopFlushing();
  }

  /** The engine doesn't tell it: there is nothing to draw either. */
  forget() {
    this.pause();
    this.lvl2Data = [];
  }

  private stopFlushing() {
    if (this.timer) clearInterval(this.timer);
    this.timer = null;
  }
}
