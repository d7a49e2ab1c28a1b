import type { KnownSubscription, RecurringSubscriptionRequest } from '@/api/records/recurring_purchases';
import { alert } from '@/platform/alert';
import { failureText } from '@/services/failure_text';
import { fetchSubscriptions } from '@/services/recurring_purchases';
import { RestApiService } from '@/services/rest_api_service';
import type { AppStore } from '@/stores/app_store';
import { i18n } from '@/translations';
import { contains } from '@/utils/contains';
import { canPurchase } from '../gates/can_purchase';
import { getFormOutcome } from '../requests/money_result';
import { sendAndVerify } from '../requests/send_and_verify';
import { sendOnce } from '../requests/send_once';

/**
 * Creates or changes a recurring purchase, and shows the outcome. Returns false if the user can submit the form again.
 * A new purchase can't be submitted again after a lost reply, because the user might buy twice.
 */
export async function saveSubscription(
  appStore: AppStore,
  request: RecurringSubscriptionRequest,
  id?: string,
): Promise<boolean> {
  if (!canPurchase(appStore, !!id)) return false;
  const { recurringPurchasesApi } = RestApiService;
  const { accountId } = appStore.userStore;
  const change = {
    send: () =>
      id
        ? recurringPurchasesApi.recurringPurchasesUpdateSubscription(id, request)
        : recurringPurchasesApi.recurringPurchasesCreateSubscription(accountId, request),
    fetch: fetchSubscriptions,
    // After a lost reply, `find` checks whether the back end has saved the recurring purchase. It doesn't mistake an
    // earlier purchase for a new one, because the name of each new purchase contains the time of its creation.
    find: (saved: KnownSubscription[]) =>
      saved.some((one) => (!id || one._id === id) && contains(one, request)),
  };
  const result = await sendOnce(appStore, () => sendAndVerify(appStore, change), {
    getReason: (failure) => failureText(failure, 'recurring_purchase:error'),
  });
  const outcome = getFormOutcome(appStore, accountId, result);
  if (outcome === 'refused') return false;
  if (outcome === 'lost') {
    const message = id ? 'recurring_purchase:unconfirmed' : 'recurring_purchase:unknown';
    alert(i18n.t('recurring_purchase:unknown_title'), i18n.t(message));
    return !id;
  }
  alert(i18n.t(id ? 'recurring_purchase:updated_successfully' : 'recurring_purchase:created_successfully'));
  return true;
}
