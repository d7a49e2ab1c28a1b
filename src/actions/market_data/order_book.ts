import { QOVA_CONFIG } from '@/config/qova_config';
import type { Level2Row } from '@/services/level2_row';
import { transformLvl2 } from '@/services/trading/book';
import { type GatewayMessage, WebSocketManager } from '@/services/web_socket_manager';
import type { AppStore } from '@/stores/app_store';
import { applyLevel2 } from '@/stores/apply_level2';
import { Level2Book } from '@/stores/level2_book';
import { onSessionStart } from '../on_session_start';
import { scheduleRetry } from '../retry';

const DEPTH = 50;

export type FollowedBook = {
  readonly book: Level2Book;
  /**
   * Call this when the order book is no longer needed. If no other caller needs it either, asks the engine to stop
   * updating the order book, and resolves once the engine has replied.
   */
  release(): Promise<unknown>;
};

type Follower = { subscription: Subscription };

/** Callers that use an order book, oldest first. The trading store contains the order book of the latest caller. */
let followers: Follower[] = [];

const findSubscription = (instrumentId?: number) =>
  followers.find(({ subscription }) => subscription.instrumentId === instrumentId)?.subscription;

/** Returns an instrument's order book, or undefined if no screen keeps that order book up to date. */
export const getFollowedBook = (instrumentId?: number) => findSubscription(instrumentId)?.book;

/**
 * Keeps an instrument's order book up to date until `release` is called. All callers for an instrument share one
 * subscription, which is renewed in each engine session.
 */
export function followBook(appStore: AppStore, instrumentId: number): FollowedBook {
  const subscription = findSubscription(instrumentId) ?? new Subscription(appStore, instrumentId);
  const follower = { subscription };
  followers = [...followers, follower];
  showLatestBook(appStore);
  return { book: subscription.book, release: () => release(appStore, follower) };
}

async function release(appStore: AppStore, follower: Follower) {
  const { subscription } = follower;
  if (!followers.includes(follower)) return;
  followers = followers.filter((one) => one !== follower);
  showLatestBook(appStore);
  if (!followers.some((one) => one.subscription === subscription)) await subscription.end();
}

const showLatestBook = ({ tradingStore }: AppStore) =>
  tradingStore.setBook(followers.at(-1)?.subscription.book ?? new Level2Book());

const isSameUpdate = (a: Level2Row, b?: Level2Row) =>
  a.MDUpdateID === b?.MDUpdateID &&
  a.ActionDateTime === b.ActionDateTime &&
  a.Price === b.Price &&
  a.Quantity === b.Quantity;

class Subscription {
  readonly book = new Level2Book();
  private stop: () => void;
  private cancelRetry?: () => void;
  /** Updates to the order book that arrived before the order book itself. */
  private earlyUpdates: Level2Row[] = [];
  /**
   * Latest update to the order book. Used to ignore an update that arrives twice, because it could add the same price
   * level twice.
   */
  private latestUpdate?: Level2Row;

  constructor(
    private appStore: AppStore,
    readonly instrumentId: number,
  ) {
    this.stop = onSessionStart(
      appStore,
      () => void this.start(),
      () => this.pause(),
    );
  }

  private get request() {
    return { OMSId: QOVA_CONFIG.apConfig.omsId, InstrumentId: this.instrumentId };
  }

  private async start(attempt = 1) {
    WebSocketManager.subscribe(this, ({ data }) => this.handleMessage(data));
    try {
      const rows = await WebSocketManager.request('SubscribeLevel2', { ...this.request, Depth: DEPTH });
      if (!rows.length) this.applySnapshot([]);
    } catch {
      const isFollowed = followers.some(({ subscription }) => subscription === this);
      // Don't request the order book again if no screen uses it any more. After a lost connection, don't retry either,
      // because `start` runs again in the next engine session.
      if (!isFollowed || !this.appStore.authStore.isSocketSessionConnected) return;
      this.book.clear();
      this.cancelRetry = scheduleRetry(this.appStore, attempt, () => void this.start(attempt + 1));
    }
  }

  /**
   * Stops updating the order book until the next engine session. Keeps its visible rows, because a closing screen may
   * still show them.
   */
  private pause() {
    this.cancelRetry?.();
    this.earlyUpdates = [];
    this.book.pause();
  }

  /** Updates the order book when the engine sends a message about it. Ignores messages about other instruments. */
  private handleMessage({ method, data }: GatewayMessage) {
    if ((method !== 'SubscribeLevel2' && method !== 'Level2UpdateEvent') || !data) return;
    const rows = transformLvl2(data).filter((row) => row.ProductPairCode === this.instrumentId);
    const [first] = rows;
    if (!first) return;
    if (method === 'SubscribeLevel2') this.applySnapshot(rows);
    else if (!isSameUpdate(first, this.latestUpdate)) {
      this.latestUpdate = first;
      if (this.book.isLive) this.book.updateLvl2Data(rows);
      else this.earlyUpdates.push(...rows);
    }
  }

  /**
   * Stores the order book that the engine has sent. Also applies updates that arrived before the order book but are
   * newer.
   */
  private applySnapshot(rows: Level2Row[]) {
    const latest = Math.max(...rows.map(({ MDUpdateID }) => MDUpdateID));
    const newer = this.earlyUpdates.filter(({ MDUpdateID }) => MDUpdateID > latest);
    this.book.setLvl2Data(applyLevel2(rows, newer));
    this.earlyUpdates = [];
  }

  async end() {
    this.stop();
    WebSocketManager.unsubscribe(this);
    this.pause();
    if (!this.appStore.authStore.isSocketSessionConnected) return;
    // If unsubscribing fails, the engine continues to send updates, which the app ignores.
    await WebSocketManager.request('UnsubscribeLevel2', this.request).catch(() => undefined);
  }
}
