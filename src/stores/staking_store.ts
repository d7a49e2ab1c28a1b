import { makeAutoObservable, observableRef } from 'mobx';
import type {
  StakingPlanRecord,
  StakingStatisticsRecord,
  StakingSubscriptionRecord,
} from '@/api/records/staking';
import { uniqueBy } from '@/utils/unique_by';
import { LatestReply } from './latest_reply';
import { type StakingConfig, StakingManager, type StakingWalletEntry } from './staking/staking_manager';

/** Each settles with the back end's list, or fails. */
type Outside = {
  getPlans(): Promise<StakingPlanRecord[]>;
  getSubscriptions(accountId: number): Promise<StakingSubscriptionRecord[]>;
  getStatistics(accountId: number): Promise<StakingStatisticsRecord[]>;
  animateNextLayout(): void;
  /** Whether an account is in front, with somebody signed in. */
  isActive(accountId: number): boolean;
};

const NOTHING_STAKED: { list: StakingWalletEntry[]; amount?: number } = { list: [], amount: 0 };

/** What can be staked, and what the active account has staked. */
export class StakingStore {
  plans: StakingPlanRecord[] = [];
  subscriptions: StakingSubscriptionRecord[] = [];
  statistics: StakingStatisticsRecord[] = [];
  stakingConfigs: StakingConfig[] = [];
  stakingWalletsData = NOTHING_STAKED;
  /** The account's stakes have been read; until then the lists are empty and say nothing. */
  isKnown = false;
  /** Products whose last request isn't visible here yet: until it is, nothing more is asked for them. */
  unsettledProducts: readonly number[] = [];
  /** The balance of something staked has changed since the stakes were asked for. */
  isOutdated = false;

  private replies = new LatestReply();
  private changes = 0;

  constructor(private outside: Outside) {
    makeAutoObservable<this, 'outside' | 'replies' | 'changes'>(
      this,
      {
        plans: observableRef,
        subscriptions: observableRef,
        statistics: observableRef,
        stakingConfigs: observableRef,
        stakingWalletsData: observableRef,
        unsettledProducts: observableRef,
        outside: false,
        replies: false,
        changes: false,
        getStakingData: false,
      },
      { autoBind: true },
    );
  }

  /** Stakes and balances belong together. Else their sum would count coins twice, or not at all. */
  get isInStep() {
    return this.isKnown && !this.isOutdated && !this.unsettledProducts.length;
  }

  /** What sums over all stakes are made of; nothing while one of them would be missing. */
  get totals(): StakingStatisticsRecord[] | undefined {
    const { isKnown, statistics, subscriptions } = this;
    return isKnown && StakingManager.areComplete(statistics, subscriptions) ? statistics : undefined;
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
    this.isKnown = true;
  }

  setSubscriptions(subscriptions: StakingSubscriptionRecord[]) {
    this.subscriptions = subscriptions;
  }

  /** Only what is asked for from now on shows where the coins are. */
  balancesChanged() {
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

  /** Reads everything anew, or fails and changes nothing. */
  async updateStakingData(accountId: number) {
    const acceptReply = this.replies.startRequest();
    const { changes } = this;
    const plans = await this.outside.getPlans();
    const subscriptions = await this.outside.getSubscriptions(accountId);
    const statistics = await this.outside.getStatistics(accountId);
    if (!this.outside.isActive(accountId) || !acceptReply()) return;
    this.outside.animateNextLayout();
    this.setStakingData(plans, subscriptions, statistics);
    this.setIsOutdated(changes !== this.changes);
  }

  /** What a product's staking page needs, from what is known now. */
  getStakingData = (productId: number) =>
    StakingManager.getProductData(
      productId,
      this.subscriptions,
      this.isKnown ? this.statistics : undefined,
      this.plans,
    );

  /** Leaves nothing of the account in memory. */
  forgetAccount() {
    this.replies.ignorePending();
    this.unsettledProducts = [];
    this.setStakingData([], [], []);
    this.isKnown = false;
    this.isOutdated = false;
  }
}
