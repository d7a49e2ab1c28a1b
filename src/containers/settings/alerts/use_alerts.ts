/*
 * Combines the loaded alerts with a local list of deleted ids, and returns the alerts that are not
 * on it. A deleted alert therefore stays hidden even if a reload still contains it.
 */
import { useState } from 'react';
import { alertFailure } from '@/actions/alert_failure';
import { createSessionCheck } from '@/actions/create_session_check';
import { sendAndVerify } from '@/actions/requests/send_and_verify';
import { useAccountData } from '@/listeners/use_account_data';
import { animateLayout } from '@/platform/layout_animation';
import { fetchPriceAlerts } from '@/services/price_alerts';
import { RestApiService } from '@/services/rest_api_service';
import { useStores } from '@/stores/context';

const { priceMovementAlertsApi } = RestApiService;

/**
 * Loads and deletes price alerts. When the user deletes an alert, it disappears at once, and reappears if the request
 * fails.
 */
export function useAlerts() {
  const appStore = useStores();
  const { data, ...loadState } = useAccountData(fetchPriceAlerts);
  const [removed, setRemoved] = useState<readonly string[]>([]);

  // Stays undefined until data have loaded, which lets the caller tell loading from an empty list.
  const alerts = data?.filter(({ _id }) => !removed.includes(_id));

  const remove = async (id: string) => {
    const isSameSession = createSessionCheck(appStore);
    animateLayout();
    // The updater form keeps both ids if two alerts are deleted in quick succession.
    setRemoved((ids) => [...ids, id]);
    try {
      await sendAndVerify(appStore, {
        send: () => priceMovementAlertsApi.priceMovementAlertsDelete(id),
        fetch: fetchPriceAlerts,
        // Here the absence of the id confirms the request.
        find: (list) => !list.some(({ _id }) => _id === id),
      });
    } catch (failure) {
      if (!isSameSession()) return;
      setRemoved((ids) => ids.filter((one) => one !== id));
      alertFailure(failure);
    }
  };
  return { ...loadState, alerts, remove };
}
