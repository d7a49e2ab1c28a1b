/** Types of staking plans in the app. Users can unstake immediately from a flexible plan, but not from a fixed plan. */
export const StakingPlanTypeMobile = { Flexible: 'FLEXIBLE', Fixed: 'FIXED' } as const;
export type StakingPlanTypeMobile = (typeof StakingPlanTypeMobile)[keyof typeof StakingPlanTypeMobile];

/**
 * Payout frequencies of staking plans. Defined here because `ThreeDays` is missing from the back end's enumeration with
 * the same name.
 */
export const StakingPayoutFrequency = {
  Daily: 'DAILY',
  ThreeDays: 'THREE_DAYS',
  Weekly: 'WEEKLY',
  Monthly: 'MONTHLY',
} as const;
export type StakingPayoutFrequency = (typeof StakingPayoutFrequency)[keyof typeof StakingPayoutFrequency];
