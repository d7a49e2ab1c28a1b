/*
 * Lists the codes of staking plans, subscriptions, their transactions and the chart of rewards or
 * balances over time.
 */
import { type CodeOf, enumeration } from 'domain_vocabulary/enumeration';

export const StakingPlanStatus = enumeration(['ACTIVE', 'DEACTIVATING', 'DEACTIVATED']);
export type StakingPlanStatus = CodeOf<typeof StakingPlanStatus>;

export const StakingPayoutFrequency = enumeration(['DAILY', 'WEEKLY', 'MONTHLY']);
export type StakingPayoutFrequency = CodeOf<typeof StakingPayoutFrequency>;

export const StakingRedemptionPolicyType = enumeration(['NORMAL', 'INSTANT']);
export type StakingRedemptionPolicyType = CodeOf<typeof StakingRedemptionPolicyType>;

/**
 * Has the same codes as `StakingPlanStatus`, but is a separate object. A state that is added to
 * plans doesn't reach subscriptions.
 */
export const StakingSubscriptionStatus = enumeration(['ACTIVE', 'DEACTIVATING', 'DEACTIVATED']);
export type StakingSubscriptionStatus = CodeOf<typeof StakingSubscriptionStatus>;

export const StakingQueueState = enumeration(['EMPTY', 'BUSY', 'FAILED']);
export type StakingQueueState = CodeOf<typeof StakingQueueState>;

export const StakingTransactionType = enumeration([
  'DEPOSIT_FUNDS',
  'REWARD_PAYOUT',
  'REFUND',
  'PARTIAL_REFUND',
]);
export type StakingTransactionType = CodeOf<typeof StakingTransactionType>;

/**
 * Unlike `PortfolioInterval`, this list has no '24H', so an interval from the portfolio chart
 * can't always be used here.
 */
export const StakingChartIntervalType = {
  _7D: '7D',
  _1M: '1M',
  _3M: '3M',
  _6M: '6M',
  All: 'ALL',
} as const;
export type StakingChartIntervalType = CodeOf<typeof StakingChartIntervalType>;
