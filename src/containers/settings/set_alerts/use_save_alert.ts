/*
 * Connects the price alert form to the shared logic for saving records. `PRICE_ALERTS` tells that
 * logic how to list, create, update and identify alerts. The hook turns a draft into a request,
 * sends it behind a loader and reports success.
 */
import { useState } from 'react';
import { makeSaveRecord, type RecordKind } from '@/actions/requests/save_record';
import { sendWithLoader } from '@/actions/requests/send_with_loader';
import type { PriceMovementAlert, PriceMovementAlertRequest } from '@/api/records/price_alerts';
import type { SetAlertParams } from '@/navigation/routes/route_params';
import { alert } from '@/platform/alert';
import { fetchPriceAlerts } from '@/services/price_alerts';
import { RestApiService } from '@/services/rest_api_service';
import { useStores } from '@/stores/context';
import { i18n } from '@/translations';
import { type AlertDraft, createAlertRequest } from './alert_draft';

const { priceMovementAlertsApi } = RestApiService;

const PRICE_ALERTS: RecordKind<PriceMovementAlertRequest, PriceMovementAlert> = {
  fetch: fetchPriceAlerts,
  create: (request) => priceMovementAlertsApi.priceMovementAlertsCreate(request),
  update: (id, request) => priceMovementAlertsApi.priceMovementAlertsUpdate(id, request),
  // An alert for BTCUSDT at 0.25 gives a key such as ["BTCUSDT", "ASK_LESS_THAN", 0.25].
  // Notification settings aren't part of it, so alerts that differ only in those have equal keys.
  getKey: ({ instrumentSymbol, condition }) => [instrumentSymbol, condition.type, condition.value],
};

/**
 * Returns a function that saves a price alert and shows whether that succeeded. The function resolves with true if the
 * alert was saved.
 */
export function useSaveAlert({ isUpdating, id = '', notification, callback }: SetAlertParams = {}) {
  const appStore = useStores();
  // Kept in state so that repeated attempts on the same screen use the same save function. Passing
  // no ID marks the alert as new.
  const [save] = useState(() => makeSaveRecord(appStore, PRICE_ALERTS, isUpdating ? id : undefined));

  return async (draft: AlertDraft): Promise<boolean> => {
    const request = createAlertRequest(draft, notification);
    // Returning here skips both the callback and the success message.
    if (!(await sendWithLoader(appStore, () => save(request), { isInvisible: true }))) return false;
    callback?.();
    alert(i18n.t(isUpdating ? 'alerts:set_alert.updated' : 'alerts:set_alert.created'));
    return true;
  };
}
