/*
 * Combines the loaded list of recurring purchases with three actions that change it. Each action
 * passes on its request together with a check that decides from a fetched list whether the change
 * took effect. A successful request is followed by a reload.
 */
import { useState } from 'react';
import { canTrade } from '@/actions/gates/trading_problem';
import { sendAndVerify } from '@/actions/requests/send_and_verify';
import { sendWithLoader } from '@/actions/requests/send_with_loader';
import type { KnownSubscription } from '@/api/records/recurring_purchases';
import { useAccountData } from '@/listeners/use_account_data';
import { useReloadOnFocus } from '@/listeners/use_reload_on_focus';
import { fetchSubscriptions } from '@/services/recurring_purchases';
import { RestApiService } from '@/services/rest_api_service';
import { useStores } from '@/stores/context';

const { recurringPurchasesApi } = RestApiService;

/** Loads the account's recurring purchases, and reloads them whenever the page gets focus. */
export function useSubscriptions() {
  const appStore = useStores();
  const { data, reload, ...loadState } = useAccountData(fetchSubscriptions);
  useReloadOnFocus(reload);
  // Ids stay here until the component unmounts, so a deleted purchase stays hidden even if a later
  // load still contains it.
  const [deleted, setDeleted] = useState<readonly string[]>([]);

  const change = (send: () => Promise<unknown>, isDone: (list: KnownSubscription[]) => boolean) => {
    const request = { send: () => send().then(reload), fetch: fetchSubscriptions, find: isDone };
    return sendWithLoader(appStore, () => sendAndVerify(appStore, request), {
      fallbackText: 'recurring_purchase:error',
    });
  };

  // While `data` is undefined, `subscriptions` is too, so callers can tell a missing list from an
  // empty one.
  return {
    ...loadState,
    reload,
    subscriptions: data?.filter(({ _id }) => !deleted.includes(_id)),
    stop: (id: string) =>
      change(
        () => recurringPurchasesApi.recurringPurchasesDeactivateSubscription(id),
        // A recurring purchase counts as stopped only if `active` is false. If the field is missing, the purchase may
        // still be active.
        (list) => list.some(({ _id, active }) => _id === id && active === false),
      ),
    // If `canTrade` returns a falsy value, no request is sent.
    activate: (id: string) =>
      canTrade(appStore) &&
      change(
        () => recurringPurchasesApi.recurringPurchasesActivateSubscription(id),
        (list) => list.some(({ _id, active }) => _id === id && active),
      ),
    remove: (id: string) =>
      change(
        async () => {
          await recurringPurchasesApi.recurringPurchasesDeleteSubscription(id);
          // Runs only after the delete request has succeeded and before the reload, so the row
          // disappears without waiting for the new list.
          setDeleted((ids) => [...ids, id]);
        },
        (list) => !list.some(({ _id }) => _id === id),
      ),
  };
}
