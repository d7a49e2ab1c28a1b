import type {
  StakingPlanRecord,
  StakingQueueStateRecord,
  StakingRedemptionPolicyInfoRecord,
  StakingSubscriptionRecord,
} from '@/api/records/staking';
import { BigNumber } from '@/utils/decimal';
import { PLANS, type SeedPlan } from '../seed/staking';
import type { RestArea, RestCall, World } from '../types';
import { accountOf, callerOf } from './caller';
import { refuse } from './refuse';
import { amountToSpend } from './spending';
import {
  DAY,
  heldAmount,
  openSubscription,
  pendingAmount,
  pendingReward,
  rewardsOf,
  rewardsSum,
  type Subscription,
  startJob,
  subscriptions,
  takeIn,
} from './staking_ledger';

const HOUR = 3_600_000;

/** Staking in and out. Each request keeps its subscription busy for a few seconds. */
export const staking: RestArea = {
  stakingGetPlans: ({ world }) => PLANS.map((plan) => planRecord(world, plan)),

  stakingGetSubscriptions: (call) =>
    subscriptions(call.world, accountOf(call)).map((one) => subscriptionRecord(call.world, one)),

  stakingGetSubscriptionsQueueState: (call): StakingQueueStateRecord[] => {
    const ids = call.query.getAll('ids').flatMap((text) => text.split(','));
    return subscriptions(call.world, accountOf(call))
      .filter(({ id }) => !ids.length || ids.includes(String(id)))
      .map((one) => ({ queueState: queueState(one), status: statusOf(one) }));
  },

  stakingStake: (call) => {
    const plan = PLANS.find(({ id }) => id === call.body.planId);
    if (plan?.status !== 'ACTIVE') refuse('This plan takes nothing.', 'STK0001');
    if ((callerOf(call).profile.stakingQuestionnaireStatus ?? 'COMPLETED') !== 'COMPLETED')
      refuse('Take the staking assessment first.', 'STK0002');
    const amount = amountToStake(call, plan);
    takeIn(call.world, openSubscription(call.world, accountOf(call), plan), amount);
  },

  stakingDepositFunds: (call) => {
    const one = idleSubscription(call);
    takeIn(call.world, one, amountToStake(call, one.plan));
  },

  /** Within the first hours all of it goes back at once. */
  stakingCancelSubscription: (call) => {
    const one = idleSubscription(call);
    const deadline = one.createdAt + (one.plan.cancellationDeadline ?? 0) * HOUR;
    if (call.world.now() >= deadline) refuse('It is too late to cancel.', 'STK0005');
    giveBack(call.world, one, one.amount, WITHOUT_PENALTY);
  },

  stakingRedeem: (call) => {
    const one = idleSubscription(call);
    giveBack(call.world, one, one.amount, termsOf(one, one.amount, call.body.policyType));
  },

  stakingPartialUnstake: (call) => {
    const amount = new BigNumber(call.body.amount);
    const one = idleSubscription(call);
    if (!amount.gt(0) || amount.gt(one.amount)) refuse('There is not so much staked.', 'STK0006');
    giveBack(call.world, one, amount, termsOf(one, amount, call.body.policy));
  },

  stakingGetRedemptionPolicyInfo: (call): StakingRedemptionPolicyInfoRecord => {
    const one = subscriptionOf(call);
    const { penalty, penaltyAmount } = termsOf(one, one.amount, call.path.policyType);
    const staked = one.amount.toFixed();
    return {
      totalAmount: staked,
      penaltyAmount: penaltyAmount.toFixed(),
      penalty,
      totalStakingAmount: staked,
    };
  },

  stakingSubscribeOnOpenPoolNotification: ({ body }) => {
    if (!PLANS.some(({ productId }) => productId === body.productId)) refuse('Unknown product.');
  },
};

function amountToStake(call: RestCall, plan: SeedPlan): BigNumber {
  if (planRecord(call.world, plan).isPoolClosed) refuse('The staking pool is full.', 'STK0003');
  const amount = amountToSpend(call, plan.productId, 'STK0006');
  if (amount.lt(plan.minAmount)) refuse(`The least is ${plan.minAmount}.`, 'STK0004');
  return amount;
}

type Terms = { cooldown: number; penaltyAmount: BigNumber };

const WITHOUT_PENALTY: Terms = { cooldown: 0, penaltyAmount: new BigNumber(0) };

function giveBack(world: World, one: Subscription, amount: BigNumber, terms: Terms) {
  startJob(world, one, { kind: 'out', amount, penalty: terms.penaltyAmount, cooldown: terms.cooldown });
  if (amount.eq(one.amount)) one.endsAt = world.now() + terms.cooldown;
}

/** Who wants it at once gives up all rewards. */
function termsOf(one: Subscription, amount: BigNumber, policyType?: string) {
  const policy = one.plan.redemptionPolicies?.find(({ type }) => type === policyType);
  if (!policy || !one.plan.redemptionEnabled) refuse('This plan is locked.', 'STK0007');
  const penalty = policy.type === 'INSTANT' ? 100 : (one.plan.penalty ?? 0);
  const penaltyAmount = BigNumber.min(amount, rewardsOf(one, amount).times(penalty).div(100).dp(8));
  return { penalty, penaltyAmount, cooldown: (policy.cooldown ?? 0) * DAY };
}

function subscriptionOf(call: RestCall): Subscription {
  const one = subscriptions(call.world, accountOf(call)).find(({ id }) => id === Number(call.path.id));
  return one ?? refuse('No such subscription.', 'SYS0003', 404);
}

function idleSubscription(call: RestCall): Subscription {
  const one = subscriptionOf(call);
  if (one.endsAt || one.job) refuse('Still at work on it.', 'STK0008');
  return one;
}

const planRecord = (world: World, { penalty: _, ...plan }: SeedPlan): StakingPlanRecord => ({
  ...plan,
  isPoolClosed: world.config.products.some(
    ({ productId, symbol }) => productId === plan.productId && world.switches.fullPools.has(symbol),
  ),
});

function queueState({ job }: Subscription) {
  if (!job) return 'EMPTY';
  return job.isFailed ? 'FAILED' : 'BUSY';
}

function statusOf({ endsAt, job, cooling }: Subscription) {
  if (!endsAt) return 'ACTIVE';
  return job || cooling.length ? 'DEACTIVATING' : 'DEACTIVATED';
}

function subscriptionRecord(world: World, one: Subscription): StakingSubscriptionRecord {
  const symbol =
    world.config.products.find(({ productId }) => productId === one.plan.productId)?.symbol ?? '';
  const rewards = rewardsSum(one);
  return {
    id: one.id,
    plan: planRecord(world, one.plan),
    status: statusOf(one),
    queueState: queueState(one),
    amount: (one.endsAt ? heldAmount(one) : one.amount).toFixed(),
    pendingAmount: pendingAmount(one).toFixed(),
    pendingReward: pendingReward(world, one).toFixed(),
    totalGeneratedReward: rewards.toFixed(),
    totalGeneratedRewardNotional: rewards.times(world.prices.value(symbol)).toFixed(2),
    createdAt: new Date(one.createdAt).toISOString(),
    terminationDate: one.endsAt ? new Date(one.endsAt).toISOString() : undefined,
  };
}
