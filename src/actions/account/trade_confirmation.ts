// The record's field has a misleading name: `disableTradeConfirmation` is true if the user wants to confirm each order.
import { RestApiService } from '@/services/rest_api_service';
import type { AppStore } from '@/stores/app_store';
import { changeUser, saveUserChange } from './change_user';

export const needsOrderConfirmation = ({ userStore }: AppStore): boolean =>
  userStore.userData?.disableTradeConfirmation === true;

/** Sets whether the user wants to confirm each order. Rejects if the setting can't be saved. */
export const setOrderConfirmation = (appStore: AppStore, isWanted: boolean): Promise<void> =>
  changeUser(appStore, { disableTradeConfirmation: isWanted });

/** Switches off the confirmation of future orders. The current order doesn't wait for the result. */
export async function disableOrderConfirmation(appStore: AppStore): Promise<void> {
  const change = { disableTradeConfirmation: false };
  const send = () => RestApiService.userApi.userUpdateUserInfo(change);
  // The REST client reports the error, and the next order asks for confirmation again.
  await saveUserChange(appStore, send, () => change).catch(() => undefined);
}
