import type { UserProfile, UserUpdateUserInfoRequest } from '@/api/records/user';
import { RestApiService } from '@/services/rest_api_service';
import type { AppStore } from '@/stores/app_store';
import { userChanged } from './refresh_user';

/** Changes the person's settings. Rejects when they were not changed. */
export const changeUser = (appStore: AppStore, change: UserUpdateUserInfoRequest) =>
  sendChange(
    appStore,
    () => RestApiService.userApi.userUpdateUserInfo(change),
    () => change,
  );

/** Sends a change of the person's record to the back end and, once that is done, makes it here. */
export async function sendChange(
  { userStore, utilsStore }: AppStore,
  send: () => Promise<unknown>,
  changed: (user: UserProfile) => Partial<UserProfile>,
) {
  const userId = userStore.userData?.userId;
  utilsStore.setIsLoaderVisible(true);
  try {
    await send();
    userChanged();
    const user = userStore.userData;
    if (user && user.userId === userId) userStore.setUserData({ ...user, ...changed(user) });
  } finally {
    utilsStore.setIsLoaderVisible(false);
  }
}
