import { BigNumber } from '@/utils/decimal';
import { addLedgerEntry } from '../funds/ledger';
import { getRecords } from '../records';
import { PLANS, type SeedPlan, STAKES } from '../seed/staking';
import type { World } from '../types';

export const DAY = 86_400_000;
/** Time that the exchange takes to process a staking request, in ms. */
const QUEUE_TIME = 5000;

const PERIODS = { DAILY: DAY, THREE_DAYS: 3 * DAY, WEEKLY: 7 * DAY, MONTHLY: 30 * DAY };

export interface Subscription {
  id: number;
  accountId: number;
  plan: SeedPlan;
  createdAt: number;
  /** Amount that earns rewards. */
  amount: BigNumber;
  /** Request that is being processed. A failed one stays until the `endStakingQueue` control completes it. */
  job?: Job & { until: number; isFailed?: boolean };
  /** Amounts that have been unstaked, but are not back in the wallet yet. */
  cooling: { amount: BigNumber; until: number }[];
  /** Time at which the last amount returns to the wallet. Set once the whole stake is redeemed. */
  endsAt?: number;
  rewards: Reward[];
  /** Rewards of the amounts that have already been unstaked. */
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

/** Returns all subscriptions of an account, or of everybody, after processing what has become due. */
export function getSubscriptions(world: World, accountId?: number): Subscription[] {
  const all = getRecords(world, 'staking', () => seedSubscriptions(world));
  for (const one of all) settle(world, one);
  return accountId ? all.filter((one) => one.accountId === accountId) : all;
}

export function openSubscription(world: World, accountId: number, plan: SeedPlan): Subscription {
  const all = getSubscriptions(world);
  const one = createSubscription(all.length + 1, accountId, plan, world.now());
  all.push(one);
  return one;
}

/** Starts processing a request. Until it is done, the subscription accepts no other. */
export function startJob(world: World, one: Subscription, job: Job) {
  one.job = { ...job, until: world.now() + QUEUE_TIME };
  // Settles the request even if no client asks, so that released coins arrive in the wallet.
  setTimeout(() => getSubscriptions(world), QUEUE_TIME + 1).unref();
}

export function stake(world: World, one: Subscription, amount: BigNumber) {
  addToWallet(world, one, amount.negated(), DEPOSIT);
  startJob(world, one, { kind: 'in', amount });
}

/** Returns an account's staked amount, including deposits that are still being processed. */
export function getStakedAmount(world: World, accountId: number, productId: number): BigNumber {
  return getSubscriptions(world, accountId)
    .filter(({ plan }) => plan.productId === productId)
    .reduce((sum, one) => sum.plus(getHeldAmount(one)).plus(getPendingAmount(one)), new BigNumber(0));
}

/** Returns the amount that has not returned to the wallet yet, including what is cooling down. */
export const getHeldAmount = ({ amount, cooling }: Subscription) =>
  BigNumber.sum(amount, ...cooling.map((one) => one.amount));

export const getPendingAmount = ({ job }: Subscription) =>
  job?.kind === 'in' ? job.amount : new BigNumber(0);

export const sumRewards = ({ rewards }: Subscription) =>
  BigNumber.sum(0, ...rewards.map((one) => one.amount));

/** Returns the reward earned since the last payout. */
export const getPendingReward = (world: World, one: Subscription) =>
  calculateReward(one, world.now() - getLastPayout(one));

const calculateReward = ({ amount, plan }: Subscription, time: number) =>
  amount
    .times(plan.apy)
    .div(100)
    .times(time)
    .div(365 * DAY)
    .dp(8);

const getLastPayout = ({ createdAt, rewards }: Subscription) => rewards.at(-1)?.at ?? createdAt;

/** Transaction types in the account's history. */
const [DEPOSIT, REFUND, REWARD] = ['102', '103', '104'] as const;

/** Adds an amount to the wallet, or removes it if the amount is negative. */
function addToWallet(
  world: World,
  { accountId, plan: { productId } }: Subscription,
  amount: BigNumber,
  type: typeof DEPOSIT | typeof REFUND | typeof REWARD,
) {
  world.accounts.credit(accountId, productId, amount);
  addLedgerEntry(world, { accountId, productId, amount, reference: 'ManualEntry', type });
}

function settle(world: World, one: Subscription) {
  const now = world.now();
  if (one.job && !one.job.isFailed && one.job.until <= now) finishJob(one, one.job);
  for (const { amount } of one.cooling.filter(({ until }) => until <= now))
    addToWallet(world, one, amount, REFUND);
  one.cooling = one.cooling.filter(({ until }) => until > now);
  for (const { amount } of payOut(world, one)) addToWallet(world, one, amount, REWARD);
}

function finishJob(one: Subscription, job: NonNullable<Subscription['job']>) {
  one.job = undefined;
  if (job.kind === 'in') {
    one.amount = one.amount.plus(job.amount);
    return;
  }
  const until = job.until + job.cooldown;
  one.settled = one.settled.plus(getRewards(one, job.amount));
  one.penalties = one.penalties.plus(job.penalty);
  one.amount = one.amount.minus(job.amount);
  one.cooling.push({ amount: job.amount.minus(job.penalty), until });
  if (one.endsAt) one.endsAt = until;
}

/** Returns the rewards that belong to a part of the stake. */
export const getRewards = (one: Subscription, amount: BigNumber) =>
  one.amount.isZero()
    ? new BigNumber(0)
    : sumRewards(one).minus(one.settled).times(amount).div(one.amount).dp(8);

/** Adds the rewards that have become due and returns them. */
function payOut(world: World, one: Subscription): Reward[] {
  const period = PERIODS[one.plan.payoutFrequency];
  const due: Reward[] = [];
  for (let at = getLastPayout(one) + period; at <= world.now() && one.amount.gt(0); at += period)
    due.push({
      id: one.id * 1000 + one.rewards.length + due.length,
      amount: calculateReward(one, period),
      at,
    });
  one.rewards.push(...due);
  return due;
}

const createSubscription = (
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

/** Creates the initial stakes. Their past rewards are already part of the users' initial balances. */
function seedSubscriptions(world: World): Subscription[] {
  return STAKES.flatMap(({ userName, planId, amount, daysAgo }, i) => {
    const accountId = world.users.find((one) => one.userName === userName)?.accountIds[0];
    const plan = PLANS.find(({ id }) => id === planId);
    if (!accountId || !plan) return [];
    const one = createSubscription(i + 1, accountId, plan, world.now() - daysAgo * DAY, amount);
    payOut(world, one);
    return [one];
  });
}
