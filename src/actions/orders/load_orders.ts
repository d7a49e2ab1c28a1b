import { compareStructural } from 'mobx';
import { QOVA_CONFIG } from '@/config/qova_config';
import { animateLayout } from '@/platform/layout_animation';
import type { EngineOrder } from '@/services/trading/engine_order';
import { WebSocketManager } from '@/services/web_socket_manager';
import type { AppStore } from '@/stores/app_store';
import type { ListSource } from '@/utils/list_source';
import { newestFirst } from '@/utils/newest_first';
import { withRetries } from '../retry';

const { omsId: OMSId } = QOVA_CONFIG.apConfig;

export const loadOpenOrders = withRetries({
  request: fetchOpenOrders,
  apply: ({ tradingStore }, orders) => {
    const { haveOrdersLoaded, openOrders } = tradingStore;
    // Keep the records of unchanged orders, because new records would make all rows render again.
    if (haveOrdersLoaded && compareStructural(orders, openOrders)) return;
    animateLayout();
    tradingStore.setOpenOrders(orders);
  },
  lifetime: 'engineSession',
});

async function fetchOpenOrders(appStore: AppStore, AccountId: number): Promise<EngineOrder[]> {
  const { tradingStore } = appStore;
  const before = tradingStore.openOrders;
  const orders = await WebSocketManager.request('GetOpenOrders', { OMSId, AccountId });
  // If an event has changed the open orders during the request, the reply is outdated.
  const isOutdated = tradingStore.openOrders !== before && appStore.isActive(AccountId);
  return isOutdated ? fetchOpenOrders(appStore, AccountId) : orders;
}

const PAGE_SIZE = 40;

/** Returns a source that loads an account's order history page by page, sorted as the engine lists it. */
export const createOrderHistorySource = (AccountId: number): ListSource<EngineOrder> => ({
  size: PAGE_SIZE,
  fetchPage: (StartIndex) =>
    WebSocketManager.request('GetOrderHistory', { OMSId, AccountId, StartIndex, limit: PAGE_SIZE }),
});

const byAge = (a: EngineOrder, b: EngineOrder) => b.ReceiveTime - a.ReceiveTime || b.OrderId - a.OrderId;

/**
 * Returns an account's latest orders, newest first. Loads one page. With `known` order ids, loads more pages until it
 * finds one of these orders. It doesn't matter whether the engine lists the oldest or the newest order first.
 */
async function fetchNewest(accountId: number, known?: ReadonlySet<number>): Promise<EngineOrder[]> {
  const timeOf = ({ ReceiveTime }: EngineOrder) => ReceiveTime;
  const read = newestFirst({ ...createOrderHistorySource(accountId), timeOf });
  const orders = new Map<number, EngineOrder>();
  for (let from = 0; ; from += PAGE_SIZE) {
    const page = await read(from);
    if (known && page.includes(undefined)) throw new Error('An order that may be new has no ID');
    const count = orders.size;
    for (const order of page) if (order) orders.set(order.OrderId, order);
    const isEnough = !known || page.some((order) => order && known.has(order.OrderId));
    if (isEnough || page.length < PAGE_SIZE || orders.size === count) return [...orders.values()].sort(byAge);
  }
}

/**
 * Returns the account's latest orders, or undefined if the request fails. With `known` order ids, loads more pages
 * until it finds one of these orders.
 */
export const fetchLatestOrders = (accountId: number, known?: ReadonlySet<number>) =>
  fetchNewest(accountId, known).catch(() => undefined);

/**
 * Loads the account's latest orders. If the reply to a new order is lost, a comparison with this list shows whether the
 * order was placed.
 */
export const loadLatestOrders = withRetries({
  request: async (_, accountId) => {
    // Orders that events report during the request can be missing from its reply.
    const updates: EngineOrder[] = [];
    const stopListening = WebSocketManager.subscribe(updates, ({ data: { method, data } }) => {
      if (method === 'OrderStateEvent' && data.Account === accountId) updates.push(data);
    });
    return [...(await fetchNewest(accountId).finally(stopListening)), ...updates];
  },
  apply: ({ tradingStore }, orders) =>
    tradingStore.setLatestOrders(new Map(orders.map((order) => [order.OrderId, order]))),
  lifetime: 'engineSession',
});
