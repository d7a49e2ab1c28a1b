/*
 * Turns gateway messages into changes of the stores. A trade asks for the account's position and
 * raises a banner, and an order state changes the list of open orders in place. A cancellation
 * instead has `readOpenOrders` fetch the whole list again.
 */
import { runInAction } from 'mobx';
import { OrderState } from '@/components/list_items/order_item/order_state';
import type { EngineOrder } from '@/components/list_items/order_item/order_texts';
import { ALPHAPOINT_CONFIG } from '@/config/alphapoint_config';
import { QOVA_CONFIG } from '@/config/qova_config';
import { animateLayout } from '@/platform/layout_animation';
import { type GatewayMessage, WebSocketManager } from '@/services/web_socket_manager';
import type { AppStore } from '@/stores/app_store';
import { NotificationType } from '@/stores/notification';
import { phrase } from '@/translations';

const { OrderStateEvent, OrderTradeEvent, CancelOrder } = ALPHAPOINT_CONFIG;

export const PLACED = phrase('Order successfully placed');
const EDITED = phrase('Order successfully edited');

/** Keeps open orders and positions as the engine tells of them. A tap on a banner shows the order. */
export function handleOrderEvent(
  appStore: AppStore,
  { method, data }: GatewayMessage,
  show: (order: EngineOrder) => void,
) {
  const { userStore, tradingStore, utilsStore } = appStore;
  const announce = (messageKey: typeof PLACED) =>
    utilsStore.setTopNotification({
      type: NotificationType.successful,
      messageKey,
      // Holds this message's data, so a tap still works after the order has left the open orders.
      callback: () => show(data),
    });

  // Comes before the account check, so it runs whichever account the message names.
  if (method === CancelOrder) readOpenOrders(appStore);
  // the engine goes on telling of an account that was switched away from
  const account = data?.Account ?? data?.AccountId;
  // A message that names no account passes as one of the current account.
  if (account !== undefined && account !== userStore.accountId) return;

  if (method === OrderTradeEvent) {
    announce(PLACED);
    userStore.getAccountPosition(userStore.accountId);
  }
  if (method !== OrderStateEvent) return;
  const { openOrders } = tradingStore;
  if (data.OrderState === OrderState.Working) {
    // An edited order is recognised by its `OrigOrderId`. With two open orders and one match, one
    // is left, and 1 < 2 announces an edit; with no match, 2 < 2 is false and the order counts as
    // placed.
    const others = openOrders.filter((order) => order.OrigOrderId !== data.OrigOrderId);
    runInAction(() => {
      announce(others.length < openOrders.length ? EDITED : PLACED);
      tradingStore.setOpenOrders([data, ...others]);
    });
  }
  if (data.OrderState === OrderState.FullyExecuted) {
    userStore.getAccountPosition(userStore.accountId);
    tradingStore.setOpenOrders(openOrders.filter((order) => order.OrderId !== data.OrderId));
  }
}

/** Reads the open orders anew; what was known stays when that fails. */
export async function readOpenOrders({ authStore, userStore, tradingStore }: AppStore) {
  // Remembered before the request, so that a reply that arrives after a switch of accounts or a
  // sign-out can be dropped.
  const { accountId } = userStore;
  try {
    const orders = await WebSocketManager.request('GetOpenOrders', {
      OMSId: QOVA_CONFIG.apConfig.omsId,
      AccountId: accountId,
    });
    if (!Array.isArray(orders) || !authStore.isAuthorized || accountId !== userStore.accountId) return;
    animateLayout();
    tradingStore.setOpenOrders(orders);
  } catch {
    // the gateway client has reported it
  }
}
