import { QOVA_CONFIG } from '@/config/qova_config';
import { alert } from '@/platform/alert';
import type { RequestOf } from '@/services/engine_calls';
import { failureText, isReplyLost } from '@/services/failure_text';
import { WebSocketManager } from '@/services/web_socket_manager';
import type { AppStore } from '@/stores/app_store';
import { i18n } from '@/translations';
import { fetchWhenConnected } from '../requests/fetch_when_connected';
import { oneAtATime } from '../requests/one_at_a_time';
import { requestNow } from '../requests/request_now';

/**
 * Time in ms during which a second tap on the same order is ignored. Otherwise, a double tap would show an error,
 * because the order no longer exists.
 */
const SETTLE_MS = 1000;

/** Cancels an open order. When the reply arrives, `handleOrderEvent` loads the open orders again. */
export const cancelOrder = (appStore: AppStore, orderId: number) =>
  oneAtATime(`cancellation of order ${orderId}`, () => cancel(appStore, orderId), SETTLE_MS);

async function cancel(appStore: AppStore, orderId: number) {
  const account = { OMSId: QOVA_CONFIG.apConfig.omsId, AccountId: appStore.userStore.accountId };
  try {
    await WebSocketManager.request('CancelOrder', { OrderId: orderId, ...account });
  } catch (failure) {
    if (isReplyLost(failure)) await checkCancellation(appStore, orderId, account);
    else if (appStore.isActive(account.AccountId))
      alert(i18n.t('advanced_trading:orders.not_cancelled'), i18n.t(failureText(failure)));
  }
}

/**
 * Checks after a lost reply whether the order was cancelled. Shows a dialog if the order is still open, or if the open
 * orders can't be loaded.
 */
async function checkCancellation(appStore: AppStore, orderId: number, account: RequestOf<'GetOpenOrders'>) {
  const orders = await fetchWhenConnected(appStore, account.AccountId, () =>
    requestNow(appStore, 'GetOpenOrders', account),
  );
  const isGone = orders && !orders.some(({ OrderId }) => OrderId === orderId);
  if (!isGone && appStore.isActive(account.AccountId))
    alert(i18n.t('lost_order:unknown_title'), i18n.t('advanced_trading:orders.cancel_unknown'));
}
