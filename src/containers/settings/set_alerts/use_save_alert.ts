import { useState } from 'react';
import { makeCreateOnce } from '@/actions/requests/create_once';
import { sendWithLoader } from '@/actions/requests/send_with_loader';
import type { PriceMovementAlert, PriceMovementAlertRequest } from '@/api/records/price_alerts';
import { useAccountData } from '@/listeners/use_account_data';
import type { SetAlertParams } from '@/navigation/routes/route_params';
import { alert } from '@/platform/alert';
import { fetchPriceAlerts } from '@/services/price_alerts';
import { RestApiService } from '@/services/rest_api_service';
import { useStores } from '@/stores/context';
import { i18n } from '@/translations';
import { decimal } from '@/utils/decimal';
import { type AlertDraft, createAlertRequest } from './alert_draft';

const { priceMovementAlertsApi } = RestApiService;

/**
 * Returns a function that saves a price alert and shows whether that succeeded. The function resolves with true if the
 * alert was saved.
 */
export function useSaveAlert({ isUpdating, id = '', notification, callback }: SetAlertParams = {}) {
  const appStore = useStores();
  const [createOnce] = useState(makeCreateOnce);
  /**
   * Price alerts that existed when the form opened. After a lost response, an alert that isn't among them can be the
   * new one.
   */
  const { data: listed = [] } = useAccountData(fetchPriceAlerts);

  return async (draft: AlertDraft): Promise<boolean> => {
    const request = createAlertRequest(draft, notification);
    const isNew = ({ _id }: PriceMovementAlert) => !listed.some((one) => one._id === _id);
    const send = () =>
      isUpdating
        ? priceMovementAlertsApi.priceMovementAlertsUpdate(id, request)
        : createOnce<unknown>({
            send: () => priceMovementAlertsApi.priceMovementAlertsCreate(request),
            find: async () => (await fetchPriceAlerts()).find((one) => isNew(one) && isMadeBy(request, one)),
          });
    const isDone = await sendWithLoader(appStore, send, { isInvisible: true });
    callback?.(); // Reload the list. If the response was lost, the list shows whether the alert was saved.
    if (isDone) alert(i18n.t(isUpdating ? 'alerts:set_alert.updated' : 'alerts:set_alert.created'));
    return isDone;
  };
}

const isMadeBy = (
  request: PriceMovementAlertRequest,
  { status, instrumentSymbol, condition }: PriceMovementAlert,
) =>
  status === 'WORKING' &&
  instrumentSymbol === request.instrumentSymbol &&
  condition.type === request.condition.type &&
  decimal(condition.value).eq(request.condition.value);
