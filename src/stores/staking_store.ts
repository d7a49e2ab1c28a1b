import { makeAutoObservable, observableRef } from 'mobx';
import type {
  StakingPlanRecord,
  StakingStatisticsRecord,
  StakingSubscriptionRecord,
} from '@/api/records/staking';
import { uniqueBy } from '@/utils/unique_by';
import { LatestReply } from './latest_reply';
import { type StakingConfig, StakingManager, type StakingWalletEntry } from './staking/staking_manager';

type Dependencies = {
  fetchPlans(): Promise<StakingPlanRecord[]>;
  fetchSubscriptions(accountId: number): Promise<StakingSubscriptionRecord[]>;
  fetchStatistics(accountId: number): Promise<StakingStatisticsRecord[]>;
  animateNextLayout(): void;
  /** Returns true if a user is signed in and the account with the given id is the active one. */
  isActive(accountId: number): boolean;
};

const NOTHING_STAKED: { list: StakingWalletEntry[]; amount?: number } = { list: [], amount: 0 };

/** Staking plans, and the stakes of the active account. */
export class StakingStore {
  plans: StakingPlanRecord[] = [];
  subscriptions: StakingSubscriptionRecord[] = [];
  statistics: StakingStatisticsRecord[] = [];
  stakingConfigs: StakingConfig[] = [];
  stakingWalletsData = NOTHING_STAKED;
  /** True once the account's stakes have loaded. Until then, the lists are empty. */
  isStakingDataAvailable = false;
  /**
   * Products whose latest staking request doesn't show in the lists yet. Meanwhile, the app sends no other staking
   * request for them.
   */
  unsettledProducts: readonly number[] = [];
  /** True if the balance of a staked product has changed since the stakes were requested. */
  isOutdated = false;

  private replies = new LatestReply();
  private changes = 0;

  constructor(private dependencies: Dependencies) {
    makeAutoObservable<this, 'dependencies' | 'replies' | 'changes'>(
      this,
      {
        plans: observableRef,
        subscriptions: observableRef,
        statistics: observableRef,
        stakingConfigs: observableRef,
        stakingWalletsData: observableRef,
        unsettledProducts: observableRef,
        dependencies: false,
        replies: false,
        changes: false,
        getStakingData: false,
      },
      { autoBind: true },
    );
  }

  /**
   * True if the stakes and the balances are from the same point in time. Otherwise, coins that have just been staked or
   * unstaked could count twice, or not at all, in the sum of stakes and balances.
   */
  get isConsistent() {
    return this.isStakingDataAvailable && !this.isOutdated && !this.unsettledProducts.length;
  }

  /**
   * Statistics of all stakes, from which totals can be calculated. Undefined if the statistics of any stake are
   * missing, because the totals would then be too low.
   */
  get totals(): StakingStatisticsRecord[] | undefined {
    const { isStakingDataAvailable, statistics, subscriptions } = this;
    return isStakingDataAvailable && StakingManager.areComplete(statistics, subscriptions)
      ? statistics
      : undefined;
  }

  setStakingData(
    offered: StakingPlanRecord[],
    held: StakingSubscriptionRecord[],
    totals: StakingStatisticsRecord[],
  ) {
    const plans = uniqueBy(offered, ({ id }) => id);
    const subscriptions = uniqueBy(held, ({ id }) => id);
    const statistics = uniqueBy(totals, ({ productId }) => productId);
    const configs = StakingManager.getStakingConfigs(plans);
    this.plans = plans;
    this.subscriptions = subscriptions;
    this.statistics = statistics;
    this.stakingConfigs = configs;
    this.stakingWalletsData = StakingManager.getWalletsStakingData(configs, plans, subscriptions, statistics);
    this.isStakingDataAvailable = true;
  }

  setSubscriptions(subscriptions: StakingSubscriptionRecord[]) {
    this.subscriptions = subscriptions;
  }

  /**
   * Marks the stakes as outdated until they have been loaded again. Requests that are already running don't count,
   * because their responses can still contain the outdated stakes.
   */
  markOutdated() {
    this.changes += 1;
    this.isOutdated = true;
  }

  setIsOutdated(value: boolean) {
    this.isOutdated = value;
  }

  setIsSettled(productId: number, isSettled: boolean) {
    const others = this.unsettledProducts.filter((id) => id !== productId);
    this.unsettledProducts = isSettled ? others : [...others, productId];
  }

  /** Loads plans, stakes and statistics. Rejects and changes nothing if any request fails. */
  async updateStakingData(accountId: number) {
    const acceptReply = this.replies.startRequest();
    const { changes } = this;
    const plans = await this.dependencies.fetchPlans();
    const subscriptions = await this.dependencies.fetchSubscriptions(accountId);
    const statistics = await this.dependencies.fetchStatistics(accountId);
    if (!this.dependencies.isActive(accountId) || !acceptReply()) return;
    this.dependencies.animateNextLayout();
    this.setStakingData(plans, subscriptions, statistics);
    this.setIsOutdated(changes !== this.changes);
  }

  /** Returns the data for a product's staking page. */
  getStakingData = (productId: number) =>
    StakingManager.getProductData(
      productId,
      this.subscriptions,
      this.isStakingDataAvailable ? this.statistics : undefined,
      this.plans,
    );

  clearAccount() {
    this.replies.ignorePending();
    this.unsettledProducts = [];
    this.setStakingData([], [], []);
    this.isStakingDataAvailable = false;
    this.isOutdated = false;
  }
}
