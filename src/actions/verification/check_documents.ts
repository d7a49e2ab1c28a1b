import { Logger } from '@/services/logger';
import { RestApiService } from '@/services/rest_api_service';
import type { AppStore } from '@/stores/app_store';
import { refreshUser } from '../account/refresh_user';
import { ownSession } from '../own_session';
import { alertSoon } from '../tell_failure';
import { openCheck } from './open_check';

/** The screen that asked for the check has come to rest by then. */
const LAUNCH_DELAY = 500;

/** The user record says what has become of the documents. */
const DONE = 'ActionCompleted';

/** Renews the token that the check works with. */
const renewToken = async () => {
  const reply = await RestApiService.userApi.userGetVerificationLink();
  if (!reply) throw new Error('No token for the identity check');
  return reply.data;
};

/**
 * Opens the check of identity documents over the whole app, where it outlives the screen; not for who has signed out.
 * Until then the screen is covered.
 */
export function checkDocuments(appStore: AppStore) {
  const { userStore, utilsStore } = appStore;
  const { verificationTicketId: token = '' } = userStore.userData ?? {};
  const isStill = ownSession(appStore);
  const uncover = utilsStore.cover();

  setTimeout(async () => {
    uncover();
    if (!isStill()) return;
    try {
      const result = await openCheck(token, renewToken);
      Logger.log('SumSub SDK State:', result);
      if (result.status === DONE && isStill()) await refreshUser(appStore);
    } catch (error) {
      Logger.log('SumSub SDK Error:', error);
      if (isStill()) alertSoon('personal_information:error');
    }
  }, LAUNCH_DELAY);
}
