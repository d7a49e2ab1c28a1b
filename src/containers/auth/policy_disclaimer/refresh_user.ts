import { RestApiService } from '@/services/rest_api_service';
import type { AppStore } from '@/stores/app_store';

/** Fetches the user record anew; what comes after a sign-out is dropped. */
export async function refreshUser({ authStore, userStore }: AppStore) {
  const { sessionToken } = authStore;
  if (!authStore.isAuthorized) return;
  const reply = await RestApiService.userApi.userGetUserAndVerificationTicket().catch(() => undefined);
  if (reply && authStore.isAuthorized && authStore.sessionToken === sessionToken)
    userStore.setUserData(reply.data);
}
