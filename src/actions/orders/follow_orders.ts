import { reaction } from 'mobx';
import { WebSocketManager } from '@/services/web_socket_manager';
import type { AppStore } from '@/stores/app_store';
import { withRetries } from '../retry';
import { loadLatestOrders, loadOpenOrders } from './load_orders';
import { handleOrderEvent } from './order_events';

const loadPositions = withRetries({
  request: ({ userStore }, accountId) => userStore.loadPositions(accountId),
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
      void loadPositions(appStore);
      void loadOpenOrders(appStore);
      void loadLatestOrders(appStore);
    },
    { fireImmediately: true },
  );
  return () => {
    stop();
    unsubscribe?.();
  };
}
