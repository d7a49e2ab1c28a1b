import type { UserProfile } from '@/api/records/user';
import type { AppStore } from '@/stores/app_store';

/** Loads the user record if a user is signed in. If that fails, returns undefined and keeps the stored record. */
export const refreshUser = async ({ authStore, userStore }: AppStore): Promise<UserProfile | undefined> =>
  authStore.isAuthorized ? userStore.loadUserData().catch(() => undefined) : undefined;
