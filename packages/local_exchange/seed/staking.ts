import type { StakingPlanRecord } from '@/api/records/staking';

export type SeedPlan = Omit<StakingPlanRecord, 'isPoolClosed'> & {
  /** Penalty for a redemption with the normal waiting time, as a percentage of the rewards. */
  penalty?: number;
};

const plan = (id: number, productId: number, apy: string, rest: Partial<SeedPlan>): SeedPlan => ({
  id,
  productId,
  apy,
  status: 'ACTIVE',
  payoutFrequency: 'WEEKLY',
  minAmount: '1',
  redemptionEnabled: true,
  redemptionPolicies: [{ type: 'NORMAL', cooldown: 7 }],
  cancellationDeadline: 4,
  ...rest,
});

const INSTANT = { type: 'INSTANT' } as const;

export const PLANS: SeedPlan[] = [
  plan(1, 2, '3.15', {
    minAmount: '0.01',
    exchangeLimit: '4000',
    redemptionPolicies: [{ type: 'NORMAL', cooldown: 3 }, INSTANT],
  }),
  // A staking plan whose stakes can't be cancelled.
  plan(2, 2, '4.4', {
    minAmount: '0.05',
    exchangeLimit: '4000',
    payoutFrequency: 'MONTHLY',
    cancellationDeadline: undefined,
  }),
  plan(3, 3, '6.25', {
    minAmount: '0.1',
    exchangeLimit: '25000',
    payoutFrequency: 'DAILY',
    redemptionPolicies: [{ type: 'NORMAL', cooldown: 7 }, INSTANT],
    penalty: 10,
  }),
  plan(4, 10, '12.5', { exchangeLimit: '90000', redemptionPolicies: [{ type: 'NORMAL', cooldown: 28 }] }),
  // A locked staking plan. Users can cancel a stake in the first four hours, but can't unstake it later. The asset can
  // only be traded against the US dollar.
  plan(5, 14, '14.1', { exchangeLimit: '60000', payoutFrequency: 'THREE_DAYS', redemptionEnabled: false }),
  // A staking plan without `exchangeLimit`. The app doesn't offer an asset for staking if all its plans lack this
  // limit.
  plan(6, 8, '2.3', { minAmount: '10' }),
  plan(7, 10, '9', { exchangeLimit: '90000', status: 'DEACTIVATED' }),
];

/** The users' stakes when the exchange starts. */
export const STAKES = [
  { userName: 'olivia', planId: 1, amount: '1.25', daysAgo: 96 },
  { userName: 'olivia', planId: 3, amount: '18', daysAgo: 41 },
  { userName: 'noah', planId: 4, amount: '150', daysAgo: 120 },
];
