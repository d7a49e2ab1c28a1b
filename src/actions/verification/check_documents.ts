import { Logger } from '@/services/logger';
import { RestApiService } from '@/services/rest_api_service';
import type { AppStore } from '@/stores/app_store';
import { refreshUser } from '../account/refresh_user';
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

/** Opens the check of identity documents over the whole app, where it outlives the screen; not for who has signed out. */
export function checkDocuments(appStore: AppStore) {
  const { authStore, userStore, utilsStore } = appStore;
  const { userId, verificationTicketId: token = '' } = userStore.userData ?? {};
  const isStill = () => authStore.isAuthorized && userStore.userData?.userId === userId;

  setTimeout(async () => {
    if (!isStill()) return;
    utilsStore.setIsLoaderVisible(false);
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
