import type {
  StakingPlanStatus,
  StakingRedemptionPolicyType,
  StakingSubscriptionStatus,
} from '../enums/staking';

/**
 * An amount or yield, which the back end sends as a number or a string. An empty string means that the amount is
 * unknown.
 */
export type Decimal = number | string;

export type StakingRedemptionPolicy = {
  type: StakingRedemptionPolicyType;
  /** Days that the user has to wait for the unstaked assets. */
  cooldown?: number;
};

export type StakingPlanRecord = {
  id: number;
  productId: number;
  status: StakingPlanStatus;
  /** Yearly yield in percent. */
  apy: Decimal;
  payoutFrequency: 'DAILY' | 'THREE_DAYS' | 'WEEKLY' | 'MONTHLY';
  minAmount: Decimal;
  /** False if users can't unstake their assets, because the plan is locked. */
  redemptionEnabled: boolean;
  redemptionPolicies: StakingRedemptionPolicy[];
  /** Number of hours after staking in which the user can still cancel the stake. */
  cancellationDeadline?: number;
  /** True if the staking pool is full and accepts no more stakes. */
  isPoolClosed: boolean;
  exchangeLimit?: Decimal;
};

export type StakingSubscriptionRecord = {
  id: number;
  plan?: StakingPlanRecord;
  status: StakingSubscriptionStatus;
  queueState: StakingQueueState;
  amount: Decimal;
  pendingAmount: Decimal;
  pendingReward: Decimal;
  totalGeneratedReward: Decimal;
  totalGeneratedRewardNotional: Decimal;
  createdAt: string;
  /** Time at which the user gets the funds back. Undefined unless the stake is ending. */
  terminationDate?: string;
};

/** Whether the user's latest request to stake or unstake is pending, has failed, or neither. */
type StakingQueueState = 'EMPTY' | 'BUSY' | 'FAILED';

/**
 * Staking totals of one product. Fields with "Notional" in their names are in the base currency, all others in units of
 * the product.
 */
export type StakingStatisticsRecord = {
  productId: number;
  stakingAmount: Decimal;
  stakingAmountNotional: Decimal;
  pendingAmountNotional: Decimal;
  totalGeneratedReward: Decimal;
  totalGeneratedRewardNotional: Decimal;
  totalProfit: Decimal;
  totalProfitNotional: Decimal;
  averageApy: Decimal;
};

export type StakingQueueStateRecord = { queueState: StakingQueueState; status: StakingSubscriptionStatus };

/** The value of all stakes at one point in time. */
export type StakingPerformancePoint = [time: number, entries: [unknown, unknown, value: number][]];

export type StakingTransactionRecord = {
  id: number | string;
  /** Id of the staked product, or 0 if it is unknown. */
  productId: number;
  amount: Decimal;
  notionalValue: Decimal;
  /** Time of the transaction, or empty if unknown. */
  createdAt: string;
};

export type StakingTransactionGroup = [unknown, transactions: StakingTransactionRecord[]];

/** Penalty that the user would pay for unstaking the whole `totalAmount` now. */
export type StakingRedemptionPolicyInfoRecord = {
  totalAmount: Decimal;
  penaltyAmount: Decimal;
  /** Penalty as a percentage of the rewards. */
  penalty: Decimal;
  totalStakingAmount: string;
};

export type StakeRequest = {
  amount: number;
  planId: number;
  rewardAutoStaking: boolean;
  recurringPurchaseIds: string[];
};

export type PartialUnstakeRequest = { policy: StakingRedemptionPolicyType; amount: number };

export type RedeemRequest = { policyType: StakingRedemptionPolicyType };
