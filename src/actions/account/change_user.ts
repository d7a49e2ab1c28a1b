import type { UserProfile, UserUpdateUserInfoRequest } from '@/api/records/user';
import { isReplyLost } from '@/services/failure_text';
import { RestApiService } from '@/services/rest_api_service';
import type { AppStore } from '@/stores/app_store';
import { refreshUser, userChanged } from './refresh_user';

/** Changes the person's settings. Rejects when they were not changed, or nobody knows yet. */
export async function changeUser(appStore: AppStore, change: UserUpdateUserInfoRequest) {
  const send = () => RestApiService.userApi.userUpdateUserInfo(change);
  try {
    await sendChange(appStore, send, () => change);
  } catch (failure) {
    if (isReplyLost(failure)) void refreshUser(appStore); // it shows what came of it
    throw failure;
  }
}

/** Sends a change of the person's record to the back end, behind the loader, and once that is done, makes it here. */
export async function sendChange(
  appStore: AppStore,
  send: () => Promise<unknown>,
  changed: (user: UserProfile) => Partial<UserProfile>,
) {
  const { setIsLoaderVisible } = appStore.utilsStore;
  setIsLoaderVisible(true);
  try {
    await makeChange(appStore, send, changed);
  } finally {
    setIsLoaderVisible(false);
  }
}

/** The same for whoever covers the screen in their own way. */
export async function makeChange(
  { userStore }: AppStore,
  send: () => Promise<unknown>,
  changed: (user: UserProfile) => Partial<UserProfile>,
) {
  const userId = userStore.userData?.userId;
  await send();
  userChanged();
  const user = userStore.userData;
  if (user && user.userId === userId) userStore.setUserData({ ...user, ...changed(user) });
}
