/*
 * Derives statistics, chart points and reward lists from the account's subscriptions. The
 * statistics and the chart first group the stakes by product, then sum them and convert the sums
 * with `getPrice` and the fiat rate. The reward list works on single payouts instead and values
 * each at the price of its own time. Reading the subscriptions also settles them, so the figures
 * include payouts that have just become due.
 */
import type {
  StakingPerformancePoint,
  StakingStatisticsRecord,
  StakingTransactionGroup,
} from '@/api/records/staking';
import { BigNumber } from '@/utils/decimal';
import type { RestArea, RestCall } from '../types';
import { getAccountId } from './caller';
import { getFiatRate, parseInterval, roundToCents, spreadTimes } from './charts';
import {
  getHeldAmount,
  getPendingAmount,
  getSubscriptions,
  type Subscription,
  sumRewards,
} from './staking_ledger';

/** REST operations for statistics, charts and the reward history of an account's stakes. */
export const stakingFigures: RestArea = {
  stakingGetStatistics: (call): StakingStatisticsRecord[] => {
    const inFiat = (amount: BigNumber, productId: number) =>
      amount.times(getPrice(call, productId)).times(getFiatRate(call)).toFixed(2);
    return groupByProduct(call).map(([productId, stakes]) => {
      const total = (part: (one: Subscription) => BigNumber) => BigNumber.sum(0, ...stakes.map(part));
      const amount = total(getHeldAmount);
      const rewards = total(sumRewards);
      // Penalties enter `one.penalties` only when an unstaking job completes, so a request in
      // progress doesn't lower the profit yet.
      const profit = rewards.minus(total((one) => one.penalties));
      // Weights each plan's yield by the amount held. With 100 at 4% and 300 at 8%, the average is
      // (400 + 2400) / 400 = 7. If nothing is held any more, the result is 0 instead of a division
      // by zero.
      const yields = total((one) => getHeldAmount(one).times(one.plan.apy));
      return {
        productId,
        stakingAmount: amount.toFixed(),
        stakingAmountNotional: inFiat(amount, productId),
        pendingAmountNotional: inFiat(total(getPendingAmount), productId),
        totalGeneratedReward: rewards.toFixed(),
        totalGeneratedRewardNotional: inFiat(rewards, productId),
        totalProfit: profit.toFixed(),
        totalProfitNotional: inFiat(profit, productId),
        averageApy: amount.isZero() ? 0 : yields.div(amount).dp(2).toNumber(),
      };
    });
  },

  stakingGetPerformance: (call): StakingPerformancePoint[] => {
    const productIds = (call.query.get('productIds') ?? '').split(',').map(Number);
    const products = groupByProduct(call).filter(([productId]) => productIds.includes(productId));
    const stakes = products.flatMap(([, list]) => list);
    // The chart can start at the oldest selected stake. Including the current time keeps the
    // minimum finite if there are no stakes.
    const start = Math.min(call.world.now(), ...stakes.map(({ createdAt }) => createdAt));
    const fiatRate = getFiatRate(call);
    return spreadTimes(call.world, parseInterval(call, start)).map((time) => [
      time,
      products.map(([productId, list]) => {
        // Subscriptions keep no history of their amounts, so a point counts what is held now in
        // the stakes that existed then. Stakes of 100 from day 1 and 50 from day 3 give 100 on day
        // 2 and 150 on day 3. The leading 0 covers times before the first stake.
        const amount = BigNumber.sum(0, ...list.filter((one) => one.createdAt <= time).map(getHeldAmount));
        return [
          productId,
          amount.toFixed(),
          roundToCents(amount.toNumber() * getPrice(call, productId, time) * fiatRate),
        ];
      }),
    ]);
  },

  /**
   * Returns the user's staking rewards, grouped by day, newest first. Returns an empty list if the request asks for
   * transactions other than rewards.
   */
  stakingGetTransactions: (call): StakingTransactionGroup[] => {
    const { query } = call;
    // Pages count from zero: page 2 with 15 entries covers the rewards from index 30 up to 44. A
    // missing or zero size becomes 15.
    const [page, size] = [Number(query.get('page')), Number(query.get('size')) || 15];
    const productId = Number(query.get('currency'));
    if ((query.get('type') ?? 'REWARD_PAYOUT') !== 'REWARD_PAYOUT') return [];
    // Sorting must precede slicing, or a page wouldn't hold the newest rewards. A day's rewards
    // can be split between two pages.
    const rewards = getSubscriptions(call.world, getAccountId(call))
      .filter(({ plan }) => !productId || plan.productId === productId)
      .flatMap(({ plan, rewards }) => rewards.map((reward) => ({ ...reward, productId: plan.productId })))
      .sort((a, b) => b.at - a.at)
      .slice(page * size, (page + 1) * size);
    const days = new Map<string, StakingTransactionGroup[1]>();
    for (const { id, at, amount, productId } of rewards) {
      const createdAt = new Date(at).toISOString();
      // The day is in UTC. The map keeps insertion order, so the days stay newest first.
      const day = createdAt.slice(0, 10);
      const notionalValue = amount.times(getPrice(call, productId, at)).toFixed(2);
      days.set(day, [
        ...(days.get(day) ?? []),
        { id, productId, amount: amount.toFixed(), notionalValue, createdAt },
      ]);
    }
    return [...days];
  },
};

/**
 * Closed stakes stay in their group, so their rewards still count. Products appear in the order of
 * their first stake.
 */
function groupByProduct(call: RestCall): [productId: number, subscriptions: Subscription[]][] {
  const products = new Map<number, Subscription[]>();
  for (const one of getSubscriptions(call.world, getAccountId(call)))
    products.set(one.plan.productId, [...(products.get(one.plan.productId) ?? []), one]);
  return [...products];
}

/**
 * A product that isn't configured is priced at 0, so the call still succeeds.
 */
function getPrice({ world }: RestCall, productId: number, time = world.prices.time()): number {
  const product = world.config.products.find((one) => one.productId === productId);
  return product ? world.prices.valueAt(product.symbol, time) : 0;
}
