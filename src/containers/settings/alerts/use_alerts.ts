import { useState } from 'react';
import { tellFailure } from '@/actions/tell_failure';
import { useReading } from '@/listeners/use_reading';
import { animateLayout } from '@/platform/layout_animation';
import { RestApiService } from '@/services/rest_api_service';
import { useStores } from '@/stores/context';

const { priceMovementAlertsApi } = RestApiService;
const ask = async () => (await priceMovementAlertsApi.priceMovementAlertsGet())?.data ?? [];

/** The person's price alerts. One that is removed goes at once, and comes back if that fails. */
export function useAlerts() {
  const { authStore } = useStores();
  const { data, ...reading } = useReading(ask);
  const [removed, setRemoved] = useState<readonly string[]>([]);

  const remove = async (id: string) => {
    animateLayout();
    setRemoved((ids) => [...ids, id]);
    try {
      await priceMovementAlertsApi.priceMovementAlertsDelete(id);
    } catch (failure) {
      if (!authStore.isAuthorized) return;
      await reading.reload(); // it may have been removed all the same
      setRemoved((ids) => ids.filter((one) => one !== id));
      tellFailure(failure);
    }
  };
  return { ...reading, alerts: data?.filter(({ _id }) => !removed.includes(_id)), remove };
}
