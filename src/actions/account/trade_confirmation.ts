// The record's field is named the wrong way round: true asks people to confirm their orders.
import { RestApiService } from '@/services/rest_api_service';
import type { AppStore } from '@/stores/app_store';
import { changeUser, makeChange } from './change_user';

export const asksForConfirmation = ({ userStore }: AppStore): boolean =>
  userStore.userData?.disableTradeConfirmation === true;

/** Rejects as `changeUser` does. */
export const askForConfirmation = (appStore: AppStore, isWanted: boolean): Promise<void> =>
  changeUser(appStore, { disableTradeConfirmation: isWanted });

/** From the next order on no confirmation is asked for. The order at hand doesn't wait for this. */
export async function stopAskingForConfirmation(appStore: AppStore): Promise<void> {
  const change = { disableTradeConfirmation: false };
  const send = () => RestApiService.userApi.userUpdateUserInfo(change);
  // the REST client reports a failure, and the next order asks again
  await makeChange(appStore, send, () => change).catch(() => undefined);
}
