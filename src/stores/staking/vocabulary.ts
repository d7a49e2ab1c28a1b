/** Plan types in the app. Flexible plans can be left at once. */
export const StakingPlanTypeMobile = { Flexible: 'FLEXIBLE', Fixed: 'FIXED' } as const;
export type StakingPlanTypeMobile = (typeof StakingPlanTypeMobile)[keyof typeof StakingPlanTypeMobile];

/** Payout frequencies of plans. The back end's enumeration with the same name has no value for three days. */
export const StakingPayoutFrequency = {
  Daily: 'DAILY',
  ThreeDays: 'THREE_DAYS',
  Weekly: 'WEEKLY',
  Monthly: 'MONTHLY',
} as const;
export type StakingPayoutFrequency = (typeof StakingPayoutFrequency)[keyof typeof StakingPayoutFrequency];
