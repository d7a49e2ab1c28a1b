import { RestApiService } from '@/services/rest_api_service';
import type { AppStore } from './app_store';

/** Fetches the user record anew; what comes after a sign-out, or for the last person, is dropped. */
export async function refreshUser({ authStore, userStore }: AppStore) {
  if (!authStore.isAuthorized) return;
  const reply = await RestApiService.userApi.userGetUserAndVerificationTicket().catch(() => undefined);
  if (reply && authStore.isAuthorized && reply.data.userId === userStore.userData?.userId)
    userStore.setUserData(reply.data);
}
