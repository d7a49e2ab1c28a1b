import { QOVA_CONFIG } from '@/config/qova_config';
import { alert } from '@/platform/alert';
import type { RequestOf } from '@/services/engine_calls';
import { failureText, isReplyLost } from '@/services/failure_text';
import { WebSocketManager } from '@/services/web_socket_manager';
import type { AppStore } from '@/stores/app_store';
import { i18n } from '@/translations';
import { askNow } from '../requests/ask_now';
import { onceConnected } from '../requests/once_connected';
import { oneAtATime } from '../requests/one_at_a_time';

/** The chart has heard of it by then: the second of two taps on it would be told that there is no such order. */
const SETTLE_MS = 1000;

/** Whatever the answer, the listener of order events then reads the open orders anew. */
export const cancelOrder = (appStore: AppStore, orderId: number) =>
  oneAtATime(`cancellation of order ${orderId}`, () => cancel(appStore, orderId), SETTLE_MS);

async function cancel(appStore: AppStore, orderId: number) {
  const account = { OMSId: QOVA_CONFIG.apConfig.omsId, AccountId: appStore.userStore.accountId };
  try {
    await WebSocketManager.request('CancelOrder', { OrderId: orderId, ...account });
  } catch (failure) {
    if (isReplyLost(failure)) await lookUp(appStore, orderId, account);
    else if (appStore.isActive(account.AccountId))
      alert(i18n.t('advanced_trading:orders.not_cancelled'), i18n.t(failureText(failure)));
  }
}

/** There is nothing to tell once the order has gone. One that still stands may yet be cancelled. */
async function lookUp(appStore: AppStore, orderId: number, account: RequestOf<'GetOpenOrders'>) {
  const orders = await onceConnected(appStore, account.AccountId, () =>
    askNow(appStore, 'GetOpenOrders', account),
  );
  const isGone = orders && !orders.some(({ OrderId }) => OrderId === orderId);
  if (!isGone && appStore.isActive(account.AccountId))
    alert(i18n.t('lost_order:unknown_title'), i18n.t('advanced_trading:orders.cancel_unknown'));
}
