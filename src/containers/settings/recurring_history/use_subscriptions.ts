import { useState } from 'react';
import { sendCovered } from '@/actions/send_covered';
import { useReading } from '@/listeners/use_reading';
import { useRenewal } from '@/listeners/use_renewal';
import { RestApiService } from '@/services/rest_api_service';
import { useStores } from '@/stores/context';

const { recurringPurchasesApi } = RestApiService;
const ask = async (accountId: number) =>
  (await recurringPurchasesApi.recurringPurchasesGetSubscriptions(accountId))?.data ?? [];

/** The account's purchases that repeat, read anew whenever the page comes to the front. */
export function useSubscriptions() {
  const appStore = useStores();
  const { data, reload, ...reading } = useReading(ask);
  useRenewal(reload);
  const [deleted, setDeleted] = useState<readonly string[]>([]);

  /** The list is read anew also when it failed: without an answer nobody else knows what has happened. */
  const change = (send: () => Promise<unknown>) =>
    sendCovered(appStore, () => send().finally(reload), { otherwise: 'recurring_purchase:error' });

  return {
    ...reading,
    reload,
    subscriptions: data?.filter(({ _id }) => !deleted.includes(_id)),
    stop: (id: string) => change(() => recurringPurchasesApi.recurringPurchasesDeactivateSubscription(id)),
    activate: (id: string) => change(() => recurringPurchasesApi.recurringPurchasesActivateSubscription(id)),
    remove: (id: string) =>
      change(async () => {
        await recurringPurchasesApi.recurringPurchasesDeleteSubscription(id);
        setDeleted((ids) => [...ids, id]);
      }),
  };
}
