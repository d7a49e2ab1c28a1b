import { BigNumber } from '@/utils/decimal';
import { enter } from '../funds/ledger';
import { records } from '../records';
import { PLANS, type SeedPlan, STAKES } from '../seed/staking';
import type { World } from '../types';

export const DAY = 86_400_000;
/** How long the exchange works on each request. */
const QUEUE_TIME = 5000;

const PERIODS = { DAILY: DAY, THREE_DAYS: 3 * DAY, WEEKLY: 7 * DAY, MONTHLY: 30 * DAY };

export interface Subscription {
  id: number;
  accountId: number;
  plan: SeedPlan;
  createdAt: number;
  /** What earns rewards. */
  amount: BigNumber;
  /** The request that is being worked on; a failed one waits for somebody to end it again. */
  job?: Job & { until: number; isFailed?: boolean };
  /** What has left the stake and is not released yet. */
  cooling: { amount: BigNumber; until: number }[];
  /** Set once all of it is to go back. */
  endsAt?: number;
  rewards: Reward[];
  /** The rewards of what was taken out before, and what that cost. */
  settled: BigNumber;
  penalties: BigNumber;
}

type Job =
  | { kind: 'in'; amount: BigNumber }
  | { kind: 'out'; amount: BigNumber; penalty: BigNumber; cooldown: number };

export interface Reward {
  id: number;
  amount: BigNumber;
  at: number;
}

/** Every subscription, each brought to where it stands by now. */
export function subscriptions(world: World, accountId?: number): Subscription[] {
  const all = records(world, 'staking', () => seedSubscriptions(world));
  for (const one of all) settle(world, one);
  return accountId ? all.filter((one) => one.accountId === accountId) : all;
}

export function openSubscription(world: World, accountId: number, plan: SeedPlan): Subscription {
  const all = subscriptions(world);
  const one = newSubscription(all.length + 1, accountId, plan, world.now());
  all.push(one);
  return one;
}

/** Nothing else can be asked for until it is done. */
export function startJob(world: World, one: Subscription, job: Job) {
  one.job = { ...job, until: world.now() + QUEUE_TIME };
  // released coins arrive in the wallet also when nobody asks
  setTimeout(() => subscriptions(world), QUEUE_TIME + 1).unref();
}

export function takeIn(world: World, one: Subscription, amount: BigNumber) {
  toWallet(world, one, amount.negated(), DEPOSIT);
  startJob(world, one, { kind: 'in', amount });
}

/** What an account has in staking, the part on its way included. */
export function stakedAmount(world: World, accountId: number, productId: number): BigNumber {
  return subscriptions(world, accountId)
    .filter(({ plan }) => plan.productId === productId)
    .reduce((sum, one) => sum.plus(heldAmount(one)).plus(pendingAmount(one)), new BigNumber(0));
}

/** What is in the stake or cooling down: it has not come back yet. */
export const heldAmount = ({ amount, cooling }: Subscription) =>
  BigNumber.sum(amount, ...cooling.map((one) => one.amount));

export const pendingAmount = ({ job }: Subscription) => (job?.kind === 'in' ? job.amount : new BigNumber(0));

export const rewardsSum = ({ rewards }: Subscription) =>
  BigNumber.sum(0, ...rewards.map((one) => one.amount));

/** What has been earned since the last payout. */
export const pendingReward = (world: World, one: Subscription) => earned(one, world.now() - lastPayout(one));

const earned = ({ amount, plan }: Subscription, time: number) =>
  amount
    .times(plan.apy)
    .div(100)
    .times(time)
    .div(365 * DAY)
    .dp(8);

const lastPayout = ({ createdAt, rewards }: Subscription) => rewards.at(-1)?.at ?? createdAt;

/** How the account's history names them. */
const [DEPOSIT, REFUND, REWARD] = ['102', '103', '104'] as const;

/** Less than nothing is taken out of it. */
function toWallet(
  world: World,
  { accountId, plan: { productId } }: Subscription,
  amount: BigNumber,
  type: typeof DEPOSIT | typeof REFUND | typeof REWARD,
) {
  world.accounts.credit(accountId, productId, amount);
  enter(world, { accountId, productId, amount, reference: 'ManualEntry', type });
}

function settle(world: World, one: Subscription) {
  const now = world.now();
  if (one.job && !one.job.isFailed && one.job.until <= now) finishJob(one, one.job);
  for (const { amount } of one.cooling.filter(({ until }) => until <= now))
    toWallet(world, one, amount, REFUND);
  one.cooling = one.cooling.filter(({ until }) => until > now);
  for (const { amount } of payOut(world, one)) toWallet(world, one, amount, REWARD);
}

function finishJob(one: Subscription, job: NonNullable<Subscription['job']>) {
  one.job = undefined;
  if (job.kind === 'in') {
    one.amount = one.amount.plus(job.amount);
    return;
  }
  const until = job.until + job.cooldown;
  one.settled = one.settled.plus(rewardsOf(one, job.amount));
  one.penalties = one.penalties.plus(job.penalty);
  one.amount = one.amount.minus(job.amount);
  one.cooling.push({ amount: job.amount.minus(job.penalty), until });
  if (one.endsAt) one.endsAt = until;
}

/** The rewards that a part of the stake has earned. */
export const rewardsOf = (one: Subscription, amount: BigNumber) =>
  one.amount.isZero()
    ? new BigNumber(0)
    : rewardsSum(one).minus(one.settled).times(amount).div(one.amount).dp(8);

/** Adds the rewards that have fallen due. */
function payOut(world: World, one: Subscription): Reward[] {
  const period = PERIODS[one.plan.payoutFrequency];
  const due: Reward[] = [];
  for (let at = lastPayout(one) + period; at <= world.now() && one.amount.gt(0); at += period)
    due.push({ id: one.id * 1000 + one.rewards.length + due.length, amount: earned(one, period), at });
  one.rewards.push(...due);
  return due;
}

const newSubscription = (
  id: number,
  accountId: number,
  plan: SeedPlan,
  createdAt: number,
  amount: BigNumber.Value = 0,
): Subscription => ({
  id,
  accountId,
  plan,
  createdAt,
  amount: new BigNumber(amount),
  cooling: [],
  rewards: [],
  settled: new BigNumber(0),
  penalties: new BigNumber(0),
});

/** Their rewards so far are part of the balances that the users start with. */
function seedSubscriptions(world: World): Subscription[] {
  return STAKES.flatMap(({ userName, planId, amount, daysAgo }, i) => {
    const accountId = world.users.find((one) => one.userName === userName)?.accountIds[0];
    const plan = PLANS.find(({ id }) => id === planId);
    if (!accountId || !plan) return [];
    const one = newSubscription(i + 1, accountId, plan, world.now() - daysAgo * DAY, amount);
    payOut(world, one);
    return [one];
  });
}
