import { QOVA_CONFIG } from '@/config/qova_config';
import { alert } from '@/platform/alert';
import type { EngineFailure } from '@/services/engine_request';
import { failureText } from '@/services/failure_text';
import { WebSocketManager } from '@/services/web_socket_manager';
import type { AppStore } from '@/stores/app_store';
import { i18n } from '@/translations';
import { oneAtATime } from '../requests/one_at_a_time';
import { withLoader } from '../requests/with_loader';

/**
 * Cancels a withdrawal that the user hasn't confirmed by email yet. Returns true if the withdrawal is known to be
 * cancelled. Shows the reason if the exchange refuses. If the reply is lost, the caller must load the withdrawals again
 * to see the outcome.
 */
export const cancelWithdrawal = async (appStore: AppStore, code: string): Promise<boolean> =>
  (await oneAtATime(`cancellation of withdrawal ${code}`, () => cancel(appStore, code))) ?? false;

async function cancel(appStore: AppStore, RequestCode: string): Promise<boolean> {
  const { accountId, userData } = appStore.userStore;
  try {
    await withLoader(appStore, () =>
      WebSocketManager.request('CancelWithdraw', {
        AccountId: accountId,
        OMSId: QOVA_CONFIG.apConfig.omsId,
        UserId: userData?.userId,
        RequestCode,
      }),
    );
    return true;
  } catch (failure) {
    const isRefused = !(failure as EngineFailure).isLost;
    if (isRefused && appStore.isActive(accountId)) alert('', i18n.t(failureText(failure)));
    return false;
  }
}
