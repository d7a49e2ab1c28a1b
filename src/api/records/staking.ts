import type {
  StakingPlanStatus,
  StakingRedemptionPolicyType,
  StakingSubscriptionStatus,
} from '../enums/staking';

/** The back end sends amounts and yields as numbers or text. An empty text is an unknown amount. */
export type Decimal = number | string;

export type StakingRedemptionPolicy = {
  type: StakingRedemptionPolicyType;
  /** Days until the assets are returned. */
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
  /** False if the plan is locked. */
  redemptionEnabled: boolean;
  redemptionPolicies: StakingRedemptionPolicy[];
  /** Hours after the start in which a subscription can be cancelled. */
  cancellationDeadline?: number;
  /** True if the pool is full. */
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
  /** Time at which a deactivating subscription returns its funds. */
  terminationDate?: string;
};

/** Whether operations on a subscription are pending. */
type StakingQueueState = 'EMPTY' | 'BUSY' | 'FAILED';

/** Totals of one product. Notional values are in the base currency. */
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

/** The values of all stakes at one time. */
export type StakingPerformancePoint = [time: number, entries: [unknown, unknown, value: number][]];

export type StakingTransactionRecord = {
  id: number | string;
  /** Id of the product, or 0 if unknown. */
  productId: number;
  amount: Decimal;
  notionalValue: Decimal;
  /** Time of the transaction, or empty if unknown. */
  createdAt: string;
};

export type StakingTransactionGroup = [unknown, transactions: StakingTransactionRecord[]];

/** Costs of a redemption policy if the whole `totalAmount` is unstaked. */
export type StakingRedemptionPolicyInfoRecord = {
  totalAmount: Decimal;
  penaltyAmount: Decimal;
  /** Penalty in percent. */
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
