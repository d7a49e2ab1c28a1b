import type { OpenOrder } from 'engine_model';
import { QOVA_CONFIG } from '@/config/qova_config';
import { alert } from '@/platform/alert';
import { failureText } from '@/services/failure_text';
import { toFixed } from '@/services/trading/decimals';
import { type EngineOrder, getOrderPrice, type SizedOrder } from '@/services/trading/engine_order';
import type { AppStore } from '@/stores/app_store';
import { i18n } from '@/translations';
import { decimal } from '@/utils/decimal';
import { requestNow } from '../requests/request_now';
import { withLoader } from '../requests/with_loader';
import { alertNotSent, type NewOrder, type OrderOutcome, sendOrder } from './send_order';

/** An open order that is about to be replaced. */
export type EditedOrder = {
  /** The open order as it was when the form was opened. */
  stored: SizedOrder;
  /** Initial price in the form: the order's own price, or the one to which the user has dragged it on the chart. */
  price: number;
};

const isSized = (order?: EngineOrder): order is SizedOrder => order?.Quantity !== undefined;

/**
 * Returns the open order that the user edits, and the initial price in the form. Returns undefined if the order is no
 * longer open, or if its quantity is unknown.
 */
export function findEditedOrder(
  order: OpenOrder,
  openOrders: readonly EngineOrder[],
): EditedOrder | undefined {
  const stored = openOrders.find(({ OrderId }) => OrderId === order.orderId);
  if (!isSized(stored)) return undefined;
  return { stored, price: order.price || order.stopPrice || getOrderPrice(stored) };
}

/**
 * A reserve order shows only a part of its quantity in the order book. Returns the fields that keep the rest hidden
 * when the user edits such an order.
 */
export function getDisplayQuantity(
  { DisplayQuantity, Quantity }: SizedOrder,
  order: Pick<NewOrder, 'Quantity'>,
) {
  const isReserve = DisplayQuantity > 0 && DisplayQuantity < Quantity;
  return isReserve && decimal(order.Quantity).gt(DisplayQuantity)
    ? { UseDisplayQuantity: true, DisplayQuantity: toFixed(DisplayQuantity) }
    : undefined;
}

/**
 * Replaces an open order, but only if it hasn't changed since the form was opened. If a part of the order was filled in
 * the meantime, the replacement would buy or sell this part a second time.
 */
export async function replaceOrder(
  appStore: AppStore,
  { stored }: EditedOrder,
  order: NewOrder,
): Promise<OrderOutcome | undefined> {
  const { authStore, tradingStore } = appStore;
  if (!authStore.isSocketSessionConnected) return alertNotSent();
  const request = { OMSId: QOVA_CONFIG.apConfig.omsId, AccountId: order.AccountId };
  const fetchOrders = () => requestNow(appStore, 'GetOpenOrders', request);
  let orders: EngineOrder[];
  try {
    orders = await withLoader(appStore, fetchOrders, { isInvisible: true });
  } catch (failure) {
    if (!appStore.isActive(order.AccountId)) return undefined;
    if (!authStore.isSocketSessionConnected) return alertNotSent();
    alert(i18n.t('advanced_trading:orders.not_edited'), i18n.t(failureText(failure)));
    return { kind: 'not_sent' };
  }
  if (!appStore.isActive(order.AccountId)) return undefined;

  tradingStore.setOpenOrders(orders);
  const current = orders.find(({ OrderId }) => OrderId === stored.OrderId);
  const isSame = (order: SizedOrder) =>
    order.Quantity === stored.Quantity && getOrderPrice(order) === getOrderPrice(stored);
  if (isSized(current) && isSame(current))
    return sendOrder(appStore, {
      ...order,
      ...getDisplayQuantity(current, order),
      OrderIdToReplace: stored.OrderId,
    });
  const reason = i18n.t('advanced_trading:orders.changed');
  alert(i18n.t('advanced_trading:orders.changed_title'), reason);
  // Return `refused`, which closes the order form. Sending the same form again would fail in the same way.
  return { kind: 'refused', reason };
}
