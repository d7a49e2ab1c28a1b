import { Logger } from '@/services/logger';
import { RestApiService } from '@/services/rest_api_service';
import type { AppStore } from '@/stores/app_store';
import { refreshUser } from '../account/refresh_user';
import { ownSession } from '../own_session';
import { underCover } from '../requests/under_cover';
import { alertSoon } from '../tell_failure';
import { openCheck } from './open_check';

/** The screen that asked for the check has come to rest by then. */
const LAUNCH_DELAY = 500;

/** Renews the token that the check works with. */
const renewToken = async () => {
  const reply = await RestApiService.userApi.userGetVerificationLink();
  if (!reply) throw new Error('No token for the identity check');
  return reply.data;
};

/**
 * Opens the check of identity documents over the whole app, where it outlives the screen; not for who has signed out.
 * Until then the screen is covered. Never rejects.
 */
export async function checkDocuments(appStore: AppStore) {
  const { verificationTicketId: token = '' } = appStore.userStore.userData ?? {};
  const isStill = ownSession(appStore);
  await underCover(appStore, () => new Promise((done) => setTimeout(done, LAUNCH_DELAY)));
  if (!isStill()) return;
  try {
    Logger.log('SumSub SDK State:', await openCheck(token, renewToken));
  } catch (error) {
    Logger.log('SumSub SDK Error:', error);
    if (isStill()) alertSoon('personal_information:error');
  }
  // whatever the check ended with, the record alone tells what has become of the documents
  if (isStill()) await refreshUser(appStore);
}
