import { useRef, useState } from 'react';
import { alertFailure } from '@/actions/alert_failure';
import { createSessionCheck } from '@/actions/create_session_check';
import { sendAndVerify } from '@/actions/requests/send_and_verify';
import { useAccountData } from '@/listeners/use_account_data';
import { animateLayout } from '@/platform/layout_animation';
import { fetchPriceAlerts } from '@/services/price_alerts';
import { RestApiService } from '@/services/rest_api_service';
import { useStores } from '@/stores/context';
import { DOUBLE_TAP_MS } from '@/utils/double_tap';

const { priceMovementAlertsApi } = RestApiService;

/**
 * Loads and deletes price alerts. When the user deletes an alert, it disappears at once, and reappears if the request
 * fails.
 */
export function useAlerts() {
  const appStore = useStores();
  const { data, ...loadState } = useAccountData(fetchPriceAlerts);
  const [removed, setRemoved] = useState<readonly string[]>([]);

  const alerts = data?.filter(({ _id }) => !removed.includes(_id));

  /**
   * Price alert that has moved into the place of a deleted one. It can't be deleted for a moment, because a double tap
   * would delete both.
   */
  const moved = useRef({ id: '', at: 0 });
  const remove = async (id: string) => {
    if (id === moved.current.id && Date.now() - moved.current.at < DOUBLE_TAP_MS) return;
    const next = (alerts ?? []).findIndex(({ _id }) => _id === id) + 1;
    moved.current = { id: alerts?.[next]?._id ?? '', at: Date.now() };
    const isSameSession = createSessionCheck(appStore);
    animateLayout();
    setRemoved((ids) => [...ids, id]);
    try {
      await sendAndVerify(appStore, {
        send: () => priceMovementAlertsApi.priceMovementAlertsDelete(id),
        fetch: fetchPriceAlerts,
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
