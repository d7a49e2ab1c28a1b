import { tellFailure } from '@/actions/tell_failure';
import type { SetAlertParams } from '@/navigation/routes/route_params';
import { alert } from '@/platform/alert';
import { isReplyLost } from '@/services/failure_text';
import { RestApiService } from '@/services/rest_api_service';
import type { AppStore } from '@/stores/app_store';
import { i18n } from '@/translations';
import { type AlertDraft, alertRequest } from './alert_draft';

/** Whether the alert is saved; the person has been told, either way. */
export async function saveAlert(
  { authStore, utilsStore }: AppStore,
  draft: AlertDraft,
  { isUpdating, id = '', callback }: SetAlertParams = {},
): Promise<boolean> {
  const { priceMovementAlertsApi } = RestApiService;
  const request = alertRequest(draft);
  utilsStore.setIsAppBlocked(true);
  try {
    if (isUpdating) await priceMovementAlertsApi.priceMovementAlertsUpdate(id, request);
    else await priceMovementAlertsApi.priceMovementAlertsCreate(request);
    if (!authStore.isAuthorized) return false;
    callback?.();
    alert(i18n.t(isUpdating ? 'alerts:set_alert.updated' : 'alerts:set_alert.created'));
    return true;
  } catch (failure) {
    if (isReplyLost(failure)) callback?.(); // the list shows whether it is there
    if (authStore.isAuthorized) tellFailure(failure);
    return false;
  } finally {
    utilsStore.setIsAppBlocked(false);
  }
}
