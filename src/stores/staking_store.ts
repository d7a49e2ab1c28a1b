import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import type {
  StakingPlanRecord,
  StakingStatisticsRecord,
  StakingSubscriptionRecord,
} from '@/api/records/staking';
import {
  type StakingConfig,
  StakingManager,
  type StakingWalletEntry,
} from '@/services/staking/staking_manager';
import type { AnyText } from '@/translations';
import { uniqueBy } from '@/utils/unique_by';
import { LatestReply } from './latest_reply';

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
  /** True once the account's stakes have loaded. Until then, the store contains no stakes. */
  isStakingDataAvailable = false;
  /** Reason why the latest request for the staking data failed, or an empty string. */
  problem: AnyText = '';
  /**
   * Ids of products whose stakes don't include the user's latest staking request yet. The user can't send another
   * request for these products until their stakes are up to date.
   */
  unsettledProducts: readonly number[] = [];
  /** True if the balance of a staked product has changed since the stakes were requested. */
  isOutdated = false;

  /**
   * True if the account is known to have no stakes, although the plans or the statistics couldn't be loaded. The value
   * of all stakes is then 0.
   */
  private hasNoStakes = false;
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
   * Value of all stakes in CAD, which screens add to the balances. Undefined if the value is unknown. Also undefined if
   * the stakes and the balances were loaded at different times, because coins that were just staked or unstaked could
   * then count twice, or not at all.
   */
  get stakedValue(): number | undefined {
    if (this.isOutdated || this.unsettledProducts.length) return undefined;
    if (this.isStakingDataAvailable) return this.stakingWalletsData.amount;
    return this.hasNoStakes ? 0 : undefined;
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

  /** Identifies everything that screens list. Doesn't change if only amounts change, because then nothing moves. */
  private get entries(): string {
    return JSON.stringify([
      this.plans.map(({ id, status }) => [id, status]),
      this.subscriptions.map(({ id, status, queueState }) => [id, status, queueState]),
      this.stakingWalletsData.list.map(({ productId, isActive, isHidden }) => [
        productId,
        isActive,
        isHidden,
      ]),
    ]);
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

  setProblem(problem: AnyText) {
    this.problem = problem;
  }

  /**
   * Replaces the list of stakes. The cards on the staking tab stay the same until all staking data has loaded again, so
   * that they match the totals above them.
   */
  setSubscriptions(subscriptions: StakingSubscriptionRecord[]) {
    this.subscriptions = subscriptions;
  }

  /**
   * Marks the stakes as outdated until they are loaded again. Responses to pending requests don't remove this mark,
   * because they may still contain the outdated stakes.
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

  /**
   * Loads plans, stakes and statistics, one after another. Loads the others even if one of them fails. Then keeps the
   * known data and rejects.
   */
  async updateStakingData(accountId: number) {
    const { fetchPlans, fetchSubscriptions, fetchStatistics, isActive, animateNextLayout } =
      this.dependencies;
    const acceptReply = this.replies.startRequest();
    const { changes } = this;
    const failures: unknown[] = [];
    // Sends no further requests after the user has signed out, because another user may have signed in.
    const load = async <Data>(fetch: (accountId: number) => Promise<Data>) =>
      isActive(accountId) ? fetch(accountId).catch((failure) => void failures.push(failure)) : undefined;
    const plans = await load(fetchPlans);
    const subscriptions = await load(fetchSubscriptions);
    const statistics = await load(fetchStatistics);
    if (!isActive(accountId)) return;
    if (!plans || !subscriptions || !statistics) {
      runInAction(() => {
        if (subscriptions) this.hasNoStakes = !subscriptions.length;
      });
      throw failures[0];
    }
    if (!acceptReply()) return;
    runInAction(() => {
      const oldEntries = this.entries;
      this.setStakingData(plans, subscriptions, statistics);
      this.setIsOutdated(changes !== this.changes);
      // The animation makes the app ignore repeated taps, on whichever screen the user is.
      if (this.entries !== oldEntries) animateNextLayout();
    });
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
    this.hasNoStakes = false;
    this.isOutdated = false;
  }
}
