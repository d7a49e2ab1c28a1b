import { alert } from '@/platform/alert';
import { getNetwork } from '@/platform/network';
import { isReplyLost } from '@/services/failure_text';
import type { AppStore } from '@/stores/app_store';
import { i18n } from '@/translations';

export type Outcome =
  | 'done'
  /** Nothing has happened, and what was entered can be sent again; or nobody waits for it any more. */
  | 'refused'
  /** It may have been carried out: tell the person where it would show. */
  | 'lost';

/** Sends what moves money, once, under the loader. Why it was refused is told through `tell`. */
export async function sendOnce(
  appStore: AppStore,
  send: () => Promise<unknown>,
  tell: (failure: unknown) => void,
): Promise<Outcome> {
  const { userStore, utilsStore } = appStore;
  const { accountId } = userStore;
  utilsStore.setIsLoaderVisible(true);
  try {
    if (!(await getNetwork()).isConnected) {
      alert(i18n.t('lost_order:not_sent_title'), i18n.t('staking:request.not_sent'));
      return 'refused';
    }
    await send();
    return appStore.isActive(accountId) ? 'done' : 'refused';
  } catch (failure) {
    if (!appStore.isActive(accountId)) return 'refused';
    if (isReplyLost(failure)) return 'lost';
    tell(failure);
    return 'refused';
  } finally {
    utilsStore.setIsLoaderVisible(false);
  }
}
