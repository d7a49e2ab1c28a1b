import { makeAutoObservable, observableRef } from 'mobx';
import type {
  StakingPlanRecord,
  StakingStatisticsRecord,
  StakingSubscriptionRecord,
} from '@/api/records/staking';
import { type StakingConfig, StakingManager, type StakingWalletEntry } from './staking/staking_manager';

/** Each settles with the back end's list, or fails. */
type Outside = {
  getPlans(): Promise<StakingPlanRecord[]>;
  getSubscriptions(accountId: number): Promise<StakingSubscriptionRecord[]>;
  getStatistics(accountId: number): Promise<StakingStatisticsRecord[]>;
  animateNextLayout(): void;
};

const NOTHING_STAKED: { list: StakingWalletEntry[]; amount: number } = { list: [], amount: 0 };

/** What can be staked, and what the active account has staked. */
export class StakingStore {
  plans: StakingPlanRecord[] = [];
  subscriptions: StakingSubscriptionRecord[] = [];
  statistics: StakingStatisticsRecord[] = [];
  stakingConfigs: StakingConfig[] = [];
  stakingWalletsData = NOTHING_STAKED;

  private latestRefresh = 0;

  constructor(private outside: Outside) {
    makeAutoObservable<this, 'outside' | 'latestRefresh'>(
      this,
      {
        plans: observableRef,
        subscriptions: observableRef,
        statistics: observableRef,
        stakingConfigs: observableRef,
        stakingWalletsData: observableRef,
        outside: false,
        latestRefresh: false,
        getStakingData: false,
      },
      { autoBind: true },
    );
  }

  setStakingData(
    plans: StakingPlanRecord[],
    subscriptions: StakingSubscriptionRecord[],
    statistics: StakingStatisticsRecord[],
  ) {
    const configs = StakingManager.getStakingConfigs(plans);
    this.plans = plans;
    this.subscriptions = subscriptions;
    this.statistics = statistics;
    this.stakingConfigs = configs;
    this.stakingWalletsData = StakingManager.getWalletsStakingData(configs, plans, subscriptions, statistics);
  }

  setSubscriptions(subscriptions: StakingSubscriptionRecord[]) {
    this.subscriptions = subscriptions;
  }

  /** Reads everything anew, or fails and changes nothing. One that a later refresh or a sign-out overtook is dropped. */
  async updateStakingData(accountId: number) {
    this.latestRefresh += 1;
    const refresh = this.latestRefresh;
    const plans = await this.outside.getPlans();
    const subscriptions = await this.outside.getSubscriptions(accountId);
    const statistics = await this.outside.getStatistics(accountId);
    if (refresh !== this.latestRefresh) return;
    this.outside.animateNextLayout();
    this.setStakingData(plans, subscriptions, statistics);
  }

  /** What a product's staking page needs, from what is known now. */
  getStakingData = (productId: number) =>
    StakingManager.getProductData(productId, this.subscriptions, this.statistics, this.plans);

  /** Leaves nothing of the account in memory. */
  forgetAccount() {
    this.latestRefresh += 1;
    this.setStakingData([], [], []);
  }
}
