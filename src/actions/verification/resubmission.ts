import { Logger } from '@/services/logger';
import { RestApiService } from '@/services/rest_api_service';
import type { AppStore } from '@/stores/app_store';
import { refreshUser } from '../account/refresh_user';
import { readResubmissionLink } from '../account/resubmission_link';
import { openCheck } from './open_check';

const { userApi } = RestApiService;

/** The popup that led to the check has left the screen by then. */
const LAUNCH_DELAY = 500;

/** The service wants other pictures. */
const DECLINED = 'TemporarilyDeclined';

/** Whether new documents are asked for at present. Never rejects: what was known stays. */
export async function checkResubmission(appStore: AppStore) {
  const user = await refreshUser(appStore);
  if (user) await readResubmissionLink(appStore, user).catch(() => undefined);
}

const renewToken = async () => {
  const reply = await userApi.userGetIdResubmissionToken();
  if (!reply) throw new Error('No token for the identity check');
  return reply.data;
};

/** Takes pictures of the documents, over the whole app. Unless that is done, it finds out what is asked for now. */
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
      utilsStore.setResubmissionLink(''); // which may have been read anew meanwhile
      return;
    }
  } catch (error) {
    Logger.error('Identity check failed', error);
  }
  await checkResubmission(appStore);
}

/** Asks for the documents three weeks later. */
export async function delayResubmission(appStore: AppStore) {
  await userApi.userDelayIdResubmission();
  await refreshUser(appStore);
}
