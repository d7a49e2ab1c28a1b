/*
 * Answers the staking calls from the subscriptions in the staking ledger. Each lookup goes through
 * `getSubscriptions`, which first completes due jobs, refunds and rewards, so the checks here see
 * current amounts. A change passes its checks, then `stake` or `unstake` starts a job. The staked
 * amount itself changes only when the ledger completes that job, and until then the subscription
 * counts as busy. `refuse` ends the call, so the code after it relies on the checked condition.
 */
import type {
  StakingPlanRecord,
  StakingQueueStateRecord,
  StakingRedemptionPolicyInfoRecord,
  StakingSubscriptionRecord,
} from '@/api/records/staking';
import { BigNumber } from '@/utils/decimal';
import { PLANS, type SeedPlan } from '../seed/staking';
import type { RestArea, RestCall, World } from '../types';
import { getAccountId, getCaller } from './caller';
import { refuse } from './refuse';
import { getAmountToSpend } from './spending';
import {
  DAY,
  getHeldAmount,
  getPendingAmount,
  getPendingReward,
  getRewards,
  getSubscriptions,
  openSubscription,
  type Subscription,
  stake,
  startJob,
  sumRewards,
} from './staking_ledger';

const HOUR = 3_600_000;

/**
 * REST operations that stake and unstake assets. The exchange needs a few seconds to process a request. During this
 * time, it refuses all other requests for the same stake.
 */
export const staking: RestArea = {
  stakingGetPlans: ({ world }) => PLANS.map((plan) => toPlanRecord(world, plan)),

  stakingGetSubscriptions: (call) =>
    getSubscriptions(call.world, getAccountId(call)).map((one) => toSubscriptionRecord(call.world, one)),

  stakingGetSubscriptionsQueueState: (call): StakingQueueStateRecord[] => {
    // Accepts both repeated and comma-separated ids: `ids=1,2&ids=3` gives 1, 2 and 3. Without the
    // parameter the list is empty and every stake of the account is returned.
    const ids = call.query.getAll('ids').flatMap((text) => text.split(','));
    return getSubscriptions(call.world, getAccountId(call))
      .filter(({ id }) => !ids.length || ids.includes(String(id)))
      .map((one) => ({ queueState: getQueueState(one), status: getStatus(one) }));
  },

  stakingStake: (call) => {
    const plan = PLANS.find(({ id }) => id === call.body.planId);
    if (plan?.status !== 'ACTIVE') refuse('This plan takes nothing.', 'STK0001');
    if ((getCaller(call).profile.stakingQuestionnaireStatus ?? 'COMPLETED') !== 'COMPLETED')
      refuse('Take the staking assessment first.', 'STK0002');
    // Must come before `openSubscription`, which adds the subscription to the ledger at once. A
    // refusal after that would leave an empty stake behind.
    const amount = getAmountToStake(call, plan);
    stake(call.world, openSubscription(call.world, getAccountId(call), plan), amount);
  },

  stakingDepositFunds: (call) => {
    const one = findIdleSubscription(call);
    stake(call.world, one, getAmountToStake(call, one.plan));
  },

  /** Returns the whole stake to the wallet without a penalty. Fails after the staking plan's cancellation deadline. */
  stakingCancelSubscription: (call) => {
    const one = findIdleSubscription(call);
    // A deadline of 24 hours ends 86,400,000 ms after creation, and that exact moment is already
    // too late. A plan without a deadline can't be cancelled at all.
    const deadline = one.createdAt + (one.plan.cancellationDeadline ?? 0) * HOUR;
    if (call.world.now() >= deadline) refuse('It is too late to cancel.', 'STK0005');
    unstake(call.world, one, one.amount, WITHOUT_PENALTY);
  },

  stakingRedeem: (call) => {
    const one = findIdleSubscription(call);
    unstake(call.world, one, one.amount, getRedemptionTerms(one, one.amount, call.body.policyType));
  },

  stakingPartialUnstake: (call) => {
    const amount = new BigNumber(call.body.amount);
    const one = findIdleSubscription(call);
    // The negated comparison also refuses an amount that isn't a number. The full staked amount is
    // allowed and closes the stake.
    if (!amount.gt(0) || amount.gt(one.amount)) refuse('There is not so much staked.', 'STK0006');
    unstake(call.world, one, amount, getRedemptionTerms(one, amount, call.body.policy));
  },

  stakingGetRedemptionPolicyInfo: (call): StakingRedemptionPolicyInfoRecord => {
    // Doesn't need an idle stake, because this only previews the terms that `stakingRedeem` would
    // apply to the whole amount.
    const one = findSubscription(call);
    const { penalty, penaltyAmount } = getRedemptionTerms(one, one.amount, call.path.policyType);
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

/**
 * Applies to new stakes and to later deposits, so each deposit must reach the plan's minimum by
 * itself. An amount equal to the minimum passes.
 */
function getAmountToStake(call: RestCall, plan: SeedPlan): BigNumber {
  if (toPlanRecord(call.world, plan).isPoolClosed) refuse('The staking pool is full.', 'STK0003');
  const amount = getAmountToSpend(call, plan.productId, 'STK0006');
  if (amount.lt(plan.minAmount)) refuse(`The least is ${plan.minAmount}.`, 'STK0004');
  return amount;
}

type Terms = { cooldown: number; penaltyAmount: BigNumber };

/**
 * Without a cooldown, the funds return to the wallet in the same pass that completes the job.
 */
const WITHOUT_PENALTY: Terms = { cooldown: 0, penaltyAmount: new BigNumber(0) };

function unstake(world: World, one: Subscription, amount: BigNumber, terms: Terms) {
  startJob(world, one, { kind: 'out', amount, penalty: terms.penaltyAmount, cooldown: terms.cooldown });
  // The job hasn't reduced `one.amount` yet, so equality means that nothing will remain. This end
  // time is provisional: `finishJob` later counts the cooldown from the end of processing, 5
  // seconds after the request.
  if (amount.eq(one.amount)) one.endsAt = world.now() + terms.cooldown;
}

/**
 * Returns the penalty and the waiting time for unstaking an amount. The penalty of an instant redemption is the whole
 * reward for this amount.
 */
function getRedemptionTerms(one: Subscription, amount: BigNumber, policyType?: string) {
  const policy = one.plan.redemptionPolicies?.find(({ type }) => type === policyType);
  if (!policy || !one.plan.redemptionEnabled) refuse('This plan is locked.', 'STK0007');
  const penalty = policy.type === 'INSTANT' ? 100 : (one.plan.penalty ?? 0);
  // Rewards are already paid out, so the penalty comes off the stake. With 1000 staked and 50 of
  // unsettled rewards, unstaking 200 carries a reward of 10. An instant redemption costs all 10, a
  // 30% penalty costs 3. The minimum keeps the refund from going below zero.
  const penaltyAmount = BigNumber.min(amount, getRewards(one, amount).times(penalty).div(100).dp(8));
  return { penalty, penaltyAmount, cooldown: (policy.cooldown ?? 0) * DAY };
}

function findSubscription(call: RestCall): Subscription {
  // Searches only the caller's account, so another account's id gets the same 404 as an unknown
  // one.
  const one = getSubscriptions(call.world, getAccountId(call)).find(({ id }) => id === Number(call.path.id));
  return one ?? refuse('No such subscription.', 'SYS0003', 404);
}

function findIdleSubscription(call: RestCall): Subscription {
  const one = findSubscription(call);
  // `endsAt` stays set after everything is unstaked, so a closed stake accepts no further
  // requests.
  if (one.endsAt || one.job) refuse('Still at work on it.', 'STK0008');
  return one;
}

/**
 * Leaves the penalty out of the plan's record. `getAmountToStake` uses the same `isPoolClosed`, so
 * the listed state and the refusal agree.
 */
const toPlanRecord = (world: World, { penalty: _, ...plan }: SeedPlan): StakingPlanRecord => ({
  ...plan,
  isPoolClosed: world.config.products.some(
    ({ productId, symbol }) => productId === plan.productId && world.switches.fullPools.has(symbol),
  ),
});

function getQueueState({ job }: Subscription) {
  if (!job) return 'EMPTY';
  return job.isFailed ? 'FAILED' : 'BUSY';
}

function getStatus({ endsAt, job, cooling }: Subscription) {
  if (!endsAt) return 'ACTIVE';
  // A partial unstake leaves `endsAt` undefined, so such a stake remains active even while some of
  // its funds cool down.
  return job || cooling.length ? 'DEACTIVATING' : 'DEACTIVATED';
}

/**
 * For a closing stake, the amount includes funds that are cooling down, because `one.amount` drops
 * to zero when the job completes. An active stake shows only the part that earns rewards.
 */
function toSubscriptionRecord(world: World, one: Subscription): StakingSubscriptionRecord {
  const symbol =
    world.config.products.find(({ productId }) => productId === one.plan.productId)?.symbol ?? '';
  const rewards = sumRewards(one);
  return {
    id: one.id,
    plan: toPlanRecord(world, one.plan),
    status: getStatus(one),
    queueState: getQueueState(one),
    amount: (one.endsAt ? getHeldAmount(one) : one.amount).toFixed(),
    pendingAmount: getPendingAmount(one).toFixed(),
    pendingReward: getPendingReward(world, one).toFixed(),
    totalGeneratedReward: rewards.toFixed(),
    totalGeneratedRewardNotional: rewards.times(world.prices.value(symbol)).toFixed(2),
    createdAt: new Date(one.createdAt).toISOString(),
    terminationDate: one.endsAt ? new Date(one.endsAt).toISOString() : undefined,
  };
}
