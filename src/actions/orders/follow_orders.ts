import { reaction } from 'mobx';
import { QOVA_CONFIG } from '@/config/qova_config';
import { WebSocketManager } from '@/services/web_socket_manager';
import type { AppStore } from '@/stores/app_store';
import { withRetries } from '../retry';
import { loadLatestOrders, loadOpenOrders } from './load_orders';
import { handleOrderEvent } from './order_events';

const { omsId: OMSId } = QOVA_CONFIG.apConfig;

const loadPositions = withRetries({
  request: ({ userStore }, accountId) => userStore.loadPositions(accountId),
  lifetime: 'engineSession',
});

/**
 * Subscribes to events about the account's orders and balances, and loads both. Subscribes first, so that the app
 * misses no change. If the subscription fails, the next attempt loads everything again.
 */
const startUpdates = withRetries({
  request: (appStore, AccountId) => {
    const subscription = WebSocketManager.request('SubscribeAccountEvents', { OMSId, AccountId });
    void loadPositions(appStore);
    void loadOpenOrders(appStore);
    void loadLatestOrders(appStore);
    return subscription;
  },
  lifetime: 'engineSession',
});

/**
 * Keeps the account's orders and positions up to date on every screen. Loads them again in each engine session, because
 * the engine doesn't repeat missed events. Returns a function that stops the updates.
 */
export function followOrders(appStore: AppStore): () => void {
  const { authStore, userStore, tradingStore } = appStore;
  let unsubscribe: (() => void) | undefined;

  const stop = reaction(
    () => (authStore.isAuthorized && authStore.isSocketSessionConnected ? userStore.accountId : undefined),
    (accountId) => {
      unsubscribe?.();
      unsubscribe = undefined;
      tradingStore.setLatestOrders(undefined);
      if (accountId === undefined) return;
      // Subscribe again in each session, because signing out removes all handlers.
      unsubscribe = WebSocketManager.subscribe('OrderTradeEvent', ({ data }) =>
        handleOrderEvent(appStore, data),
      );
      void startUpdates(appStore);
    },
    { fireImmediately: true },
  );
  return () => {
    stop();
    unsubscribe?.();
  };
}
