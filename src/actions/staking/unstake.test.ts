import { Configuration } from '@/api/configuration';
import { StakingApi } from '@/api/operations/staking';
import type { StakingRedemptionPolicy, StakingRedemptionPolicyInfoRecord } from '@/api/records/staking';
import { getRedemptionTerms, type Unstaking, unstake } from './unstake';

const WEEK: StakingRedemptionPolicy = { type: 'NORMAL', cooldown: 7 };
const AT_ONCE: StakingRedemptionPolicy = { type: 'INSTANT' };
const info = (fields: Partial<StakingRedemptionPolicyInfoRecord>): StakingRedemptionPolicyInfoRecord => ({
  totalAmount: '10',
  totalStakingAmount: '10',
  penalty: 10,
  penaltyAmount: '1',
  ...fields,
});

/** Returns the requests that `unstake` sends. */
async function getRequests(unstaking: Unstaking) {
  const sent: unknown[] = [];
  const client = {
    request: async ({ method, url, data }: { method?: string; url?: string; data?: unknown }) => {
      sent.push(`${method} ${url} ${data ?? ''}`.trim());
      return undefined;
    },
  };
  await unstake(new StakingApi(new Configuration(), '', client), unstaking);
  return sent;
}

const path = '/user/staking/subscriptions/4';
const part = (policy: string, amount: number) =>
  `POST ${path}/partial-unstake?accountId=1002 {"policy":"${policy}","amount":${amount}}`;
const whole = (policyType: string) => `POST ${path}/redeem?accountId=1002 {"policyType":"${policyType}"}`;

type Case = [
  amount: string | number,
  policy: StakingRedemptionPolicy,
  terms: Partial<StakingRedemptionPolicyInfoRecord>,
  shown: [penalty: string, received: string, rewardPercentage: string],
  expectedRequest: string,
];

test.each<Case>([
  ['4', WEEK, {}, ['0.4', '3.6', '90'], part('NORMAL', 4)],
  ['10', WEEK, { penalty: '', penaltyAmount: 0 }, ['0', '10', '100'], whole('NORMAL')],
  [10, AT_ONCE, { penalty: 100, penaltyAmount: '0.3' }, ['0.3', '9.7', '0'], whole('INSTANT')],
  // The app must compare amounts as numbers, so that "1.50" equals 1.5, and calculate without rounding errors.
  ['1.5', WEEK, { totalAmount: 1.5, totalStakingAmount: '1.50' }, ['1', '0.5', '90'], whole('NORMAL')],
  ['0.1', AT_ONCE, { totalAmount: '0.3', penaltyAmount: '0.3' }, ['0.1', '0', '90'], part('INSTANT', 0.1)],
  ['2', WEEK, { totalAmount: '0' }, ['0', '2', '90'], part('NORMAL', 2)],
])(
  'calculates the terms and sends the request for unstaking an amount (%p, policy: %p, details: %p)',
  async (amount, policy, terms, shown, expectedRequest) => {
    const { penalty, received, collected, isPartial } = getRedemptionTerms(policy, info(terms), amount);
    expect([penalty.toFixed(), received.toFixed(), collected]).toEqual(shown);
    expect(
      await getRequests({ subscriptionId: 4, accountId: 1002, amount, policyType: policy.type, isPartial }),
    ).toEqual([expectedRequest]);
  },
);

test('cancels a new stake instead of unstaking it', async () => {
  expect(await getRequests({ subscriptionId: 4, accountId: 1002, amount: '3' })).toEqual([
    `POST ${path}/cancel?accountId=1002`,
  ]);
});
