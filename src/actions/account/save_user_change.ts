import type { UserProfile } from '@/api/records/user';
import type { AppStore } from '@/stores/app_store';
import { contains } from '@/utils/contains';
import { sendAndVerify } from '../requests/send_and_verify';
import { loadUser } from './load_account';
import { refreshUser } from './refresh_user';

type UserChange = {
  send: () => Promise<unknown>;
  /**
   * Returns the new values of the fields that the request changes. Omit this function if the app doesn't know them in
   * advance.
   */
  getChanges?: (user: UserProfile) => Partial<UserProfile>;
  /**
   * Called after a lost reply. Returns true if the reloaded user record contains the change. By default, compares the
   * fields that `getChanges` returns.
   */
  isSaved?: (user: UserProfile) => boolean;
};

/**
 * Changes the user record in the back end, and then in the store. If the reply is lost, reloads the record to look for
 * the change. Rejects unless the change is known to be saved.
 */
export async function saveUserChange(
  appStore: AppStore,
  { send, getChanges = () => ({}), isSaved = (user) => contains(user, getChanges(user)) }: UserChange,
) {
  const { userStore } = appStore;
  const userId = userStore.userData?.userId;
  const sendAndStore = async () => {
    await send();
    const user = userStore.userData;
    if (user && user.userId === userId) userStore.changeUserData(getChanges(user));
    return true;
  };
  await sendAndVerify(appStore, { send: sendAndStore, fetch: () => reloadUser(appStore), find: isSaved });
}

/** Loads the user record. If that fails, returns undefined and keeps trying in the background. */
async function reloadUser(appStore: AppStore) {
  const user = await refreshUser(appStore);
  if (!user) void loadUser(appStore);
  return user;
}
