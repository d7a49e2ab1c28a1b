import { QOVA_CONFIG } from '@/config/qova_config';
import { alert } from '@/platform/alert';
import { failureText } from '@/services/failure_text';
import { WebSocketManager } from '@/services/web_socket_manager';
import type { AppStore } from '@/stores/app_store';
import { i18n } from '@/translations';

/** Whatever the answer, the listener of order events then reads the open orders anew. */
export async function cancelOrder({ userStore }: AppStore, orderId: number): Promise<void> {
  try {
    await WebSocketManager.request('CancelOrder', {
      OrderId: orderId,
      OMSId: QOVA_CONFIG.apConfig.omsId,
      AccountId: userStore.accountId,
    });
  } catch (failure) {
    alert(i18n.t('advanced_trading:orders.not_cancelled'), i18n.t(failureText(failure)));
  }
}
