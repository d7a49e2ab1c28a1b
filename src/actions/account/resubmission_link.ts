import type { UserProfile } from '@/api/records/user';
import { RestApiService } from '@/services/rest_api_service';
import type { AppStore } from '@/stores/app_store';

/**
 * Loads the token for submitting new identity documents if the exchange has requested new documents. Otherwise, clears
 * the token.
 */
export async function loadResubmissionLink(appStore: AppStore, user: UserProfile) {
  const { userStore, utilsStore } = appStore;
  const { accountId } = userStore;
  const isRequested = user.idResubmissionStatus === 'PENDING';
  const token = isRequested && (await RestApiService.userApi.userGetIdResubmissionToken())?.data;
  if (!appStore.isActive(accountId)) return;
  utilsStore.setResubmissionLink(token || '');
  if (!token && utilsStore.resubmissionClosed > 0) utilsStore.setResubmissionClosedValue(0);
}
