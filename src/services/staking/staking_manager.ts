import dayjs from 'dayjs';
import duration from 'dayjs/plugin/duration';
import { StakingPlanStatus, StakingSubscriptionStatus } from '@/api/enums/staking';
import type {
  Decimal,
  StakingPlanRecord,
  StakingStatisticsRecord,
  StakingSubscriptionRecord,
  StakingTransactionGroup,
} from '@/api/records/staking';
import { i18n } from '@/translations';
import { BigNumber, decimalIfKnown, decimalOrZero } from '@/utils/decimal';
import { serverNow } from '../server_clock';
import {
  type AvailableStakingPlan,
  createAvailablePlan,
  createInactivePlan,
  createSubscriptionView,
  type InactiveStakingPlan,
  type StakingSubscriptionView,
  stakingCancellationAllowed,
} from './views';
import { StakingPayoutFrequency } from './vocabulary';

dayjs.extend(duration);

/** A product that can be staked, with the best yield of all its plans. */
export type StakingConfig = { productId: number; maxApy: number };

/** A product's card on the staking tab. */
export type StakingWalletEntry = StakingConfig & {
  plans: AvailableStakingPlan[];
  isActive: boolean;
  isHidden: boolean;
  stakingAmount: Decimal;
  pendingAmount: number;
  earned: Decimal;
  earnedNotional: Decimal;
};
export type ProductStakingData = ReturnType<typeof StakingManager.getProductData>;
export type StakingRewardEntry = ReturnType<typeof StakingManager.getStakingRewards>[number];
export type StakingHeaderTotals = ReturnType<typeof StakingManager.getStakingHeader>;

/** Adds up amounts. Returns NaN if any of the amounts is unknown. */
const sum = <Item>(list: readonly Item[], read: (item: Item) => Decimal) =>
  list.reduce((total, item) => total.plus(decimalIfKnown(read(item))), new BigNumber(0));
const toText = (amount: BigNumber) => (amount.isFinite() ? amount.toFixed() : '');

const highestApy = (plans: StakingPlanRecord[]) =>
  Math.max(0, ...plans.map((plan) => decimalOrZero(plan.apy).toNumber()));

function createWalletEntry(
  { productId, maxApy }: StakingConfig,
  allPlans: StakingPlanRecord[],
  allSubscriptions: StakingSubscriptionRecord[],
  statistics: StakingStatisticsRecord[],
): StakingWalletEntry {
  const subscriptions = StakingManager.getActiveProductSubscriptions(allSubscriptions, productId);
  const plans = StakingManager.getAvailablePlansForProduct(allPlans, productId);
  const totals = statistics.find((record) => record.productId === productId);
  const isActive = subscriptions.length > 0;
  const missing = isActive ? '' : 0; // without a stake in a product, the user's staked and earned amounts are 0
  return {
    productId,
    plans,
    isActive,
    isHidden: !isActive && plans.some((plan) => plan.isPoolClosed),
    stakingAmount: totals?.stakingAmount ?? missing,
    pendingAmount: sum(subscriptions, (subscription) => subscription.pendingAmount).toNumber(),
    earned: totals?.totalGeneratedReward ?? missing,
    earnedNotional: totals?.totalGeneratedRewardNotional ?? missing,
    maxApy,
  };
}

/** Calculates the values on the staking screens from the back end's records. */
export const StakingManager = {
  /**
   * Returns the products that users can stake. Such a product has at least one plan with an `exchangeLimit` above 0.
   */
  getStakingConfigs(plans: StakingPlanRecord[] | undefined): StakingConfig[] {
    const offered = (plans ?? []).filter((plan) => Number(plan.exchangeLimit ?? 0));
    return [...new Set(offered.map((plan) => plan.productId))].map((productId) => ({
      productId,
      maxApy: highestApy((plans ?? []).filter((plan) => plan.productId === productId)),
    }));
  },

  /**
   * Returns the data for each product's card on the staking tab, with staked products first, and the total value of all
   * stakes. The total is undefined if the value of any stake is unknown.
   */
  getWalletsStakingData(
    configs: StakingConfig[],
    plans: StakingPlanRecord[],
    subscriptions: StakingSubscriptionRecord[],
    statistics: StakingStatisticsRecord[],
  ) {
    const list = configs.map((config) => createWalletEntry(config, plans, subscriptions, statistics));
    const staked = sum(statistics, (record) => record.stakingAmountNotional);
    const amount = staked.plus(sum(statistics, (record) => record.pendingAmountNotional));
    return {
      list: list.sort((a, b) => Number(b.isActive) - Number(a.isActive)),
      amount:
        StakingManager.areComplete(statistics, subscriptions) && amount.isFinite()
          ? amount.toNumber()
          : undefined,
    };
  },

  /**
   * Returns true if there are statistics for each staked product. If any were missing, the sum over all products would
   * be too low.
   */
  areComplete: (statistics: StakingStatisticsRecord[], subscriptions: StakingSubscriptionRecord[]) =>
    subscriptions.every(
      ({ plan, status, amount }) =>
        !plan ||
        status === StakingSubscriptionStatus.Deactivated ||
        decimalOrZero(amount).isZero() ||
        statistics.some((record) => record.productId === plan.productId),
    ),

  getAvailablePlansForProduct: (plans: StakingPlanRecord[], productId: number): AvailableStakingPlan[] =>
    plans
      .filter((plan) => plan.productId === productId && plan.status === StakingPlanStatus.Active)
      .map(createAvailablePlan)
      .sort((a, b) => Number(b.apy) - Number(a.apy)),

  /** Returns the user's stakes in a product, except those that have ended. Includes stakes that are ending. */
  getActiveProductSubscriptions: (
    subscriptions: StakingSubscriptionRecord[],
    productId: number,
  ): StakingSubscriptionRecord[] =>
    subscriptions.filter(
      ({ plan, status }) => plan?.productId === productId && status !== StakingSubscriptionStatus.Deactivated,
    ),

  getProductSubscriptionList: (
    subscriptions: StakingSubscriptionRecord[],
    productId: number,
  ): StakingSubscriptionView[] =>
    StakingManager.getActiveProductSubscriptions(subscriptions, productId).flatMap((subscription) =>
      subscription.plan ? [createSubscriptionView(subscription, subscription.plan)] : [],
    ),

  getTotalProductInfo(
    subscriptions: StakingSubscriptionRecord[],
    statistics: StakingStatisticsRecord[] | undefined,
    productId: number,
  ) {
    const totals = statistics?.find((record) => record.productId === productId);
    const held = StakingManager.getActiveProductSubscriptions(subscriptions, productId);
    const missing = held.length || !statistics ? '' : 0;
    return {
      totalProfit: totals?.totalProfit ?? missing,
      totalProfitNotional: totals?.totalProfitNotional ?? missing,
      totalPendingReward: statistics ? toText(sum(held, (subscription) => subscription.pendingReward)) : '',
    };
  },

  /**
   * Returns the amount of a product's ended stakes that hasn't been paid back to the balance yet. This is the total of
   * all stakes, minus the active ones. Returns 0 if the plan of any stake is unknown, because an active stake of this
   * product could then be missing, and the result would be too high.
   */
  getReturningAmount(
    subscriptions: StakingSubscriptionRecord[],
    statistics: StakingStatisticsRecord[] | undefined,
    productId: number,
  ): BigNumber {
    const isUnclear = subscriptions.some(
      ({ plan, status }) => !plan && status !== StakingSubscriptionStatus.Deactivated,
    );
    if (isUnclear) return new BigNumber(0);
    const totals = statistics?.find((record) => record.productId === productId);
    const held = StakingManager.getActiveProductSubscriptions(subscriptions, productId);
    return decimalOrZero(totals?.stakingAmount).minus(sum(held, (subscription) => subscription.amount));
  },

  /** Returns the plans that the user hasn't staked in yet. */
  getInactivePlans(views: StakingSubscriptionView[], plans: StakingPlanRecord[]): InactiveStakingPlan[] {
    const taken = new Set(views.filter((view) => view.isActive || view.isBusy).map((view) => view.planId));
    return plans.filter((plan) => !taken.has(plan.id)).map(createInactivePlan);
  },

  /**
   * Returns the data for a product's staking page. Until `statistics` has loaded, the user's total profit and pending
   * rewards are empty strings.
   */
  getProductData(
    productId: number,
    allSubscriptions: StakingSubscriptionRecord[],
    statistics: StakingStatisticsRecord[] | undefined,
    plans: StakingPlanRecord[],
  ) {
    const activePlans = plans.filter(
      (plan) => plan.productId === productId && plan.status === StakingPlanStatus.Active,
    );
    const subscriptions = StakingManager.getProductSubscriptionList(allSubscriptions, productId);
    return {
      subscriptions,
      total: StakingManager.getTotalProductInfo(allSubscriptions, statistics, productId),
      returning: StakingManager.getReturningAmount(allSubscriptions, statistics, productId),
      inactivePlans: StakingManager.getInactivePlans(subscriptions, activePlans),
      showStakeContainer: !subscriptions.some((view) => view.isActive || view.isBusy),
      stakeData: { productId, maxApy: highestApy(activePlans) },
      availablePlansForProduct: StakingManager.getAvailablePlansForProduct(activePlans, productId),
      isPoolClosed: activePlans.some((plan) => plan.isPoolClosed),
    };
  },

  /**
   * Returns the number of hours in which a new stake can be cancelled. Returns undefined if the plan doesn't allow
   * cancelling.
   */
  getCancellationDeadline: (plans: StakingPlanRecord[], planId: number) =>
    plans.find((plan) => plan.id === planId)?.cancellationDeadline,

  stakingCancellationAllowed,

  /**
   * Returns the time that is left to cancel a new stake without a penalty. The result is negative once the time is
   * over.
   */
  getRedeemTimeWithoutPenalty: (createdAt: string, hours: number) =>
    dayjs.duration(dayjs(createdAt).add(hours, 'hour').diff(serverNow())),

  getStakingRewards: (groups: StakingTransactionGroup[]) =>
    groups
      .flatMap(([, transactions]) => transactions)
      .map(({ id, productId, amount, notionalValue, createdAt }) => ({
        id,
        productId,
        amount,
        notionalAmount: notionalValue,
        periodCompletedAt: createdAt,
      })),

  getFrequency(payoutFrequency: string) {
    switch (payoutFrequency) {
      case StakingPayoutFrequency.Daily:
        return i18n.t('staking:plan.daily');
      case StakingPayoutFrequency.ThreeDays:
        return i18n.t('staking:plan.three_days');
      case StakingPayoutFrequency.Weekly:
        return i18n.t('staking:plan.weekly');
      case StakingPayoutFrequency.Monthly:
        return i18n.t('staking:plan.monthly');
      default:
        return '';
    }
  },

  getStakingWalletIds: (entries: StakingWalletEntry[]) =>
    entries
      .map((entry) => entry.productId)
      .reverse()
      .join(','),

  /** Returns the value, the earnings and the average yield of all stakes together. Unknown values are empty strings. */
  getStakingHeader(statistics?: StakingStatisticsRecord[]) {
    if (!statistics) return { total: '', pending: '', averageAPY: '', earned: '', percentGained: '' };
    const total = sum(statistics, (record) => record.stakingAmountNotional);
    const generated = sum(statistics, (record) => record.totalGeneratedRewardNotional);
    const weighted = sum(statistics, (record) =>
      toText(decimalIfKnown(record.averageApy).times(decimalIfKnown(record.stakingAmountNotional))),
    );
    const share = (part: BigNumber) => (total.isZero() ? '0' : toText(part.div(total)));
    return {
      total: toText(total),
      pending: toText(sum(statistics, (record) => record.pendingAmountNotional)),
      averageAPY: share(weighted),
      earned: toText(sum(statistics, (record) => record.totalProfitNotional)),
      percentGained: share(generated.abs()),
    };
  },
};
