import { RestApiService } from '@/services/rest_api_service';
import type { AppStore } from '@/stores/app_store';
import { refreshUser } from './refresh_user';

/** From the next order on no confirmation is asked for. The order at hand doesn't wait for this. */
export async function stopAskingForConfirmation(appStore: AppStore): Promise<void> {
  try {
    // false turns the confirmation off, whatever the field's name says
    await RestApiService.userApi.userUpdateUserInfo({ disableTradeConfirmation: false });
    await refreshUser(appStore);
  } catch {
    // the REST client has reported it; the next order asks again
  }
}
