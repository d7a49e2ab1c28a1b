import type { RecurringSubscriptionRequest } from '@/api/records/recurring_purchases';
import { alert } from '@/platform/alert';
import { RestApiService } from '@/services/rest_api_service';
import type { AppStore } from '@/stores/app_store';
import { i18n } from '@/translations';
import { canPurchase } from '../gates/can_purchase';
import { sendOnce } from '../send_once';
import { tellFailure } from '../tell_failure';

/**
 * Creates purchases that repeat, or changes those of the given id, and tells what came of it. False: the form stays,
 * for it can be sent again. A change may be sent twice, a new one would buy twice.
 */
export async function saveSubscription(
  appStore: AppStore,
  request: RecurringSubscriptionRequest,
  id?: string,
): Promise<boolean> {
  if (!canPurchase(appStore, !!id)) return false;
  const { recurringPurchasesApi } = RestApiService;
  const { accountId } = appStore.userStore;
  const outcome = await sendOnce(
    appStore,
    () =>
      id
        ? recurringPurchasesApi.recurringPurchasesUpdateSubscription(id, request)
        : recurringPurchasesApi.recurringPurchasesCreateSubscription(accountId, request),
    { tellRefusal: (failure) => tellFailure(failure, 'recurring_purchase:error') },
  );
  if (outcome === 'refused') return false;
  if (outcome === 'lost') {
    const message = id ? 'recurring_purchase:unconfirmed' : 'recurring_purchase:unknown';
    alert(i18n.t('recurring_purchase:unknown_title'), i18n.t(message));
    return !id;
  }
  alert(i18n.t(id ? 'recurring_purchase:updated_successfully' : 'recurring_purchase:created_successfully'));
  return true;
}
