import { BigNumber } from '@/utils/decimal';
import { addLedgerEntry } from '../funds/ledger';
import { getRecords } from '../records';
import { PLANS, type SeedPlan, STAKES } from '../seed/staking';
import type { World } from '../types';

export const DAY = 86_400_000;
/** Time in ms that the exchange needs to process a staking request. */
const QUEUE_TIME = 5000;

const PERIODS = { DAILY: DAY, THREE_DAYS: 3 * DAY, WEEKLY: 7 * DAY, MONTHLY: 30 * DAY };

export interface Subscription {
  id: number;
  accountId: number;
  plan: SeedPlan;
  createdAt: number;
  /** The staked amount that earns rewards. */
  amount: BigNumber;
  /** Request to stake or unstake that is still being processed. */
  job?: Job & { until: number; isFailed?: boolean };
  /** Amounts that the user has unstaked, but that haven't returned to the wallet yet. */
  cooling: { amount: BigNumber; until: number }[];
  /**
   * Time at which the last part of the stake returns to the wallet. Undefined until the user has unstaked everything.
   */
  endsAt?: number;
  rewards: Reward[];
  /** Rewards earned by the amounts that the user has already unstaked. */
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

/**
 * Returns the stakes of one account, or of all accounts. First brings all stakes up to date: completes requests to
 * stake or unstake, returns unstaked funds to the wallets and pays rewards.
 */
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

/**
 * Starts processing a request to stake or unstake. Until the request is completed, the exchange refuses further
 * requests for the same stake.
 */
export function startJob(world: World, one: Subscription, job: Job) {
  one.job = { ...job, until: world.now() + QUEUE_TIME };
  // `getSubscriptions` completes all staking requests whose processing time is over.
  setTimeout(() => getSubscriptions(world), QUEUE_TIME + 1).unref();
}

export function stake(world: World, one: Subscription, amount: BigNumber) {
  addToWallet(world, one, amount.negated(), DEPOSIT);
  startJob(world, one, { kind: 'in', amount });
}

/** Returns the amount of a product that an account has staked, including requests that are still being processed. */
export function getStakedAmount(world: World, accountId: number, productId: number): BigNumber {
  return getSubscriptions(world, accountId)
    .filter(({ plan }) => plan.productId === productId)
    .reduce((sum, one) => sum.plus(getHeldAmount(one)).plus(getPendingAmount(one)), new BigNumber(0));
}

/**
 * Returns the amount that is still in a stake. This includes amounts that the user has unstaked, but that haven't
 * returned to the wallet yet.
 */
export const getHeldAmount = ({ amount, cooling }: Subscription) =>
  BigNumber.sum(amount, ...cooling.map((one) => one.amount));

export const getPendingAmount = ({ job }: Subscription) =>
  job?.kind === 'in' ? job.amount : new BigNumber(0);

export const sumRewards = ({ rewards }: Subscription) =>
  BigNumber.sum(0, ...rewards.map((one) => one.amount));

/** Returns the reward that a stake has earned since the last payout. */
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

/** Codes that mark staked amounts, returned amounts and rewards in the account's transaction history. */
const [DEPOSIT, REFUND, REWARD] = ['102', '103', '104'] as const;

/** Adds an amount to the account's wallet. A negative amount is taken from the wallet. */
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

/** Returns the rewards that the given part of the stake has earned. */
export const getRewards = (one: Subscription, amount: BigNumber) =>
  one.amount.isZero()
    ? new BigNumber(0)
    : sumRewards(one).minus(one.settled).times(amount).div(one.amount).dp(8);

/** Creates the rewards that have become due since the last payout, adds them to the stake, and returns them. */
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

/**
 * Creates the stakes that exist when the exchange starts. The users' initial balances already include the past rewards
 * of these stakes.
 */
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
