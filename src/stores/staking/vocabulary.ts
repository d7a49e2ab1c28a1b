/** The app's own kind of a plan: flexible when it can be left at once. */
export const StakingPlanTypeMobile = { Flexible: 'FLEXIBLE', Fixed: 'FIXED' } as const;
export type StakingPlanTypeMobile = (typeof StakingPlanTypeMobile)[keyof typeof StakingPlanTypeMobile];

/** How often plans pay. The back end's enumeration of the same name lacks the three days. */
export const StakingPayoutFrequency = {
  Daily: 'DAILY',
  ThreeDays: 'THREE_DAYS',
  Weekly: 'WEEKLY',
  Monthly: 'MONTHLY',
} as const;
export type StakingPayoutFrequency = (typeof StakingPayoutFrequency)[keyof typeof StakingPayoutFrequency];
