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
import {
  type AvailableStakingPlan,
  availablePlan,
  type InactiveStakingPlan,
  inactivePlan,
  type StakingSubscriptionView,
  stakingCancellationAllowed,
  subscriptionView,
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

/** No number as soon as one part is unknown. */
const sum = <Item>(list: readonly Item[], read: (item: Item) => Decimal) =>
  list.reduce((total, item) => total.plus(decimalIfKnown(read(item))), new BigNumber(0));
const textOf = (amount: BigNumber) => (amount.isFinite() ? amount.toFixed() : '');

const highestApy = (plans: StakingPlanRecord[]) =>
  Math.max(0, ...plans.map((plan) => decimalOrZero(plan.apy).toNumber()));

function walletEntry(
  { productId, maxApy }: StakingConfig,
  allPlans: StakingPlanRecord[],
  allSubscriptions: StakingSubscriptionRecord[],
  statistics: StakingStatisticsRecord[],
): StakingWalletEntry {
  const subscriptions = StakingManager.getActiveProductSubscriptions(allSubscriptions, productId);
  const plans = StakingManager.getAvailablePlansForProduct(allPlans, productId);
  const totals = statistics.find((record) => record.productId === productId);
  const isActive = subscriptions.length > 0;
  const missing = isActive ? '' : 0; // who has nothing staked has no totals, which is known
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

/** What the staking screens show and decide, from the back end's records. */
export const StakingManager = {
  /** The products with at least one plan that has a limit on the exchange, in the order of those plans. */
  getStakingConfigs(plans: StakingPlanRecord[] | undefined): StakingConfig[] {
    const offered = (plans ?? []).filter((plan) => Number(plan.exchangeLimit ?? 0));
    return [...new Set(offered.map((plan) => plan.productId))].map((productId) => ({
      productId,
      maxApy: highestApy((plans ?? []).filter((plan) => plan.productId === productId)),
    }));
  },

  /** The products' cards, held ones first, and the value of all that is staked or waits for it, if it is known. */
  getWalletsStakingData(
    configs: StakingConfig[],
    plans: StakingPlanRecord[],
    subscriptions: StakingSubscriptionRecord[],
    statistics: StakingStatisticsRecord[],
  ) {
    const list = configs.map((config) => walletEntry(config, plans, subscriptions, statistics));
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

  /** Whether they name each product of which something is staked: else their sums would say too little. */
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
      .map(availablePlan)
      .sort((a, b) => Number(b.apy) - Number(a.apy)),

  /** Also those that are being ended, whose money is still in them. */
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
      subscription.plan ? [subscriptionView(subscription, subscription.plan)] : [],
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
      totalPendingReward: statistics ? textOf(sum(held, (subscription) => subscription.pendingReward)) : '',
    };
  },

  /**
   * What was taken out of running stakes and has not come back yet; a stake that ends as a whole tells that itself. One
   * without its plan names no product, and may be what is missing here.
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

  /** The plans that can still be staked into. */
  getInactivePlans(views: StakingSubscriptionView[], plans: StakingPlanRecord[]): InactiveStakingPlan[] {
    const taken = new Set(views.filter((view) => view.isActive || view.isBusy).map((view) => view.planId));
    return plans.filter((plan) => !taken.has(plan.id)).map(inactivePlan);
  },

  /** Without statistics nothing is known yet. */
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

  /** The hours in which a new stake can be cancelled; a plan without any promises none. */
  getCancellationDeadline: (plans: StakingPlanRecord[], planId: number) =>
    plans.find((plan) => plan.id === planId)?.cancellationDeadline,

  stakingCancellationAllowed,

  /** Negative once the time is over. */
  getRedeemTimeWithoutPenalty: (createdAt: string, hours: number) =>
    dayjs.duration(dayjs(createdAt).add(hours, 'hour').diff(dayjs())),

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

  /** The totals of everything staked; empty texts while nothing is known. */
  getStakingHeader(statistics?: StakingStatisticsRecord[]) {
    if (!statistics) return { total: '', pending: '', averageAPY: '', earned: '', percentGained: '' };
    const total = sum(statistics, (record) => record.stakingAmountNotional);
    const generated = sum(statistics, (record) => record.totalGeneratedRewardNotional);
    const weighted = sum(statistics, (record) =>
      textOf(decimalIfKnown(record.averageApy).times(decimalIfKnown(record.stakingAmountNotional))),
    );
    const share = (part: BigNumber) => (total.isZero() ? '0' : textOf(part.div(total)));
    return {
      total: textOf(total),
      pending: textOf(sum(statistics, (record) => record.pendingAmountNotional)),
      averageAPY: share(weighted),
      earned: textOf(sum(statistics, (record) => record.totalProfitNotional)),
      percentGained: share(generated.abs()),
    };
  },
};
