import type {
  StakingPlanStatus,
  StakingRedemptionPolicyType,
  StakingSubscriptionStatus,
} from '../enums/staking';

/** The back end writes amounts and yields either way. An empty text is one that it didn't tell. */
export type Decimal = number | string;

export type StakingRedemptionPolicy = {
  type: StakingRedemptionPolicyType;
  /** Days until the assets return. */
  cooldown?: number;
};

export type StakingPlanRecord = {
  id: number;
  productId: number;
  status: StakingPlanStatus;
  /** In percent a year. */
  apy: Decimal;
  payoutFrequency: 'DAILY' | 'THREE_DAYS' | 'WEEKLY' | 'MONTHLY';
  minAmount: Decimal;
  /** False: the plan is locked. */
  redemptionEnabled: boolean;
  redemptionPolicies: StakingRedemptionPolicy[];
  /** Hours after its start in which a subscription can be cancelled. */
  cancellationDeadline?: number;
  /** The pool is full. */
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
  /** When a deactivating subscription releases its funds. */
  terminationDate?: string;
};

/** Whether operations on a subscription are still waiting. */
type StakingQueueState = 'EMPTY' | 'BUSY' | 'FAILED';

/** One product's totals; notional values are in the base fiat currency. */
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

/** The values at one time add up to the whole stake's. */
export type StakingPerformancePoint = [time: number, entries: [unknown, unknown, value: number][]];

export type StakingTransactionRecord = {
  id: number | string;
  /** 0 for an unknown one. */
  productId: number;
  amount: Decimal;
  notionalValue: Decimal;
  /** Empty for an unknown time. */
  createdAt: string;
};

export type StakingTransactionGroup = [unknown, transactions: StakingTransactionRecord[]];

/** What a policy takes when the whole `totalAmount` is unstaked. */
export type StakingRedemptionPolicyInfoRecord = {
  totalAmount: Decimal;
  penaltyAmount: Decimal;
  /** In percent. */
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
