import { QOVA_CONFIG } from '@/config/qova_config';
import type { Level2Row } from '@/services/level2_row';
import { transformLvl2 } from '@/services/trading/book';
import { type GatewayMessage, WebSocketManager } from '@/services/web_socket_manager';
import type { AppStore } from '@/stores/app_store';
import { Level2Book } from '@/stores/level2_book';
import { applyLevel2 } from '@/stores/level2_buffer';
import { onSessionStart } from '../on_session_start';
import { scheduleRetry } from '../retry';

const DEPTH = 50;

export type FollowedBook = {
  readonly book: Level2Book;
  /** Settles once the engine has answered the end of the subscription. */
  release(): Promise<unknown>;
};

type Follower = { subscription: Subscription };

/** The latest last: the trading store shows that one's book. */
let followers: Follower[] = [];

/**
 * Follows an instrument's book until it is released. Whoever follows the same one shares its subscription, which is
 * renewed with each session of the engine.
 */
export function followBook(appStore: AppStore, instrumentId: number): FollowedBook {
  const other = followers.find(({ subscription }) => subscription.instrumentId === instrumentId);
  const subscription = other?.subscription ?? new Subscription(appStore, instrumentId);
  const follower = { subscription };
  followers = [...followers, follower];
  showLast(appStore);
  return { book: subscription.book, release: () => release(appStore, follower) };
}

async function release(appStore: AppStore, follower: Follower) {
  const { subscription } = follower;
  if (!followers.includes(follower)) return;
  followers = followers.filter((one) => one !== follower);
  showLast(appStore);
  if (!followers.some((one) => one.subscription === subscription)) await subscription.end();
}

const showLast = ({ tradingStore }: AppStore) =>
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
  private failures = 0;
  /** Updates that overtook the book. */
  private early: Level2Row[] = [];
  private latest?: Level2Row;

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

  private async start() {
    WebSocketManager.subscribe(this, ({ data }) => this.read(data));
    try {
      const rows = await WebSocketManager.request('SubscribeLevel2', { ...this.request, Depth: DEPTH });
      this.failures = 0;
      if (!rows.length) this.begin([]);
    } catch {
      const isFollowed = followers.some(({ subscription }) => subscription === this);
      if (!isFollowed || !this.appStore.authStore.isSocketSessionConnected) return; // a next session begins anew
      this.book.forget();
      this.failures += 1;
      this.cancelRetry = scheduleRetry(this.appStore, this.failures, () => void this.start());
    }
  }

  /** What is drawn stays, also on a screen that is leaving. */
  private pause() {
    this.cancelRetry?.();
    this.early = [];
    this.book.pause();
  }

  /** Frames of other books come by as well. */
  private read({ method, data }: GatewayMessage) {
    if ((method !== 'SubscribeLevel2' && method !== 'Level2UpdateEvent') || !data) return;
    const rows = transformLvl2(data).filter((row) => row.ProductPairCode === this.instrumentId);
    const [first] = rows;
    if (!first) return;
    if (method === 'SubscribeLevel2') this.begin(rows);
    else if (!isSameUpdate(first, this.latest)) {
      this.latest = first; // told twice, a new level would stand twice in the book
      if (this.book.isLive) this.book.updateLvl2Data(rows);
      else this.early.push(...rows);
    }
  }

  /** The book may be older than updates that came before it. */
  private begin(rows: Level2Row[]) {
    const latest = Math.max(...rows.map(({ MDUpdateID }) => MDUpdateID));
    const newer = this.early.filter(({ MDUpdateID }) => MDUpdateID > latest);
    this.book.setLvl2Data(applyLevel2(rows, newer));
    this.early = [];
  }

  async end() {
    this.stop();
    WebSocketManager.unsubscribe(this);
    this.pause();
    if (!this.appStore.authStore.isSocketSessionConnected) return;
    await WebSocketManager.request('UnsubscribeLevel2', this.request).catch(() => undefined); // its rows are dropped
  }
}
