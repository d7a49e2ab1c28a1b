import { alert } from '@/platform/alert';
import type { AppStore } from '@/stores/app_store';
import { i18n } from '@/translations';
import { type FormOutcome, getFormOutcome } from '../requests/money_result';
import { sendOnce } from '../requests/send_once';
import { loadStakes } from './load_stakes';

/**
 * Returns true if the user may send a staking request for the product. Returns false, and asks the user to wait, while
 * the outcome of an earlier request for the same product is being looked up.
 */
export function canRequestStaking({ stakingStore }: AppStore, productId: number): boolean {
  const isSettled = !stakingStore.unsettledProducts.includes(productId);
  if (!isSettled) alert('', i18n.t('staking:request.unsettled'));
  return isSettled;
}

/**
 * Sends a request that stakes or unstakes coins, and never repeats it. Shows a message if the request fails or its
 * outcome is unknown.
 */
export async function requestStaking(
  appStore: AppStore,
  productId: number,
  send: () => Promise<unknown>,
): Promise<FormOutcome> {
  if (!canRequestStaking(appStore, productId)) return 'refused';
  const { stakingStore, userStore } = appStore;
  const { accountId } = userStore;
  stakingStore.setIsSettled(productId, false);
  const outcome = getFormOutcome(appStore, accountId, await sendOnce(appStore, send, { isInvisible: true }));
  if (outcome !== 'refused') void settle(appStore, productId);
  else if (appStore.isActive(accountId)) stakingStore.setIsSettled(productId, true);
  if (outcome === 'lost') alert(i18n.t('staking:request.unknown_title'), i18n.t('staking:request.unknown'));
  return outcome;
}

/** Blocks further requests for the product until its stakes and balances have loaded. */
async function settle(appStore: AppStore, productId: number) {
  const { stakingStore, userStore } = appStore;
  const { accountId } = userStore;
  await loadStakes(appStore);
  if (appStore.isActive(accountId)) stakingStore.setIsSettled(productId, true);
}
