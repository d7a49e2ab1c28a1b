import { alert } from '@/platform/alert';
import { getNetwork } from '@/platform/network';
import { isReplyLost } from '@/services/failure_text';
import type { AppStore } from '@/stores/app_store';
import { i18n } from '@/translations';
import { tellFailure } from '../tell_failure';
import { readStakes } from './read_stakes';

/** What became of a request. All but `done` has been told to the person by then. */
export type StakingOutcome =
  | 'done'
  /** Nothing has changed, and what was entered can be sent again; or nobody waits for it any more. */
  | 'refused'
  /** It may have been carried out. */
  | 'unknown';

/** False, and told, while the product's last request is still being looked up. */
export function canRequestStaking({ stakingStore }: AppStore, productId: number): boolean {
  const isSettled = !stakingStore.unsettledProducts.includes(productId);
  if (!isSettled) alert('', i18n.t('staking:request.unsettled'));
  return isSettled;
}

/** Sends what moves coins into a stake or out of it, once, and covers the app until the answer. */
export async function requestStaking(
  appStore: AppStore,
  productId: number,
  send: () => Promise<unknown>,
): Promise<StakingOutcome> {
  const { userStore, utilsStore } = appStore;
  const { accountId } = userStore;
  if (!canRequestStaking(appStore, productId)) return 'refused';
  utilsStore.setIsAppBlocked(true);
  try {
    if (!(await getNetwork()).isConnected) {
      alert(i18n.t('lost_order:not_sent_title'), i18n.t('staking:request.not_sent'));
      return 'refused';
    }
    await send();
    if (!appStore.isActive(accountId)) return 'refused';
    void settle(appStore, productId);
    return 'done';
  } catch (failure) {
    if (!appStore.isActive(accountId)) return 'refused';
    if (!isReplyLost(failure)) {
      tellFailure(failure);
      return 'refused';
    }
    void settle(appStore, productId);
    alert(i18n.t('staking:request.unknown_title'), i18n.t('staking:request.unknown'));
    return 'unknown';
  } finally {
    utilsStore.setIsAppBlocked(false);
  }
}

/** Nothing more is asked for the product until its stakes and balances have been read. */
async function settle(appStore: AppStore, productId: number) {
  const { stakingStore, userStore } = appStore;
  const { accountId } = userStore;
  stakingStore.setIsSettled(productId, false);
  await readStakes(appStore);
  if (appStore.isActive(accountId)) stakingStore.setIsSettled(productId, true);
}
