import { useState } from 'react';
import { creator } from '@/actions/requests/create_once';
import { sendCovered } from '@/actions/requests/send_covered';
import type { PriceMovementAlert, PriceMovementAlertRequest } from '@/api/records/price_alerts';
import { useReading } from '@/listeners/use_reading';
import type { SetAlertParams } from '@/navigation/routes/route_params';
import { alert } from '@/platform/alert';
import { readPriceAlerts } from '@/services/price_alerts';
import { RestApiService } from '@/services/rest_api_service';
import { useStores } from '@/stores/context';
import { i18n } from '@/translations';
import { decimal } from '@/utils/decimal';
import { type AlertDraft, alertRequest } from './alert_draft';

const { priceMovementAlertsApi } = RestApiService;

/** Gives whether the alert is saved; the person has been told, either way. */
export function useSaveAlert({ isUpdating, id = '', notification, callback }: SetAlertParams = {}) {
  const appStore = useStores();
  const [createOnce] = useState(creator);
  /** Those that were there before: none of them is the new one. */
  const { data: listed = [] } = useReading(readPriceAlerts);

  return async (draft: AlertDraft): Promise<boolean> => {
    const request = alertRequest(draft, notification);
    const isNew = ({ _id }: PriceMovementAlert) => !listed.some((one) => one._id === _id);
    const send = () =>
      isUpdating
        ? priceMovementAlertsApi.priceMovementAlertsUpdate(id, request)
        : createOnce<unknown>({
            send: () => priceMovementAlertsApi.priceMovementAlertsCreate(request),
            find: async () => (await readPriceAlerts()).find((one) => isNew(one) && isMadeBy(request, one)),
          });
    const isDone = await sendCovered(appStore, send, { isUnseen: true });
    callback?.(); // without an answer the list shows whether it is there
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
