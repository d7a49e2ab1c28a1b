import { isReplyLost } from '@/services/failure_text';
import type { RestFailure } from '@/services/rest_failure';
import type { AppStore } from '@/stores/app_store';
import { i18n } from '@/translations';
import { type FetchAccountData, reloadAccountData, reloadScreens } from './account_data';

type Change<Data, Result, Found> = {
  send: () => Promise<Result>;
  /**
   * Fetches the data that the request changes. Pass the same function that screens pass to `useAccountData`, so that
   * these screens are updated, too.
   */
  fetch: FetchAccountData<Data | undefined>;
  /**
   * Checks whether the data that was loaded after a lost reply contains the requested change. Returns a falsy value if
   * the change is missing.
   */
  find: (data: Data) => Found | false | undefined;
};

/**
 * Sends a change to the user's data. If the reply is lost, loads the data again, updates the screens that show it, and
 * looks for the change. Returns the reply or the result of `find`. Rejects if the server hasn't made the change, or if
 * the data can't be loaded.
 */
export async function sendAndVerify<Data, Result, Found>(
  appStore: AppStore,
  { send, fetch, find }: Change<Data, Result, Found>,
): Promise<Result | Found> {
  try {
    return await send();
  } catch (failure) {
    if (!isReplyLost(failure)) {
      // If the server refused the change, reload the data on the screens, because it may be outdated. For example, the
      // record may have been deleted on another device.
      if (!(failure as RestFailure).notSent) void reloadScreens(fetch);
      throw failure;
    }
    const found = find(await loadAfterLostReply(appStore, fetch));
    if (!found) throw failure;
    return found;
  }
}

/**
 * Loads the user's data again after the reply to a change was lost. If loading fails, rejects with an error that tells
 * the user that the change may have been saved.
 */
export async function loadAfterLostReply<Data>(
  appStore: AppStore,
  fetch: FetchAccountData<Data | undefined>,
): Promise<Data> {
  const data = await reloadAccountData(appStore, fetch);
  if (data !== undefined) return data;
  throw Object.assign(new Error('The app could not find out whether the change was saved'), {
    msg: i18n.t('common:may_be_saved'),
  });
}
