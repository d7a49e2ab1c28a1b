import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { tellFailure } from '@/actions/tell_failure';
import { useReading } from '@/listeners/use_reading';
import { RestApiService } from '@/services/rest_api_service';
import { useStores } from '@/stores/context';

const { recurringPurchasesApi } = RestApiService;
const ask = async (accountId: number) =>
  (await recurringPurchasesApi.recurringPurchasesGetSubscriptions(accountId))?.data ?? [];

/** The account's purchases that repeat, read anew whenever the page comes to the front. */
export function useSubscriptions() {
  const appStore = useStores();
  const { data, reload, ...reading } = useReading(ask);
  const [deleted, setDeleted] = useState<readonly string[]>([]);

  // the first reading comes by itself
  const isFirst = useRef(true);
  useFocusEffect(
    useCallback(() => {
      if (!isFirst.current) void reload();
      isFirst.current = false;
    }, [reload]),
  );

  /** The list is read anew also when it failed: without an answer nobody else knows what has happened. */
  const change = async (send: () => Promise<unknown>) => {
    const { authStore, utilsStore } = appStore;
    utilsStore.setIsLoaderVisible(true);
    try {
      await send();
    } catch (failure) {
      if (authStore.isAuthorized) tellFailure(failure, 'recurring_purchase:error');
    }
    await reload();
    utilsStore.setIsLoaderVisible(false);
  };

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
