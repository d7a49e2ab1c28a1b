// The record's field has a misleading name: `disableTradeConfirmation` is true if the user wants to confirm each order.
import { RestApiService } from '@/services/rest_api_service';
import type { AppStore } from '@/stores/app_store';
import { changeUser, saveUserChange } from './change_user';

export const needsOrderConfirmation = ({ userStore }: AppStore): boolean =>
  userStore.userData?.disableTradeConfirmation === true;

/** Sets whether the user wants to confirm each order. Rejects if the setting can't be saved. */
export const setOrderConfirmation = (appStore: AppStore, isWanted: boolean): Promise<void> =>
  changeUser(appStore, { disableTradeConfirmation: isWanted });

/**
 * Switches off the dialog that asks the user to confirm each order. The current order doesn't wait for this setting to
 * be saved.
 */
export async function disableOrderConfirmation(appStore: AppStore): Promise<void> {
  const change = { disableTradeConfirmation: false };
  const send = () => RestApiService.userApi.userUpdateUserInfo(change);
  // If the setting can't be saved, the REST client reports the error, and the dialog simply appears again at the next
  // order.
  await saveUserChange(appStore, send, () => change).catch(() => undefined);
}
