import type { OpenOrder } from 'engine_model';
import { QOVA_CONFIG } from '@/config/qova_config';
import { alert } from '@/platform/alert';
import { toFixed } from '@/services/trading/decimals';
import { type EngineOrder, priceOfOrder, type SizedOrder } from '@/services/trading/engine_order';
import { WebSocketManager } from '@/services/web_socket_manager';
import type { AppStore } from '@/stores/app_store';
import { i18n } from '@/translations';
import { decimal } from '@/utils/decimal';
import { underCover } from '../requests/under_cover';
import { type NewOrder, type OrderOutcome, sendOrder, tellNotSent } from './send_order';

/** An open order that is about to be replaced. */
export type EditedOrder = {
  /** As it stood when the form was opened. */
  stored: SizedOrder;
  /** The price to begin with: the order's own, or the one to which it was dragged. */
  price: number;
};

const isSized = (order?: EngineOrder): order is SizedOrder => order?.Quantity !== undefined;

/** Nothing when the order isn't open any more, or nobody knows how much of it is. */
export function editedOrder(order: OpenOrder, openOrders: readonly EngineOrder[]): EditedOrder | undefined {
  const stored = openOrders.find(({ OrderId }) => OrderId === order.orderId);
  if (!isSized(stored)) return undefined;
  return { stored, price: order.price || order.stopPrice || priceOfOrder(stored) };
}

/** What a reserve order doesn't show in the book stays hidden when the order is changed. */
export function stillHidden({ DisplayQuantity, Quantity }: SizedOrder, order: Pick<NewOrder, 'Quantity'>) {
  const isReserve = DisplayQuantity > 0 && DisplayQuantity < Quantity;
  return isReserve && decimal(order.Quantity).gt(DisplayQuantity)
    ? { UseDisplayQuantity: true, DisplayQuantity: toFixed(DisplayQuantity) }
    : undefined;
}

/**
 * Puts an order in the place of an open one, which must still be as it was when the form was opened: what was filled
 * meanwhile would be bought again.
 */
export async function replaceOrder(
  appStore: AppStore,
  { stored }: EditedOrder,
  order: NewOrder,
): Promise<OrderOutcome | undefined> {
  const { authStore, tradingStore } = appStore;
  if (!authStore.isSocketSessionConnected) return tellNotSent();
  const request = { OMSId: QOVA_CONFIG.apConfig.omsId, AccountId: order.AccountId };
  const fetchOrders = () => WebSocketManager.request('GetOpenOrders', request).catch(() => undefined);
  const orders = await underCover(appStore, fetchOrders, { isUnseen: true });
  if (!appStore.isActive(order.AccountId)) return undefined;
  if (!orders) return tellNotSent();

  tradingStore.setOpenOrders(orders);
  const current = orders.find(({ OrderId }) => OrderId === stored.OrderId);
  const isSame = (order: SizedOrder) =>
    order.Quantity === stored.Quantity && priceOfOrder(order) === priceOfOrder(stored);
  if (isSized(current) && isSame(current))
    return sendOrder(appStore, {
      ...order,
      ...stillHidden(current, order),
      OrderIdToReplace: stored.OrderId,
    });
  const reason = i18n.t('advanced_trading:orders.changed');
  alert(i18n.t('advanced_trading:orders.changed_title'), reason);
  return { kind: 'refused', reason }; // and so would this form's next try be
}
