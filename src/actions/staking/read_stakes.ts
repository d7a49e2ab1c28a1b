import { getNetwork } from '@/platform/network';
import type { AppStore } from '@/stores/app_store';

const RETRY_MS = 2000;

/** Until the next try, which waits for a network: each failure is a crash report. */
export async function pause(ms = RETRY_MS) {
  do await new Promise((resolve) => setTimeout(resolve, ms));
  while (!(await getNetwork()).isConnected);
}

/** Reads the account's stakes and balances anew, again and again until that succeeds or concerns nobody any more. */
export async function readStakes(appStore: AppStore) {
  const { stakingStore, userStore } = appStore;
  const { accountId } = userStore;
  while (appStore.isActive(accountId)) {
    try {
      await userStore.readPositions(accountId); // first: what was staked would else count twice while the line is dead
      return await stakingStore.updateStakingData(accountId);
    } catch {
      await pause();
    }
  }
}

/** Looks for news of the stakes. What is known stays when that fails; what isn't is asked for until it comes. */
export async function refreshStakes(appStore: AppStore, accountId: number) {
  const { stakingStore } = appStore;
  try {
    await stakingStore.updateStakingData(accountId);
  } catch {
    if (appStore.isActive(accountId) && !stakingStore.isKnown) stakingStore.balancesChanged();
  }
}
