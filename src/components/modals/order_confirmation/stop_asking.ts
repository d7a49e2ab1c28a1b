import { RestApiService } from '@/services/rest_api_service';
import type { AppStore } from '@/stores/app_store';

const { userApi } = RestApiService;

/** From the next order on no confirmation is asked for. The order at hand doesn't wait for this. */
export async function stopAskingForConfirmation({ authStore, userStore }: AppStore): Promise<void> {
  const userId = userStore.userData?.userId;
  try {
    // false turns the confirmation off, whatever the field's name says
    await userApi.userUpdateUserInfo({ disableTradeConfirmation: false });
    const user = await userApi.userGetUserAndVerificationTicket();
    if (user && authStore.isAuthorized && user.data.userId === userId) userStore.setUserData(user.data);
  } catch {
    // the REST client has reported it; the next order asks again
  }
}
