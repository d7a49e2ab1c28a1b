import { refreshUser } from '@/actions/account/refresh_user';
import { loadResubmissionLink } from '@/actions/account/resubmission_link';
import { openCheck } from '@/actions/verification/open_check';
import { Logger } from '@/services/logger';
import { RestApiService } from '@/services/rest_api_service';
import type { AppStore } from '@/stores/app_store';

const { userApi } = RestApiService;

/** Delay in ms before the identity check opens. The popup in which the user starts the check must close first. */
const LAUNCH_DELAY = 500;

/** Status of an identity check for which the user must take new photos. */
const DECLINED = 'TemporarilyDeclined';

/**
 * Checks whether the exchange has requested new identity documents, and stores the token for submitting them. Never
 * rejects. If the check fails, the previously stored token is kept.
 */
export async function checkResubmission(appStore: AppStore) {
  const user = await refreshUser(appStore);
  if (user) await loadResubmissionLink(appStore, user).catch(() => undefined);
}

const renewToken = async () => {
  const reply = await userApi.userGetIdResubmissionToken();
  if (!reply) throw new Error('The response contains no token for the identity check');
  return reply.data;
};

/**
 * Opens the identity check for new documents. If the check fails or asks for new photos, asks the back end whether the
 * exchange still needs new documents.
 */
export async function resubmitDocuments(appStore: AppStore) {
  const { userStore, utilsStore } = appStore;
  const { accountId } = userStore;
  const token = utilsStore.resubmissionLink;
  utilsStore.setResubmissionLink('');
  await new Promise((resolve) => setTimeout(resolve, LAUNCH_DELAY));
  if (!appStore.isActive(accountId)) return;
  try {
    const { status } = await openCheck(token, renewToken);
    if (status !== DECLINED) {
      // The identity check didn't ask for new photos. Delete the token that the app may have loaded during the check.
      // Otherwise, the app would ask for the same documents again.
      utilsStore.setResubmissionLink('');
      return;
    }
  } catch (error) {
    Logger.error('Identity check failed', error);
  }
  await checkResubmission(appStore);
}

/** Postpones the exchange's request for new identity documents by three weeks. */
export async function delayResubmission(appStore: AppStore) {
  await userApi.userDelayIdResubmission().finally(() => refreshUser(appStore));
}
