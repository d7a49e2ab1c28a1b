/** @jest-environment node */
import type { OperationName } from '@/api/operations';
import { createControl } from '../control/control';
import type { Refusal, User } from '../types';
import { createWorld } from '../world';
import { portfolio } from './portfolio';
import { staking } from './staking';
import { stakingFigures } from './staking_figures';

const HOUR = 3_600_000;
/**
 * The product and the plan for solana both have the id 3, but they are separate ids: one selects
 * the wallet, the other is sent as `planId`.
 */
const [SOL, SOL_PLAN, LOCKED_PLAN] = [3, 3, 5];
/**
 * Merging the operations lets `request` call them by name, without a server or HTTP in between.
 */
const areas = { ...staking, ...stakingFigures, ...portfolio };

/** Creates an exchange and signs in one user. The clock moves only when a test calls `advanceClock`. */
function start() {
  // Months count from 0, so this is 1 March 2027. The world reads the variable through a function
  // and thus sees each change to it.
  let now = Date.UTC(2027, 2, 1);
  const world = createWorld('http://exchange', { frozen: true, now: () => now });
  const user = world.users.find(({ userName }) => userName === 'olivia') as User;

  // biome-ignore lint/suspicious/noExplicitAny: replies of any operation
  const request = (name: OperationName, body: object = {}, path: Record<string, string> = {}): any => {
    // All operations get the same query, whichever of its parameters they read.
    const query = new URLSearchParams({
      accountId: String(user.accountIds[0]),
      baseFiatId: '5',
      interval: '7D',
      productIds: String(SOL),
      productId: String(SOL),
    });
    return areas[name]?.({ world, user, body, path, query, headers: {} });
  };
  // Returns undefined if the operation succeeds, so a comparison with an error code then fails as
  // it should.
  const getErrorCode = (...call: Parameters<typeof request>) => {
    try {
      request(...call);
    } catch (error) {
      return (error as Refusal).errorCode;
    }
  };
  const getLatestStake = () => request('stakingGetSubscriptions').at(-1);

  /**
   * Returns the available, staked and pending amount of solana, after checking that all REST operations report the same
   * amounts.
   */
  const getAmounts = () => {
    const [wallet] = request('portfolioGetMobileInfo');
    const total = request('stakingGetStatistics').find((one: { productId: number }) => one.productId === SOL);
    // Takes the first point in time, its first product, and the third value of that product's
    // entry, which is the staked value.
    const [[, [[, , staked]]]] = request('stakingGetPerformance');
    expect(staked).toBe(Number(total.stakingAmountNotional));
    // The statistics give the pending part only as a value, so dividing by the price turns it back
    // into an amount of solana.
    const pending = Number(total.pendingAmountNotional) / world.prices.value('SOL');
    // The wallet's staking figure includes what is still pending. The comparison allows for
    // rounding in the conversion.
    expect(wallet.staking).toBeCloseTo(Number(total.stakingAmount) + pending, 3);
    return [wallet.available, Number(total.stakingAmount), Number(getLatestStake().pendingAmount)];
  };
  return {
    control: createControl(world),
    request,
    getErrorCode,
    getLatestStake,
    getAmounts,
    // Takes milliseconds to add, not a time to set.
    advanceClock: (time: number) => (now += time),
  };
}

test('takes the staked amount from the wallet immediately, and returns it after the redemption period', () => {
  const { control, request, getErrorCode, getLatestStake, getAmounts } = start();
  const [available, staked] = getAmounts();
  expect(getErrorCode('stakingStake', { amount: available + 1, planId: SOL_PLAN })).toBe('STK0006');
  expect(getErrorCode('stakingStake', { amount: 0.09, planId: SOL_PLAN })).toBe('STK0004');

  request('stakingStake', { amount: 2, planId: SOL_PLAN });
  // The amount leaves the wallet at once, but counts as pending and not as staked until the queue
  // ends.
  expect(getAmounts()).toEqual([available - 2, staked, 2]);
  const path = { id: String(getLatestStake().id) };
  // Funds can't be added while the stake is still in the queue.
  expect(getErrorCode('stakingDepositFunds', { amount: 1 }, path)).toBe('STK0008');

  // A failed queue moves no money: the 2 stay pending, and the next run can still complete the
  // stake.
  control.endStakingQueue('FAILED');
  expect([getLatestStake().queueState, ...getAmounts()]).toEqual(['FAILED', available - 2, staked, 2]);
  control.endStakingQueue();
  expect([getLatestStake().queueState, ...getAmounts()]).toEqual(['EMPTY', available - 2, staked + 2, 0]);

  request('stakingPartialUnstake', { amount: 0.5, policy: 'NORMAL' }, path);
  control.endStakingQueue();
  // The subscription shows 1.5 as soon as the queue ends, while the staked total still includes
  // the 0.5. Only the end of the cooldown moves it to the wallet.
  expect(getLatestStake()).toMatchObject({ status: 'ACTIVE', amount: '1.5' });
  expect(getAmounts()).toEqual([available - 2, staked + 2, 0]);
  control.endStakingCooldown();
  expect(getAmounts()).toEqual([available - 1.5, staked + 1.5, 0]);

  // Redeeming the remaining 1.5 takes the same two steps, and afterwards all amounts are back at
  // their starting values.
  request('stakingRedeem', { policyType: 'NORMAL' }, path);
  control.endStakingQueue();
  expect(getLatestStake()).toMatchObject({ status: 'DEACTIVATING', amount: '1.5' });
  control.endStakingCooldown();
  expect(getLatestStake().status).toBe('DEACTIVATED');
  expect(getAmounts()).toEqual([available, staked, 0]);
});

test('returns the whole amount if a user cancels a stake within the first four hours', () => {
  const { control, request, getLatestStake, getAmounts, advanceClock } = start();
  const before = getAmounts();
  request('stakingStake', { amount: 3, planId: SOL_PLAN });
  control.endStakingQueue();
  const path = { id: String(getLatestStake().id) };
  // One millisecond before the four hours are over is the last moment tested at which cancelling
  // must still work.
  advanceClock(4 * HOUR - 1);
  request('stakingCancelSubscription', {}, path);
  control.endStakingQueue();
  expect([getLatestStake().status, ...getAmounts()]).toEqual(['DEACTIVATED', ...before]);
});

test('refuses to cancel a stake after the first four hours', () => {
  const { control, request, getErrorCode, getLatestStake } = start();
  request('stakingStake', { amount: 3, planId: SOL_PLAN });
  control.endStakingQueue();
  // The control ends the window directly, so this test doesn't move the clock.
  control.endStakingWindow();
  expect(getErrorCode('stakingCancelSubscription', {}, { id: String(getLatestStake().id) })).toBe('STK0005');
});

test('charges a penalty for an instant redemption that equals all rewards earned on the redeemed amount', () => {
  const { control, request, getErrorCode, getLatestStake, getAmounts } = start();
  // This stake exists from the start and holds 18. It is the second in the list, hence index 1
  // below.
  const path = { id: '2' };
  const getTerms = (policyType: string) =>
    request('stakingGetRedemptionPolicyInfo', {}, { ...path, policyType }) as Record<string, string>;
  const { totalGeneratedReward } = request('stakingGetSubscriptions')[1];
  // The instant penalty is 100 percent of the rewards, not of the staked amount.
  expect(getTerms('INSTANT')).toEqual({
    totalAmount: '18',
    totalStakingAmount: '18',
    penalty: 100,
    penaltyAmount: totalGeneratedReward,
  });
  expect(getTerms('NORMAL').penalty).toBe(10);

  const [available] = getAmounts();
  request('stakingPartialUnstake', { amount: 6, policy: 'INSTANT' }, path);
  control.endStakingQueue();
  // Redeeming 6 of 18 costs a third of the rewards. The other two thirds remain as the penalty for
  // the rest.
  expect(getAmounts()[0]).toBeCloseTo(available + 6 - Number(totalGeneratedReward) / 3, 7);
  expect(Number(getTerms('INSTANT').penaltyAmount)).toBeCloseTo((Number(totalGeneratedReward) * 2) / 3, 7);
  request('stakingRedeem', { policyType: 'INSTANT' }, path);
  control.endStakingQueue();
  // After the remaining 12 are redeemed, the two penalties add up to the full rewards: splitting a
  // redemption neither saves nor costs anything.
  expect(getAmounts()[0]).toBeCloseTo(available + 18 - Number(totalGeneratedReward), 7);

  request('stakingStake', { amount: 20, planId: LOCKED_PLAN });
  control.endStakingQueue();
  // A stake in this plan refuses a normal redemption even once it has left the queue.
  expect(getErrorCode('stakingRedeem', { policyType: 'NORMAL' }, { id: String(getLatestStake().id) })).toBe(
    'STK0007',
  );
  // With the pool full, the same request that was accepted above is refused.
  control.fillPool('ATOM');
  expect(getErrorCode('stakingStake', { amount: 20, planId: LOCKED_PLAN })).toBe('STK0003');
});
