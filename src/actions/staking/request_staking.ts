import { alert } from '@/platform/alert';
import type { AppStore } from '@/stores/app_store';
import { i18n } from '@/translations';
import { type Outcome, sendOnce } from '../send_once';
import { readStakes } from './read_stakes';

/** False, and told, while the product's last request is still being looked up. */
export function canRequestStaking({ stakingStore }: AppStore, productId: number): boolean {
  const isSettled = !stakingStore.unsettledProducts.includes(productId);
  if (!isSettled) alert('', i18n.t('staking:request.unsettled'));
  return isSettled;
}

/** Sends what moves coins into a stake or out of it, once. All but `done` has been told by then. */
export async function requestStaking(
  appStore: AppStore,
  productId: number,
  send: () => Promise<unknown>,
): Promise<Outcome> {
  if (!canRequestStaking(appStore, productId)) return 'refused';
  const { stakingStore, userStore } = appStore;
  const { accountId } = userStore;
  stakingStore.setIsSettled(productId, false);
  const outcome = await sendOnce(appStore, send, { isUnseen: true });
  if (outcome !== 'refused') void settle(appStore, productId);
  else if (appStore.isActive(accountId)) stakingStore.setIsSettled(productId, true);
  if (outcome === 'lost') alert(i18n.t('staking:request.unknown_title'), i18n.t('staking:request.unknown'));
  return outcome;
}

/** Nothing more is asked for the product until its stakes and balances have been read. */
async function settle(appStore: AppStore, productId: number) {
  const { stakingStore, userStore } = appStore;
  const { accountId } = userStore;
  await readStakes(appStore);
  if (appStore.isActive(accountId)) stakingStore.setIsSettled(productId, true);
}
