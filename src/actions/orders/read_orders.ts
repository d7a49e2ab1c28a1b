import { QOVA_CONFIG } from '@/config/qova_config';
import { animateLayout } from '@/platform/layout_animation';
import type { EngineOrder } from '@/services/trading/engine_order';
import { WebSocketManager } from '@/services/web_socket_manager';
import type { AppStore } from '@/stores/app_store';
import { newestFirst } from '@/utils/newest_first';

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

/** Orders of a page; a shorter one is the last. */
export const PAGE_SIZE = 40;

const readPage = (AccountId: number, StartIndex: number) =>
  WebSocketManager.request('GetOrderHistory', { OMSId, AccountId, StartIndex, limit: PAGE_SIZE });

const byAge = (a: EngineOrder, b: EngineOrder) => b.ReceiveTime - a.ReceiveTime || b.OrderId - a.OrderId;

/**
 * An account's latest orders, the newest first. Nothing says with which end the engine begins: unless the newest come
 * first, its list is read whole, and else until it reaches what was `known`.
 */
async function readNewest(accountId: number, known?: ReadonlySet<number>): Promise<EngineOrder[]> {
  const orders = new Map<number, EngineOrder>();
  for (let from = 0; ; from += PAGE_SIZE) {
    const page = await readPage(accountId, from);
    const count = orders.size;
    for (const order of page) orders.set(order.OrderId, order);
    const [first] = page;
    const last = page.at(-1);
    const isNewestFirst = first && last && byAge(first, last) < 0;
    const isEnough = isNewestFirst && (!known || page.some(({ OrderId }) => known.has(OrderId)));
    if (isEnough || page.length < PAGE_SIZE || orders.size === count) return [...orders.values()].sort(byAge);
  }
}

/** Gives the pages of an account's order history, the newest orders first. */
export const orderPages = (accountId: number) =>
  newestFirst({
    size: PAGE_SIZE,
    read: (from) => readPage(accountId, from),
    timeOf: ({ ReceiveTime }: EngineOrder) => ReceiveTime,
  });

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
