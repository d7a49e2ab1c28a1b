import type { UserProfile, UserUpdateUserInfoRequest } from '@/api/records/user';
import { isReplyLost } from '@/services/failure_text';
import { RestApiService } from '@/services/rest_api_service';
import type { AppStore } from '@/stores/app_store';
import { withLoader } from '../requests/with_loader';
import { refreshUser } from './refresh_user';

/** Returns the fields of the user record that the request has changed. */
type GetChanges = (user: UserProfile) => Partial<UserProfile>;

/** Changes the user's settings. Rejects if the change failed or its result is unknown. */
export async function changeUser(appStore: AppStore, change: UserUpdateUserInfoRequest) {
  const send = () => RestApiService.userApi.userUpdateUserInfo(change);
  try {
    await withLoader(appStore, () => saveUserChange(appStore, send, () => change));
  } catch (failure) {
    // Reload the user record, because the record shows whether the change was saved.
    if (isReplyLost(failure)) void refreshUser(appStore);
    throw failure;
  }
}

/** Sends a change of the user record to the back end, then updates the stored record. */
export async function saveUserChange(appStore: AppStore, send: () => Promise<unknown>, changed: GetChanges) {
  const { userStore } = appStore;
  const userId = userStore.userData?.userId;
  await send();
  const user = userStore.userData;
  if (user && user.userId === userId) userStore.changeUserData(changed(user));
}
