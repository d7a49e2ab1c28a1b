import type { RecurringSubscriptionRequest } from '@/api/records/recurring_purchases';
import { alert } from '@/platform/alert';
import { RestApiService } from '@/services/rest_api_service';
import type { AppStore } from '@/stores/app_store';
import { AppScope } from '@/stores/scopes';
import { i18n } from '@/translations';
import { mayUse } from '../gates/may_use';
import { canTrade } from '../gates/trading_problem';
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
  const { RecurringPurchasesCreate, RecurringPurchasesEdit } = AppScope;
  if (!canTrade(appStore)) return false;
  if (!mayUse(appStore, id ? RecurringPurchasesEdit : RecurringPurchasesCreate)) return false;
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
