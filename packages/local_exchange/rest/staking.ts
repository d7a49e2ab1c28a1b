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
import {
  earned,
  lastPayout,
  moving,
  QUEUE_TIME,
  rewardsSum,
  START_TIME,
  type Subscription,
  subscriptions,
} from './staking_ledger';

const DAY = 86_400_000;

/** Staking in and out. Each request keeps its subscription busy for a few seconds. */
export const staking: RestArea = {
  stakingGetPlans: ({ world }) => PLANS.map((plan) => planRecord(world, plan)),

  stakingGetSubscriptions: (call) =>
    subscriptions(call.world, accountOf(call)).map((one) => subscriptionRecord(call.world, one)),

  stakingGetSubscriptionsQueueState: (call): StakingQueueStateRecord[] => {
    const ids = call.query.getAll('ids').flatMap((text) => text.split(','));
    return subscriptions(call.world, accountOf(call))
      .filter(({ id }) => !ids.length || ids.includes(String(id)))
      .map((one) => ({ queueState: queueState(call.world, one), status: statusOf(one) }));
  },

  stakingStake: (call) => {
    const plan = PLANS.find(({ id }) => id === call.body.planId);
    if (plan?.status !== 'ACTIVE') refuse('This plan takes nothing.', 'STK0001');
    if ((callerOf(call).profile.stakingQuestionnaireStatus ?? 'COMPLETED') !== 'COMPLETED')
      refuse('Take the staking assessment first.', 'STK0002');
    const all = subscriptions(call.world);
    const one: Subscription = {
      id: all.length + 1,
      accountId: accountOf(call),
      plan,
      createdAt: call.world.now(),
      amount: new BigNumber(0),
      moves: [],
      busyUntil: 0,
      rewards: [],
    };
    takeIn(call, one);
    all.push(one);
  },

  stakingDepositFunds: (call) => takeIn(call, idleSubscription(call)),

  /** Within the first hours all of it goes back at once. */
  stakingCancelSubscription: (call) => {
    const one = idleSubscription(call);
    const deadline = one.createdAt + (one.plan.cancellationDeadline ?? 0) * 3_600_000;
    if (call.world.now() >= deadline) refuse('It is too late to cancel.', 'STK0005');
    giveBack(call.world, one, wholeStake(one));
  },

  stakingRedeem: (call) => {
    const one = idleSubscription(call);
    giveBack(call.world, one, wholeStake(one), call.body.policyType ?? 'NORMAL');
  },

  stakingPartialUnstake: (call) => {
    const amount = new BigNumber(call.body.amount);
    const one = idleSubscription(call);
    if (!amount.gt(0) || amount.gt(one.amount)) refuse('There is not so much staked.', 'STK0006');
    giveBack(call.world, one, amount, call.body.policy ?? 'NORMAL');
  },

  stakingGetRedemptionPolicyInfo: (call): StakingRedemptionPolicyInfoRecord => {
    const one = subscriptionOf(call);
    const total = wholeStake(one);
    const penalty = penaltyOf(one, total, call.path.policyType);
    return {
      totalAmount: total.toFixed(),
      penaltyAmount: penalty.toFixed(),
      penalty: total.isZero() ? 0 : penalty.div(total).times(100).dp(2).toNumber(),
      totalStakingAmount: total.toFixed(),
    };
  },

  stakingSubscribeOnOpenPoolNotification: ({ body }) => {
    if (!PLANS.some(({ productId }) => productId === body.productId)) refuse('Unknown product.');
  },
};

function takeIn(call: RestCall, one: Subscription) {
  const { world, body } = call;
  const amount = new BigNumber(body.amount);
  if (planRecord(world, one.plan).isPoolClosed) refuse('The staking pool is full.', 'STK0003');
  if (!amount.gte(one.plan.minAmount)) refuse(`The least is ${one.plan.minAmount}.`, 'STK0004');
  if (amount.gt(world.accounts.available(one.accountId, one.plan.productId)))
    refuse('You do not have enough funds.', 'STK0006');
  world.accounts.debit(one.accountId, one.plan.productId, amount);
  one.moves.push({ amount, at: world.now() + START_TIME, to: 'stake' });
  one.busyUntil = world.now() + QUEUE_TIME;
}

/** Without a policy it is a cancellation: at once and whole. */
function giveBack(world: World, one: Subscription, amount: BigNumber, policyType?: 'NORMAL' | 'INSTANT') {
  const policy = one.plan.redemptionPolicies?.find(({ type }) => type === policyType);
  if (policyType && !(policy && one.plan.redemptionEnabled)) refuse('This plan is locked.', 'STK0007');
  const at = world.now() + QUEUE_TIME + (policy?.cooldown ?? 0) * DAY;
  const isWhole = amount.gte(wholeStake(one));
  const returned = BigNumber.max(0, amount.minus(penaltyOf(one, amount, policyType)));
  one.moves = one.moves.filter(({ to }) => !isWhole || to === 'wallet');
  one.moves.push({ amount: returned, at, to: 'wallet' });
  one.amount = BigNumber.max(0, one.amount.minus(amount));
  one.busyUntil = world.now() + QUEUE_TIME;
  if (isWhole) one.endsAt = Math.max(...one.moves.map((move) => move.at));
}

const wholeStake = (one: Subscription) => one.amount.plus(moving(one, 'stake'));

/** Who wants it at once gives up the rewards. */
const penaltyOf = (one: Subscription, amount: BigNumber, policyType?: string) =>
  policyType === 'INSTANT' && one.amount.gt(0)
    ? rewardsSum(one).times(BigNumber.min(amount, one.amount)).div(one.amount).dp(8)
    : new BigNumber(0);

function subscriptionOf(call: RestCall): Subscription {
  const one = subscriptions(call.world, accountOf(call)).find(({ id }) => id === Number(call.path.id));
  return one ?? refuse('No such subscription.', 'SYS0003', 404);
}

function idleSubscription(call: RestCall): Subscription {
  const one = subscriptionOf(call);
  if (one.endsAt || queueState(call.world, one) === 'BUSY') refuse('Still at work on it.', 'STK0008');
  return one;
}

const planRecord = (world: World, plan: SeedPlan): StakingPlanRecord => ({
  ...plan,
  isPoolClosed: world.config.products.some(
    ({ productId, symbol }) => productId === plan.productId && world.switches.fullPools.has(symbol),
  ),
});

const queueState = (world: World, { busyUntil }: Subscription) =>
  busyUntil > world.now() ? 'BUSY' : 'EMPTY';

function statusOf({ endsAt, moves }: Subscription) {
  if (!endsAt) return 'ACTIVE';
  return moves.length ? 'DEACTIVATING' : 'DEACTIVATED';
}

function subscriptionRecord(world: World, one: Subscription): StakingSubscriptionRecord {
  const symbol =
    world.config.products.find(({ productId }) => productId === one.plan.productId)?.symbol ?? '';
  const rewards = rewardsSum(one);
  return {
    id: one.id,
    plan: planRecord(world, one.plan),
    status: statusOf(one),
    queueState: queueState(world, one),
    amount: one.amount.toFixed(),
    pendingAmount: moving(one, 'stake').toFixed(),
    pendingReward: earned(one, world.now() - lastPayout(one)).toFixed(),
    totalGeneratedReward: rewards.toFixed(),
    totalGeneratedRewardNotional: rewards.times(world.prices.value(symbol)).toFixed(2),
    createdAt: new Date(one.createdAt).toISOString(),
    terminationDate: one.endsAt ? new Date(one.endsAt).toISOString() : undefined,
  };
}
