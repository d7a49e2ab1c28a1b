import { BigNumber } from '@/utils/decimal';
import { records } from '../records';
import { PLANS, type SeedPlan, STAKES } from '../seed/staking';
import type { World } from '../types';

const DAY = 86_400_000;
/** How long the exchange works on each request, and until what is new begins to earn. */
export const QUEUE_TIME = 5000;
export const START_TIME = 60_000;

export const PERIODS = { DAILY: DAY, THREE_DAYS: 3 * DAY, WEEKLY: 7 * DAY, MONTHLY: 30 * DAY };

export interface Subscription {
  id: number;
  accountId: number;
  plan: SeedPlan;
  createdAt: number;
  /** What earns rewards. */
  amount: BigNumber;
  /** Amounts on their way into the stake or back to the wallet. */
  moves: { amount: BigNumber; at: number; to: 'stake' | 'wallet' }[];
  busyUntil: number;
  /** Set once all of it is to go back. */
  endsAt?: number;
  rewards: Reward[];
}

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

/** What an account has in staking, the part on its way included. */
export function stakedAmount(world: World, accountId: number, productId: number): BigNumber {
  return subscriptions(world, accountId)
    .filter(({ plan }) => plan.productId === productId)
    .reduce((sum, one) => sum.plus(one.amount).plus(moving(one)), new BigNumber(0));
}

export const moving = ({ moves }: Subscription, to?: 'stake' | 'wallet') =>
  BigNumber.sum(0, ...moves.filter((move) => !to || move.to === to).map((move) => move.amount));

export const rewardsSum = ({ rewards }: Subscription) =>
  BigNumber.sum(0, ...rewards.map((one) => one.amount));

/** What an amount earns in a time. */
export const earned = ({ amount, plan }: Subscription, time: number) =>
  amount
    .times(plan.apy)
    .div(100)
    .times(time)
    .div(365 * DAY)
    .dp(8);

export const lastPayout = ({ createdAt, rewards }: Subscription) => rewards.at(-1)?.at ?? createdAt;

function settle(world: World, one: Subscription) {
  const now = world.now();
  for (const move of one.moves.filter(({ at }) => at <= now)) {
    if (move.to === 'stake') one.amount = one.amount.plus(move.amount);
    else world.accounts.credit(one.accountId, one.plan.productId, move.amount);
  }
  one.moves = one.moves.filter(({ at }) => at > now);
  for (const reward of payOut(world, one))
    world.accounts.credit(one.accountId, one.plan.productId, reward.amount);
}

/** Adds the rewards that have fallen due. */
function payOut(world: World, one: Subscription): Reward[] {
  const period = PERIODS[one.plan.payoutFrequency];
  const due: Reward[] = [];
  for (let at = lastPayout(one) + period; at <= world.now() && one.amount.gt(0); at += period)
    due.push({ id: one.id * 1000 + one.rewards.length + due.length, amount: earned(one, period), at });
  one.rewards.push(...due);
  return due;
}

/** Their rewards so far are part of the balances that the users start with. */
function seedSubscriptions(world: World): Subscription[] {
  return STAKES.flatMap(({ userName, planId, amount, daysAgo }, i) => {
    const user = world.users.find((one) => one.userName === userName);
    const plan = PLANS.find(({ id }) => id === planId);
    if (!user || !plan) return [];
    const createdAt = world.now() - daysAgo * DAY;
    const one: Subscription = {
      id: i + 1,
      accountId: user.accountIds[0],
      plan,
      createdAt,
      amount: new BigNumber(amount),
      moves: [],
      busyUntil: createdAt,
      rewards: [],
    };
    payOut(world, one);
    return [one];
  });
}
