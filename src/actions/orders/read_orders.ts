import { QOVA_CONFIG } from '@/config/qova_config';
import { animateLayout } from '@/platform/layout_animation';
import type { EngineOrder } from '@/services/trading/engine_order';
import { WebSocketManager } from '@/services/web_socket_manager';
import type { AppStore } from '@/stores/app_store';

const { omsId: OMSId } = QOVA_CONFIG.apConfig;

/** Reads the open orders anew; what was known stays when that fails. */
export async function readOpenOrders(appStore: AppStore): Promise<void> {
  const { userStore, tradingStore } = appStore;
  const { accountId } = userStore;
  const before = tradingStore.openOrders;
  const request = WebSocketManager.request('GetOpenOrders', { OMSId, AccountId: accountId });
  const orders = await request.catch(() => undefined); // the gateway client has reported it
  if (!Array.isArray(orders) || !appStore.isActive(accountId)) return;
  if (tradingStore.openOrders !== before) {
    await readOpenOrders(appStore); // an event has told something newer
    return;
  }
  animateLayout();
  tradingStore.setOpenOrders(orders);
}

/** The account's latest orders, the newest first; nothing when they can't be read. */
export async function readLatestOrders(accountId: number): Promise<EngineOrder[] | undefined> {
  const page = { OMSId, AccountId: accountId, StartIndex: 0, limit: 40 };
  const orders = await WebSocketManager.request('GetOrderHistory', page).catch(() => undefined);
  return Array.isArray(orders) ? orders : undefined;
}

/** By these an order that is sent later can be told from earlier ones. */
export async function loadLatestOrders(appStore: AppStore): Promise<void> {
  const { userStore, tradingStore } = appStore;
  const { accountId } = userStore;
  const orders = await readLatestOrders(accountId);
  if (orders && appStore.isActive(accountId)) {
    tradingStore.setLatestOrders(new Map(orders.map((order) => [order.OrderId, order])));
  }
}
