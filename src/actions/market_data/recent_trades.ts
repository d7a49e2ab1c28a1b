import { QOVA_CONFIG } from '@/config/qova_config';
import { type AppStateName, onAppState } from '@/platform/app_state';
import { convertTrades, type TradeValues } from '@/services/trading/trade_rows';
import { type GatewayMessage, WebSocketManager } from '@/services/web_socket_manager';
import type { AppStore } from '@/stores/app_store';
import { onSessionStart } from '../on_session_start';
import { scheduleRetry } from '../retry';

const FIRST_COUNT = 50;
/** Back from the background the app has more urgent things to ask for. */
const RESUME_MS = 4000;

/** The trading store has room for one instrument's trades. */
let followed: Subscription | undefined;

/** Keeps the latest public trades in the trading store, for any number of lists. Gives back the release. */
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

/** Ends an instrument's trades whoever still lists them. Settles once the engine has answered. */
export const endTrades = (appStore: AppStore, instrumentId: number): Promise<unknown> =>
  followed?.instrumentId === instrumentId ? followed.end() : unsubscribe(appStore, instrumentId);

const requestFor = (instrumentId: number) => ({
  OMSId: QOVA_CONFIG.apConfig.omsId,
  InstrumentId: instrumentId,
});

/** A lost connection has ended everything already. What is told in spite of it is dropped. */
const unsubscribe = async ({ authStore }: AppStore, instrumentId: number) =>
  authStore.isSocketSessionConnected &&
  WebSocketManager.request('UnsubscribeTrades', requestFor(instrumentId)).catch(() => undefined);

class Subscription {
  readonly followers = new Set<object>();
  private releases: (() => void)[];
  private isPaused = false;
  private resumption?: ReturnType<typeof setTimeout>;
  private cancelRetry?: () => void;
  private failures = 0;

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

  private async start() {
    const { authStore, tradingStore } = this.appStore;
    this.cancelRetry?.();
    WebSocketManager.subscribe(this, ({ data }) => this.read(data));
    const request = { ...requestFor(this.instrumentId), IncludeLastCount: FIRST_COUNT };
    const trades = await WebSocketManager.request('SubscribeTrades', request).catch(() => undefined);
    if (followed !== this) return;
    this.failures = trades ? 0 : this.failures + 1;
    if (trades) tradingStore.setTrades(this.rowsOf(trades));
    else if (authStore.isSocketSessionConnected && !this.isPaused)
      this.cancelRetry = scheduleRetry(this.appStore, this.failures, () => void this.start());
  }

  private read({ method, data }: GatewayMessage) {
    if (method !== 'TradeDataUpdateEvent') return;
    const { tradingStore } = this.appStore;
    const known = new Set(tradingStore.trades.map(({ TradeId }) => TradeId));
    const news = this.rowsOf(data).filter(({ TradeId }) => !known.has(TradeId));
    if (news.length) tradingStore.setTrades([...news, ...tradingStore.trades]);
  }

  /** Trades of other instruments come by as well. */
  private rowsOf(trades: TradeValues[]) {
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
    this.cancelRetry?.();
    WebSocketManager.unsubscribe(this);
    this.appStore.tradingStore.setTrades([]);
    return unsubscribe(this.appStore, this.instrumentId);
  }
}
