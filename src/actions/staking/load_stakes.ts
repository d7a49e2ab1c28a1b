import type { AppStore } from '@/stores/app_store';
import type { AnyText } from '@/translations';
import { withRetries } from '../retry';

const setProblem = ({ stakingStore }: AppStore, problem: AnyText) => stakingStore.setProblem(problem);

/** Loads the account's balances and stakes. */
export const loadStakes = withRetries({
  request: async ({ stakingStore, userStore }, accountId) => {
    // Load the balances first. Otherwise, coins that were just staked would count twice until the balances have loaded.
    await userStore.loadPositions(accountId);
    await stakingStore.updateStakingData(accountId);
  },
  setProblem,
});

/** Loads only the account's stakes. Unlike the balances, they can be loaded without an engine session. */
export const refreshStakes = withRetries({
  request: ({ stakingStore }, accountId) => stakingStore.updateStakingData(accountId),
  setProblem,
});
