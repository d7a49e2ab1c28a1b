import { QOVA_CONFIG } from '@/config/qova_config';
import { type AppStateName, onAppState } from '@/platform/app_state';
import { convertTrades, type TradeRow, type TradeValues } from '@/services/trading/trade_rows';
import { type GatewayMessage, WebSocketManager } from '@/services/web_socket_manager';
import type { AppStore } from '@/stores/app_store';
import { uniqueBy } from '@/utils/unique_by';
import { onSessionStart } from '../on_session_start';
import { scheduleRetry } from '../retry';

const FIRST_COUNT = 50;
/** Trades that arrive within this time, in ms, are shown together, because each update renders the list again. */
const COLLECT_MS = 250;
/** Number of trades to keep. Without this limit, the list would grow for as long as the market is open. */
const MAX_COUNT = 500;
/** Delay in ms before trades load after the app returns to the foreground, so that more urgent requests come first. */
const RESUME_MS = 4000;

/**
 * Subscription to an instrument's trades. Only one exists at a time, because the trading store holds the trades of only
 * one instrument.
 */
let followed: Subscription | undefined;

/**
 * Keeps an instrument's latest public trades in the trading store, for one list on the screen. Returns a function that
 * the list calls when it no longer needs the trades. The updates end when no list needs them.
 */
export function followTrades(appStore: AppStore, instrumentId: number): () => void {
  if (followed?.instrumentId !== instrumentId) {
    void followed?.end();
    followed = new Subscription(appStore, instrumentId);
  }
  const subscription = followed;
  const follower = {};
  subscription.followers.add(follower);
  return () => {
    if (subscription.followers.delete(follower) && !subscription.followers.size) void subscription.end();
  };
}

/**
 * Ends the subscription to an instrument's trades, even if lists still show them. Resolves once the engine has replied.
 */
export const endTrades = (appStore: AppStore, instrumentId: number): Promise<unknown> =>
  followed?.instrumentId === instrumentId ? followed.end() : unsubscribe(appStore, instrumentId);

const createRequest = (instrumentId: number) => ({
  OMSId: QOVA_CONFIG.apConfig.omsId,
  InstrumentId: instrumentId,
});

/**
 * Asks the engine to stop sending trades. This isn't necessary without an engine session, because subscriptions end
 * with their session. If the request fails, the app ignores further trades.
 */
const unsubscribe = async ({ authStore }: AppStore, instrumentId: number) =>
  authStore.isSocketSessionConnected &&
  WebSocketManager.request('UnsubscribeTrades', createRequest(instrumentId)).catch(() => undefined);

class Subscription {
  readonly followers = new Set<object>();
  private releases: (() => void)[];
  private isPaused = false;
  private resumption?: ReturnType<typeof setTimeout>;
  private cancelRetry?: () => void;
  /** Trades that have arrived but aren't shown yet. */
  private newTrades: TradeRow[] = [];
  private display?: ReturnType<typeof setTimeout>;

  constructor(
    private appStore: AppStore,
    readonly instrumentId: number,
  ) {
    this.releases = [
      onAppState((state) => this.changeAppState(state)),
      onSessionStart(appStore, () => {
        if (!this.isPaused) void this.start();
      }),
    ];
  }

  private async start(attempt = 1) {
    const { authStore } = this.appStore;
    this.cancelRetry?.();
    WebSocketManager.subscribe(this, ({ data }) => this.handleMessage(data));
    const request = { ...createRequest(this.instrumentId), IncludeLastCount: FIRST_COUNT };
    const trades = await WebSocketManager.request('SubscribeTrades', request).catch(() => undefined);
    if (followed !== this) return;
    if (trades) this.showFirstTrades(this.parseRows(trades));
    else if (authStore.isSocketSessionConnected && !this.isPaused)
      this.cancelRetry = scheduleRetry(this.appStore, attempt, () => void this.start(attempt + 1));
  }

  /** Replaces the list with the engine's reply. Keeps newer trades, whose events have arrived before a late reply. */
  private showFirstTrades(rows: TradeRow[]) {
    const { tradingStore } = this.appStore;
    const latestId = rows[0]?.TradeId ?? 0;
    tradingStore.setTrades([...tradingStore.trades.filter(({ TradeId }) => TradeId > latestId), ...rows]);
  }

  private handleMessage({ method, data }: GatewayMessage) {
    if (method !== 'TradeDataUpdateEvent') return;
    this.newTrades.push(...this.parseRows(data));
    this.display ??= setTimeout(() => this.showNewTrades(), COLLECT_MS);
  }

  /** Adds the new trades to the list. Events can arrive twice or in the wrong order. */
  private showNewTrades() {
    const { tradingStore } = this.appStore;
    const trades = uniqueBy([...this.newTrades, ...tradingStore.trades], ({ TradeId }) => TradeId);
    this.newTrades = [];
    this.display = undefined;
    if (trades.length === tradingStore.trades.length) return;
    tradingStore.setTrades(trades.sort((a, b) => b.TradeId - a.TradeId).slice(0, MAX_COUNT));
  }

  /**
   * Converts trades from the engine to rows for the trading store. Leaves out trades of instruments other than the
   * subscribed one.
   */
  private parseRows(trades: TradeValues[]) {
    return convertTrades(trades).filter((row) => row.ProductPairCode === this.instrumentId);
  }

  private changeAppState(state: AppStateName) {
    clearTimeout(this.resumption);
    if (state === 'background') {
      this.isPaused = true;
      this.cancelRetry?.();
      WebSocketManager.unsubscribe(this);
      void unsubscribe(this.appStore, this.instrumentId);
    } else if (state === 'active' && this.isPaused) {
      this.resumption = setTimeout(() => {
        this.isPaused = false;
        if (this.appStore.authStore.isSocketSessionConnected) void this.start();
      }, RESUME_MS);
    }
  }

  end(): Promise<unknown> {
    if (followed !== this) return Promise.resolve();
    followed = undefined;
    for (const release of this.releases) release();
    clearTimeout(this.resumption);
    clearTimeout(this.display);
    this.cancelRetry?.();
    WebSocketManager.unsubscribe(this);
    this.appStore.tradingStore.setTrades([]);
    return unsubscribe(this.appStore, this.instrumentId);
  }
}
