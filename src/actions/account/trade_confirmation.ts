// Despite its name, `disableTradeConfirmation` in the user record is true if the user wants to confirm each order.
import { RestApiService } from '@/services/rest_api_service';
import type { AppStore } from '@/stores/app_store';
import { withLoader } from '../requests/with_loader';
import { saveUserChange } from './save_user_change';

export const needsOrderConfirmation = ({ userStore }: AppStore): boolean =>
  userStore.userData?.disableTradeConfirmation === true;

function save(appStore: AppStore, isWanted: boolean): Promise<void> {
  const change = { disableTradeConfirmation: isWanted };
  const send = () => RestApiService.userApi.userUpdateUserInfo(change);
  return saveUserChange(appStore, { send, getChanges: () => change });
}

/** Sets whether the user wants to confirm each order. Rejects if the setting can't be saved. */
export const setOrderConfirmation = (appStore: AppStore, isWanted: boolean): Promise<void> =>
  withLoader(appStore, () => save(appStore, isWanted));

/**
 * Switches off the dialog that asks the user to confirm each order. The current order doesn't wait for this setting to
 * be saved.
 */
export const disableOrderConfirmation = (appStore: AppStore): Promise<void> =>
  // If the setting can't be saved, the REST client reports the error, and the app asks for a confirmation again at the
  // next order.
  save(appStore, false).catch(() => undefined);
