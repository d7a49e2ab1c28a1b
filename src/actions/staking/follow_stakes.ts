import { reaction } from 'mobx';
import { StakingQueueState, StakingSubscriptionStatus } from '@/api/enums/staking';
import type { StakingQueueStateRecord } from '@/api/records/staking';
import { RestApiService } from '@/services/rest_api_service';
import type { EnginePosition } from '@/services/trading/engine_position';
import type { AppStore } from '@/stores/app_store';
import { pause, readStakes } from './read_stakes';

/** Several balances often change together. */
const EVENTS_MS = 300;

type AskQueue = (accountId: number, subscriptionId: number) => Promise<StakingQueueStateRecord | undefined>;

const askQueue: AskQueue = async (accountId, subscriptionId) =>
  (await RestApiService.stakingApi.stakingGetSubscriptionsQueueState(accountId, String(subscriptionId)))
    ?.data[0];

/**
 * Keeps the stakes in step with the exchange, wherever the person is in the app: those that it works on, and those of
 * which coins came back. Gives back the release.
 */
export function followStakes(appStore: AppStore, ask = askQueue): () => void {
  const { stakingStore, userStore } = appStore;
  const watched = new Set<number>();
  let isReleased = false;

  const stopWatching = reaction(
    () => busyIds(appStore),
    (ids) => {
      for (const id of ids.filter((one) => !watched.has(one))) {
        watched.add(id);
        void watchQueue(appStore, id, ask).finally(() => watched.delete(id));
      }
    },
    { fireImmediately: true },
  );
  const stopListening = reaction(
    () => userStore.accountPositions,
    (now, before) => {
      const isStaked = (productId: number) =>
        stakingStore.subscriptions.some(({ plan }) => plan?.productId === productId);
      if (changedProducts(now, before).some(isStaked)) stakingStore.balancesChanged();
    },
  );
  const stopReading = reaction(
    () => stakingStore.isOutdated,
    async () => {
      while (stakingStore.isOutdated && !isReleased) {
        await pause(EVENTS_MS);
        await readStakes(appStore);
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

/** Nobody can ask for one that came without its id. */
const busyIds = ({ stakingStore }: AppStore) =>
  stakingStore.subscriptions
    .filter(({ id, queueState }) => id !== undefined && queueState === StakingQueueState.Busy)
    .map(({ id }) => id);

/** Asks until the store itself no longer shows the subscription as busy. */
async function watchQueue(appStore: AppStore, id: number, ask: AskQueue) {
  const { stakingStore, userStore } = appStore;
  const { accountId } = userStore;
  const isWatched = () => appStore.isActive(accountId) && busyIds(appStore).includes(id);
  while (isWatched()) {
    await pause();
    const queue = isWatched() && (await ask(accountId, id).catch(() => undefined));
    if (!queue || queue.queueState === StakingQueueState.Busy || !isWatched()) continue;
    if (queue.status === StakingSubscriptionStatus.Deactivated) {
      stakingStore.setSubscriptions(stakingStore.subscriptions.filter((one) => one.id !== id));
      stakingStore.balancesChanged(); // its coins are on their way, or there
    }
    await readStakes(appStore);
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
