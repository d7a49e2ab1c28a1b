/*
 * Tests the calculations behind the staking screens. Three builders create records for product 7,
 * and the cases override just the fields that matter to them. The records go straight into
 * `StakingManager`, without the parsers that normally prepare them. Amounts appear both as numbers
 * and as strings, because the calculations have to accept either. The tests share no changing
 * state, so their order doesn't matter.
 */
import dayjs from 'dayjs';
import type {
  StakingPlanRecord,
  StakingStatisticsRecord,
  StakingSubscriptionRecord,
} from '@/api/records/staking';
import { StakingManager } from './staking_manager';

/**
 * An active plan that allows unstaking after 3 days. It has no `cancellationDeadline`, so a stake
 * in it can't be cancelled unless a case sets one.
 */
const plan = (fields: Partial<StakingPlanRecord>): StakingPlanRecord => ({
  id: 1,
  productId: 7,
  status: 'ACTIVE',
  apy: 5,
  payoutFrequency: 'DAILY',
  minAmount: '0.1',
  redemptionEnabled: true,
  redemptionPolicies: [{ type: 'NORMAL', cooldown: 3 }],
  isPoolClosed: false,
  exchangeLimit: 100,
  ...fields,
});

/**
 * All amounts are known and 0, so a total becomes unknown only if a case passes an empty string.
 */
const totals = (fields: Partial<StakingStatisticsRecord>): StakingStatisticsRecord => ({
  productId: 7,
  stakingAmount: 0,
  stakingAmountNotional: 0,
  pendingAmountNotional: 0,
  totalGeneratedReward: 0,
  totalGeneratedRewardNotional: 0,
  totalProfit: 0,
  totalProfitNotional: 0,
  averageApy: 0,
  ...fields,
});

/**
 * The stake is 3 hours old. The cases with a `cancellationDeadline` of 3 or 4 hours depend on this
 * age.
 */
const held = (fields: Partial<StakingSubscriptionRecord>): StakingSubscriptionRecord => ({
  id: 1,
  plan: plan({}),
  status: 'ACTIVE',
  queueState: 'EMPTY',
  amount: 1,
  pendingAmount: '0.1',
  pendingReward: '0.2',
  totalGeneratedReward: 0,
  totalGeneratedRewardNotional: 0,
  createdAt: dayjs().subtract(3, 'hour').toISOString(),
  ...fields,
});

// A single instant policy makes a plan flexible. Otherwise the longest waiting period counts, here
// 7 days rather than 3, and without policies it falls back to 0.
test.each<[string, Partial<StakingPlanRecord>, type: string, redeem: string]>([
  [
    'from which coins can be unstaked at any time',
    { redemptionPolicies: [{ type: 'INSTANT', cooldown: 0 }] },
    'FLEXIBLE',
    'None',
  ],
  [
    "that is flexible but doesn't allow unstaking",
    { redemptionEnabled: false, redemptionPolicies: [{ type: 'INSTANT', cooldown: 0 }] },
    'FLEXIBLE',
    'Locked',
  ],
  [
    'with several waiting periods',
    {
      redemptionPolicies: [
        { type: 'NORMAL', cooldown: 3 },
        { type: 'NORMAL', cooldown: 7 },
      ],
    },
    'FIXED',
    '7 day(s)',
  ],
  ['without redemption policies', { redemptionPolicies: [] }, 'FIXED', '0 day(s)'],
])('shows the type and the unstaking time of a staking plan %s', (_, fields, type, redeem) => {
  const [offered] = StakingManager.getAvailablePlansForProduct([plan(fields)], 7);
  expect(offered).toMatchObject({ type, redeem });
});

test('lists staking plans with the highest yield first', () => {
  // Plan 2 has a limit of 0, but its yield still sets `maxApy`, because plan 1 already makes
  // product 7 available. The yields are strings, so this also checks that they are compared as
  // numbers: as text, "5" would rank above "12.5".
  const plans = [
    plan({ id: 1, apy: '5' }),
    plan({ id: 2, apy: '12.5', exchangeLimit: 0 }),
    plan({ productId: 8, exchangeLimit: undefined }),
  ];
  expect(StakingManager.getAvailablePlansForProduct(plans, 7).map(({ id }) => id)).toEqual([2, 1]);
  // Product 8 can't be staked, because `exchangeLimit` is missing in its only plan.
  expect(StakingManager.getStakingConfigs(plans)).toEqual([{ productId: 7, maxApy: 12.5 }]);
});

// With a deadline of 4 hours, one hour is left to cancel, which allows unstaking even from a
// locked plan. With 3 hours the time is just over, because the exact end no longer counts. A busy
// queue blocks adding funds but not unstaking.
test.each([
  ['running', {}, { isAddFundsAvailable: true, isUnstakeAvailable: true }],
  ['busy', { queueState: 'BUSY' }, { isAddFundsAvailable: false, isUnstakeAvailable: true }],
  [
    'locked but can still be cancelled',
    { plan: plan({ redemptionEnabled: false, cancellationDeadline: 4 }) },
    { isUnstakeAvailable: true },
  ],
  [
    'locked and too old to be cancelled',
    { plan: plan({ redemptionEnabled: false, cancellationDeadline: 3 }) },
    { isUnstakeAvailable: false },
  ],
  [
    'ending',
    { status: 'DEACTIVATING' },
    { isDeactivating: true, isAddFundsAvailable: false, isUnstakeAvailable: false },
  ],
] as const)('offers the right actions for a stake that is %s', (_, fields, expected) => {
  const [view] = StakingManager.getProductSubscriptionList(
    [held(fields as Partial<StakingSubscriptionRecord>)],
    7,
  );
  expect(view).toMatchObject(expected);
});

test('ignores stakes that have ended or have no plan when adding up staked amounts', () => {
  const subscriptions = [
    held({}),
    held({ pendingAmount: 0.2 }),
    held({ status: 'DEACTIVATED' }),
    held({ plan: undefined }),
  ];
  // The total value is 0.1 + 0.2 from these statistics. The card's `pendingAmount` is also 0.3,
  // but comes from the first two stakes. The closed pool doesn't hide the card, because the user
  // has a stake in the product.
  const statistics = [totals({ stakingAmountNotional: '0.1', pendingAmountNotional: 0.2 })];
  const { list, amount } = StakingManager.getWalletsStakingData(
    [{ productId: 7, maxApy: 5 }],
    [plan({ isPoolClosed: true })],
    subscriptions,
    statistics,
  );
  // The sum of 0.1 and 0.2 must be exactly 0.3, without the rounding error of JavaScript's numbers.
  expect(list[0]).toMatchObject({ isActive: true, isHidden: false, pendingAmount: 0.3 });
  expect(amount).toBe(0.3);
});

// In the first case, the empty string turns the sum into NaN. In the second, the sum is a valid
// number, but it leaves out the stake in product 7.
test.each([
  ['the value of a stake is unknown', [totals({}), totals({ stakingAmountNotional: '' })], held({})],
  ['a stake has no statistics', [totals({ productId: 8 })], held({})],
])('shows no total value of stakes if %s', (_, statistics, stake) => {
  expect(StakingManager.getWalletsStakingData([], [], [stake], statistics).amount).toBeUndefined();
});

// A stake that is ending still counts as held, so 3 - 1 - 2 leaves 0. An ended stake isn't
// subtracted, so its whole 0.3 is returning.
test.each([
  ['the missing part of an active stake', '3.5', [held({ amount: '2' })], '1.5'],
  [
    'nothing of a stake that is ending',
    3,
    [held({ amount: 1 }), held({ amount: 2, status: 'DEACTIVATING' })],
    '0',
  ],
  ['the amount of ended stakes', '0.3', [held({ status: 'DEACTIVATED' })], '0.3'],
  ['nothing if a stake has no plan', 3, [held({ amount: 2 }), held({ plan: undefined })], '0'],
  ['unknown if a stake has no amount', 3, [held({ amount: '' })], 'NaN'],
  [
    'nothing of other products',
    5,
    [held({ amount: 5 }), held({ amount: 9, plan: plan({ productId: 8 }) })],
    '0',
  ],
])(
  'calculates the staked amount that is returning to the balance: %s',
  (_, stakingAmount, subscriptions, expected) => {
    // The record of product 8 comes first, so a lookup that ignored the product would start from
    // 9.
    const statistics = [totals({ productId: 8, stakingAmount: 9 }), totals({ productId: 7, stakingAmount })];
    expect(StakingManager.getProductData(7, subscriptions, statistics, []).returning.toFixed()).toBe(
      expected,
    );
  },
);

test('calculates the average yield of all stakes, weighted by their amounts', () => {
  // The weighted yield is (4 × 300 + 8 × 100) / 400 = 5, while a plain average would be 6. The
  // gained share is 40 / 400 = 0.1, taken from the generated rewards and not from the profit.
  const statistics = [
    totals({ productId: 1, stakingAmountNotional: '300', totalGeneratedRewardNotional: 40, averageApy: 4 }),
    totals({ productId: 2, stakingAmountNotional: 100, totalProfitNotional: '1.5', averageApy: '8' }),
  ];
  expect(StakingManager.getStakingHeader(statistics)).toEqual({
    total: '400',
    pending: '0',
    averageAPY: '5',
    earned: '1.5',
    percentGained: '0.1',
  });
  // With an empty list the total is 0, and the average must be "0" instead of the result of 0 / 0.
  // Without statistics, the values are unknown and therefore empty.
  expect(StakingManager.getStakingHeader([]).averageAPY).toBe('0');
  expect(StakingManager.getStakingHeader().total).toBe('');
});
