import { runInAction } from 'mobx';
import type { EngineOrder } from '@/services/trading/engine_order';
import type { GatewayMessage } from '@/services/web_socket_manager';
import type { AppStore } from '@/stores/app_store';
import { loadOpenOrders } from './load_orders';

/** Returns false for events of another account. The engine still sends them after the user has switched accounts. */
export function isOwnEvent(
  { userStore }: AppStore,
  data?: { Account?: number; AccountId?: number },
): boolean {
  const account = data?.Account ?? data?.AccountId;
  return account === undefined || account === userStore.accountId;
}

/** Time in ms during which cancellations are collected, so that several at once cause only one request. */
const COLLECT_MS = 200;
let isReloadPlanned = false;

function reloadOpenOrdersSoon(appStore: AppStore) {
  if (isReloadPlanned) return;
  isReloadPlanned = true;
  setTimeout(() => {
    isReloadPlanned = false;
    void loadOpenOrders(appStore);
  }, COLLECT_MS);
}

/** Updates open orders and shows banners when the engine sends an event about an order. */
export function handleOrderEvent(appStore: AppStore, { method, data }: GatewayMessage) {
  if (method === 'CancelOrder') void loadOpenOrders(appStore);
  if (method === 'OrderTradeEvent' && isOwnEvent(appStore, data)) appStore.orderBanners.add({ trade: data });
  if (method === 'OrderStateEvent' && isOwnEvent(appStore, data)) handleOrder(appStore, data);
}

function handleOrder(appStore: AppStore, order: EngineOrder) {
  appStore.orderBanners.add({ order });
  // Load the open orders instead of removing the cancelled order here. If the user has edited an order, the engine
  // first reports the old order as cancelled, and the banner for the new order depends on the old one.
  if (order.OrderState === 'Canceled') reloadOpenOrdersSoon(appStore);
  const { tradingStore } = appStore;
  const { openOrders, latestOrders } = tradingStore;
  runInAction(() => {
    if (latestOrders) tradingStore.setLatestOrders(new Map(latestOrders).set(order.OrderId, order));
    if (order.OrderState === 'Working') {
      tradingStore.setOpenOrders([
        order,
        ...openOrders.filter((one) => one.OrigOrderId !== order.OrigOrderId),
      ]);
    }
    if (order.OrderState === 'FullyExecuted') {
      tradingStore.setOpenOrders(openOrders.filter((one) => one.OrderId !== order.OrderId));
    }
  });
}
