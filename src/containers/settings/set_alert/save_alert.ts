import { sendCovered } from '@/actions/send_covered';
import type { SetAlertParams } from '@/navigation/routes/route_params';
import { alert } from '@/platform/alert';
import { RestApiService } from '@/services/rest_api_service';
import type { AppStore } from '@/stores/app_store';
import { i18n } from '@/translations';
import { type AlertDraft, alertRequest } from './alert_draft';

/** Whether the alert is saved; the person has been told, either way. */
export async function saveAlert(
  appStore: AppStore,
  draft: AlertDraft,
  { isUpdating, id = '', callback }: SetAlertParams = {},
): Promise<boolean> {
  const { priceMovementAlertsApi } = RestApiService;
  const request = alertRequest(draft);
  const send = () =>
    isUpdating
      ? priceMovementAlertsApi.priceMovementAlertsUpdate(id, request)
      : priceMovementAlertsApi.priceMovementAlertsCreate(request);
  const isDone = await sendCovered(appStore, send, { isUnseen: true });
  callback?.(); // without an answer the list shows whether it is there
  if (isDone) alert(i18n.t(isUpdating ? 'alerts:set_alert.updated' : 'alerts:set_alert.created'));
  return isDone;
}
