import { alert } from '@/platform/alert';
import { Logger } from '@/services/logger';
import { RestApiService } from '@/services/rest_api_service';
import type { AppStore } from '@/stores/app_store';
import { i18n } from '@/translations';
import { refreshUser } from '../account/refresh_user';
import { createSessionCheck } from '../create_session_check';
import { withLoader } from '../requests/with_loader';
import { openCheck } from './open_check';

/** Delay in ms before the identity check opens, so that the calling screen can finish its animations first. */
const LAUNCH_DELAY = 500;

/** Returns a new token for the identity check. */
const renewToken = async () => {
  const reply = await RestApiService.userApi.userGetVerificationLink();
  if (!reply) throw new Error('The response contains no token for the identity check');
  return reply.data;
};

/**
 * Opens the identity check above the whole app, where it stays open even if the calling screen closes. The loader is
 * visible until the check opens. Does nothing if the user has signed out. Never rejects.
 */
export async function checkDocuments(appStore: AppStore) {
  const { verificationTicketId: token = '' } = appStore.userStore.userData ?? {};
  const isSameSession = createSessionCheck(appStore);
  await withLoader(appStore, () => new Promise((done) => setTimeout(done, LAUNCH_DELAY)));
  if (!isSameSession()) return;
  try {
    Logger.log('SumSub SDK State:', await openCheck(token, renewToken));
  } catch (error) {
    Logger.log('SumSub SDK Error:', error);
    if (isSameSession()) alert('', i18n.t('personal_information:error'));
  }
  // The status that the identity check returns isn't reliable. Load the user record, which contains the actual result.
  if (isSameSession()) await refreshUser(appStore);
}
