import { makeAutoObservable, observableRef } from 'mobx';
import type { Level2Row } from '@/services/level2_row';
import { applyLevel2 } from './apply_level2';

/** Time in ms between updates of the visible rows, so that screens don't render at every event. */
const FLUSH_MS = 1500;

/** Order book of an instrument. Holds the latest rows, and the rows that screens show, which change less often. */
export class Level2Book {
  lvl2Data: Level2Row[] = [];
  /** Latest rows, used to calculate order prices. A timer copies them to `lvl2Data`, which screens show. */
  lvl2DataHold: Level2Row[] = [];
  /** True while the engine keeps the order book up to date in the current session. */
  isLive = false;
  timer: ReturnType<typeof setInterval> | null = null;

  constructor() {
    makeAutoObservable(
      this,
      { lvl2Data: observableRef, lvl2DataHold: false, timer: false },
      { autoBind: true },
    );
  }

  /** Visible rows. Undefined until the engine has sent the order book. */
  get visibleRows(): Level2Row[] | undefined {
    return this.isLive || this.lvl2Data.length ? this.lvl2Data : undefined;
  }

  /** Replaces all rows at once. If `rows` is empty, also stops the timer that updates the visible rows. */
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

  /**
   * Marks the order book as outdated. Call this when the engine stops sending updates. The rows stay visible, but are
   * no longer used to calculate order prices.
   */
  pause() {
    this.isLive = false;
    this.lvl2DataHold = [];
    this.stopFlushing();
  }

  /** Clears the order book, including the visible rows. Call this if the engine refuses to send it. */
  clear() {
    this.pause();
    this.lvl2Data = [];
  }

  private stopFlushing() {
    if (this.timer) clearInterval(this.timer);
    this.timer = null;
  }
}
