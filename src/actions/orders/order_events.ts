import { runInAction } from 'mobx';
import { ALPHAPOINT_CONFIG } from '@/config/alphapoint_config';
import type { EngineOrder, EngineTrade } from '@/services/trading/engine_order';
import type { GatewayMessage } from '@/services/web_socket_manager';
import type { AppStore } from '@/stores/app_store';
import { NotificationType } from '@/stores/notification';
import { readOpenOrders } from './read_orders';

const { OrderStateEvent, OrderTradeEvent, CancelOrder } = ALPHAPOINT_CONFIG;

export const PLACED = 'advanced_trading:orders.placed';
const EDITED = 'advanced_trading:orders.edited';

/** The engine goes on telling of an account that was switched away from. */
export function isOwnEvent(
  { userStore }: AppStore,
  data?: { Account?: number; AccountId?: number },
): boolean {
  const account = data?.Account ?? data?.AccountId;
  return account === undefined || account === userStore.accountId;
}

/** Keeps open orders and positions as the engine tells of them. A tap on a banner shows the order. */
export function handleOrderEvent(appStore: AppStore, { method, data }: GatewayMessage) {
  if (method === CancelOrder) void readOpenOrders(appStore);
  if (!isOwnEvent(appStore, data)) return;
  if (method === OrderTradeEvent) handleTrade(appStore, data);
  if (method === OrderStateEvent) handleOrder(appStore, data);
}

/** An order is told of in many events: each part of it that is filled, and the whole. */
const BURST_MS = 200;

let burst: ReturnType<typeof setTimeout> | undefined;

/** Once for all that is told in a moment. */
function readPositions(appStore: AppStore) {
  const { userStore } = appStore;
  if (burst) return;
  burst = setTimeout(() => {
    burst = undefined;
    if (appStore.isActive(userStore.accountId)) userStore.getAccountPosition(userStore.accountId);
  }, BURST_MS);
}

function handleTrade(appStore: AppStore, trade: EngineTrade) {
  appStore.utilsStore.setTopNotification({
    type: NotificationType.successful,
    messageKey: PLACED,
    callback: () => appStore.tradingStore.setShownOrder(trade),
  });
  readPositions(appStore);
}

function handleOrder(appStore: AppStore, order: EngineOrder) {
  const { utilsStore, tradingStore } = appStore;
  const { openOrders, latestOrders } = tradingStore;
  runInAction(() => {
    if (latestOrders) tradingStore.setLatestOrders(new Map(latestOrders).set(order.OrderId, order));
    if (order.OrderState === 'Working') {
      const before = openOrders.find((one) => one.OrigOrderId === order.OrigOrderId);
      // a partial fill of an order that is listed is no news of its own
      if (before?.OrderId !== order.OrderId) {
        utilsStore.setTopNotification({
          type: NotificationType.successful,
          messageKey: before ? EDITED : PLACED,
          callback: () => tradingStore.setShownOrder(order),
        });
      }
      tradingStore.setOpenOrders([
        order,
        ...openOrders.filter((one) => one.OrigOrderId !== order.OrigOrderId),
      ]);
    }
    if (order.OrderState === 'FullyExecuted') {
      tradingStore.setOpenOrders(openOrders.filter((one) => one.OrderId !== order.OrderId));
    }
  });
  if (order.OrderState === 'FullyExecuted') readPositions(appStore);
}
