/** @jest-environment node */
import type { OperationName } from '@/api/operations';
import { createControl } from '../control/control';
import type { Refusal, User } from '../types';
import { createWorld } from '../world';
import { portfolio } from './portfolio';
import { staking } from './staking';
import { stakingFigures } from './staking_figures';

const HOUR = 3_600_000;
const [SOL, SOL_PLAN, LOCKED_PLAN] = [3, 3, 5];
const areas = { ...staking, ...stakingFigures, ...portfolio };

/** The exchange and one of its users, with a clock that stands. */
function start() {
  let now = Date.UTC(2027, 2, 1);
  const world = createWorld('http://exchange', { frozen: true, now: () => now });
  const user = world.users.find(({ userName }) => userName === 'olivia') as User;

  // biome-ignore lint/suspicious/noExplicitAny: replies of any operation
  const ask = (name: OperationName, body: object = {}, path: Record<string, string> = {}): any => {
    const query = new URLSearchParams({
      accountId: String(user.accountIds[0]),
      baseFiatId: '5',
      interval: '7D',
      productIds: String(SOL),
      productId: String(SOL),
    });
    return areas[name]?.({ world, user, body, path, query, headers: {} });
  };
  const refusal = (...call: Parameters<typeof ask>) => {
    try {
      ask(...call);
    } catch (error) {
      return (error as Refusal).errorCode;
    }
  };
  const latest = () => ask('stakingGetSubscriptions').at(-1);

  /** What is in the wallet, in the stakes and on its way there; wherever it is told, it is told alike. */
  const figures = () => {
    const [wallet] = ask('portfolioGetMobileInfo');
    const total = ask('stakingGetStatistics').find((one: { productId: number }) => one.productId === SOL);
    const [[, [[, , staked]]]] = ask('stakingGetPerformance');
    expect(staked).toBe(Number(total.stakingAmountNotional));
    const pending = Number(total.pendingAmountNotional) / world.prices.value('SOL');
    expect(wallet.staking).toBeCloseTo(Number(total.stakingAmount) + pending, 3);
    return [wallet.available, Number(total.stakingAmount), Number(latest().pendingAmount)];
  };
  return {
    control: createControl(world),
    ask,
    refusal,
    latest,
    figures,
    pass: (time: number) => (now += time),
  };
}

test('a stake is taken from the wallet at once, and comes back as the terms said', () => {
  const { control, ask, refusal, latest, figures } = start();
  const [available, staked] = figures();
  expect(refusal('stakingStake', { amount: available + 1, planId: SOL_PLAN })).toBe('STK0006');
  expect(refusal('stakingStake', { amount: 0.09, planId: SOL_PLAN })).toBe('STK0004');

  ask('stakingStake', { amount: 2, planId: SOL_PLAN });
  expect(figures()).toEqual([available - 2, staked, 2]);
  const path = { id: String(latest().id) };
  expect(refusal('stakingDepositFunds', { amount: 1 }, path)).toBe('STK0008');

  control.endStakingQueue('FAILED');
  expect([latest().queueState, ...figures()]).toEqual(['FAILED', available - 2, staked, 2]);
  control.endStakingQueue();
  expect([latest().queueState, ...figures()]).toEqual(['EMPTY', available - 2, staked + 2, 0]);

  ask('stakingPartialUnstake', { amount: 0.5, policy: 'NORMAL' }, path);
  control.endStakingQueue();
  expect(latest()).toMatchObject({ status: 'ACTIVE', amount: '1.5' });
  expect(figures()).toEqual([available - 2, staked + 2, 0]);
  control.endStakingCooldown();
  expect(figures()).toEqual([available - 1.5, staked + 1.5, 0]);

  ask('stakingRedeem', { policyType: 'NORMAL' }, path);
  control.endStakingQueue();
  expect(latest()).toMatchObject({ status: 'DEACTIVATING', amount: '1.5' });
  control.endStakingCooldown();
  expect(latest().status).toBe('DEACTIVATED');
  expect(figures()).toEqual([available, staked, 0]);
});

test('all of it can be cancelled, but only within the first hours', () => {
  const { control, ask, refusal, latest, figures, pass } = start();
  const before = figures();
  ask('stakingStake', { amount: 3, planId: SOL_PLAN });
  control.endStakingQueue();
  const path = { id: String(latest().id) };
  pass(4 * HOUR - 1);
  ask('stakingCancelSubscription', {}, path);
  control.endStakingQueue();
  expect([latest().status, ...figures()]).toEqual(['DEACTIVATED', ...before]);

  ask('stakingStake', { amount: 3, planId: SOL_PLAN });
  control.endStakingQueue();
  control.endStakingWindow();
  expect(refusal('stakingCancelSubscription', {}, { id: String(latest().id) })).toBe('STK0005');
});

test('who takes a stake out at once gives up its rewards, in parts as in whole', () => {
  const { control, ask, refusal, latest, figures } = start();
  const path = { id: '2' };
  const terms = (policyType: string) =>
    ask('stakingGetRedemptionPolicyInfo', {}, { ...path, policyType }) as Record<string, string>;
  const { totalGeneratedReward } = ask('stakingGetSubscriptions')[1];
  expect(terms('INSTANT')).toEqual({
    totalAmount: '18',
    totalStakingAmount: '18',
    penalty: 100,
    penaltyAmount: totalGeneratedReward,
  });
  expect(terms('NORMAL').penalty).toBe(10);

  const [available] = figures();
  ask('stakingPartialUnstake', { amount: 6, policy: 'INSTANT' }, path);
  control.endStakingQueue();
  expect(figures()[0]).toBeCloseTo(available + 6 - Number(totalGeneratedReward) / 3, 7);
  expect(Number(terms('INSTANT').penaltyAmount)).toBeCloseTo((Number(totalGeneratedReward) * 2) / 3, 7);
  ask('stakingRedeem', { policyType: 'INSTANT' }, path);
  control.endStakingQueue();
  expect(figures()[0]).toBeCloseTo(available + 18 - Number(totalGeneratedReward), 7);

  ask('stakingStake', { amount: 20, planId: LOCKED_PLAN });
  control.endStakingQueue();
  expect(refusal('stakingRedeem', { policyType: 'NORMAL' }, { id: String(latest().id) })).toBe('STK0007');
  control.fullPool('ATOM');
  expect(refusal('stakingStake', { amount: 20, planId: LOCKED_PLAN })).toBe('STK0003');
});
