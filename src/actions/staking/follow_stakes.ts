import { reaction } from 'mobx';
import { StakingQueueState, StakingSubscriptionStatus } from '@/api/enums/staking';
import type { StakingQueueStateRecord } from '@/api/records/staking';
import { startRetryTimer } from '@/platform/retry_timer';
import { RestApiService } from '@/services/rest_api_service';
import type { EnginePosition } from '@/services/trading/engine_position';
import type { AppStore } from '@/stores/app_store';
import { loadStakes } from './load_stakes';

/**
 * Delay in ms before stakes load after a balance has changed, so that several changes at once cause only one request.
 */
const EVENTS_MS = 300;
/** Time in ms between two requests for the state of a stake that the exchange is still processing. */
const POLL_MS = 2000;

type FetchQueue = (accountId: number, subscriptionId: number) => Promise<StakingQueueStateRecord | undefined>;

const fetchQueue: FetchQueue = async (accountId, subscriptionId) =>
  (await RestApiService.stakingApi.stakingGetSubscriptionsQueueState(accountId, String(subscriptionId)))
    ?.data[0];

/** Resolves after a delay, which is longer while the app is in the background or offline. */
const pause = (ms: number) => new Promise<void>((resolve) => startRetryTimer(ms, resolve));

/**
 * Keeps the stakes up to date on every screen. Polls the stakes that the exchange is still processing, and loads all
 * stakes again when the balance of a staked asset changes. Returns a function that stops the updates.
 */
export function followStakes(appStore: AppStore, fetch = fetchQueue): () => void {
  const { stakingStore, userStore } = appStore;
  const watched = new Set<number>();
  let isReleased = false;

  const stopWatching = reaction(
    () => busyIds(appStore),
    (ids) => {
      for (const id of ids.filter((one) => !watched.has(one))) {
        watched.add(id);
        void watchQueue(appStore, id, fetch).finally(() => watched.delete(id));
      }
    },
    { fireImmediately: true },
  );
  const stopListening = reaction(
    () => userStore.accountPositions,
    (now, before) => {
      const isStaked = (productId: number) =>
        stakingStore.subscriptions.some(({ plan }) => plan?.productId === productId);
      if (changedProducts(now, before).some(isStaked)) stakingStore.markOutdated();
    },
  );
  const stopReading = reaction(
    () => stakingStore.isOutdated,
    async () => {
      while (stakingStore.isOutdated && !isReleased) {
        await pause(EVENTS_MS);
        await loadStakes(appStore);
      }
    },
  );
  return () => {
    isReleased = true;
    stopWatching();
    stopListening();
    stopReading();
  };
}

/**
 * Returns the ids of the stakes that the exchange is still processing. Leaves out stakes without an id, because their
 * state can't be requested.
 */
const busyIds = ({ stakingStore }: AppStore) =>
  stakingStore.subscriptions
    .filter(({ id, queueState }) => id !== undefined && queueState === StakingQueueState.Busy)
    .map(({ id }) => id);

/** Polls the state of a stake until the exchange has processed the stake, and then loads all stakes again. */
async function watchQueue(appStore: AppStore, id: number, fetch: FetchQueue) {
  const { stakingStore, userStore } = appStore;
  const { accountId } = userStore;
  const isWatched = () => appStore.isActive(accountId) && busyIds(appStore).includes(id);
  while (isWatched()) {
    await pause(POLL_MS);
    const queue = isWatched() && (await fetch(accountId, id).catch(() => undefined));
    if (!queue || queue.queueState === StakingQueueState.Busy || !isWatched()) continue;
    if (queue.status === StakingSubscriptionStatus.Deactivated) {
      stakingStore.setSubscriptions(stakingStore.subscriptions.filter((one) => one.id !== id));
      // The coins of an ended stake return to the balance, so the app must load the balances and the stakes again.
      stakingStore.markOutdated();
    }
    await loadStakes(appStore);
  }
}

function changedProducts(now: readonly EnginePosition[], before: readonly EnginePosition[]): number[] {
  const amounts = new Map(before.map(({ ProductId, Amount }) => [ProductId, Amount]));
  return now
    .filter(({ ProductId, Amount }) => {
      const amount = amounts.get(ProductId);
      return amount !== undefined && Amount !== undefined && amount !== Amount;
    })
    .map(({ ProductId }) => ProductId);
}
