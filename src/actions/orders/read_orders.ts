import { QOVA_CONFIG } from '@/config/qova_config';
import { animateLayout } from '@/platform/layout_animation';
import type { EngineOrder } from '@/services/trading/engine_order';
import { WebSocketManager } from '@/services/web_socket_manager';
import type { AppStore } from '@/stores/app_store';
import { type ListSource, newestFirst } from '@/utils/newest_first';

const { omsId: OMSId } = QOVA_CONFIG.apConfig;

/** Reads the open orders anew; what was known stays when that fails. */
export async function readOpenOrders(appStore: AppStore): Promise<void> {
  const { userStore, tradingStore } = appStore;
  const { accountId } = userStore;
  const before = tradingStore.openOrders;
  const request = WebSocketManager.request('GetOpenOrders', { OMSId, AccountId: accountId });
  const orders = await request.catch(() => undefined); // the gateway client has reported it
  if (!orders || !appStore.isActive(accountId)) return;
  if (tradingStore.openOrders !== before) {
    await readOpenOrders(appStore); // an event has told something newer
    return;
  }
  animateLayout();
  tradingStore.setOpenOrders(orders);
}

const PAGE_SIZE = 40;

/** All orders that an account has sent, in pages. Nothing says with which end the engine begins. */
export const orderHistory = (AccountId: number): ListSource<EngineOrder> => ({
  size: PAGE_SIZE,
  read: (StartIndex) =>
    WebSocketManager.request('GetOrderHistory', { OMSId, AccountId, StartIndex, limit: PAGE_SIZE }),
  timeOf: ({ ReceiveTime }) => ReceiveTime,
});

const byAge = (a: EngineOrder, b: EngineOrder) => b.ReceiveTime - a.ReceiveTime || b.OrderId - a.OrderId;

/** An account's latest orders, the newest first: one page, or as many as it takes to reach what was `known`. */
async function readNewest(accountId: number, known?: ReadonlySet<number>): Promise<EngineOrder[]> {
  const read = newestFirst(orderHistory(accountId));
  const orders = new Map<number, EngineOrder>();
  for (let from = 0; ; from += PAGE_SIZE) {
    const page = await read(from);
    if (known && page.includes(undefined)) throw new Error('One of the orders that may be new has no id');
    const count = orders.size;
    for (const order of page) if (order) orders.set(order.OrderId, order);
    const isEnough = !known || page.some((order) => order && known.has(order.OrderId));
    if (isEnough || page.length < PAGE_SIZE || orders.size === count) return [...orders.values()].sort(byAge);
  }
}

/** The latest orders, with all that came after the known ones; nothing when they can't be read. */
export const readLatestOrders = (accountId: number, known?: ReadonlySet<number>) =>
  readNewest(accountId, known).catch(() => undefined);

/** By these an order that is sent later can be told from earlier ones. */
export async function loadLatestOrders(appStore: AppStore): Promise<void> {
  const { userStore, tradingStore } = appStore;
  const { accountId } = userStore;
  const orders = await readLatestOrders(accountId);
  if (orders && appStore.isActive(accountId)) {
    tradingStore.setLatestOrders(new Map(orders.map((order) => [order.OrderId, order])));
  }
}
