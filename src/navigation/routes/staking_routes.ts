import type { StakingRedemptionPolicyType } from '@/api/enums/staking';
import type { DynamicPolicy } from '@/api/records/policies';
import type { Decimal, StakingRedemptionPolicy } from '@/api/records/staking';
import type { AvailableStakingPlan } from '@/stores/staking/views';
import type { StakingPayoutFrequency } from '@/stores/staking/vocabulary';

/** The stake that is taken out of, and how much of it. */
type Redemption = { productId: number; subscriptionId: number; accountId: number; amount: Decimal };

/** `amount` is all that there is, until some of it was chosen. */
type RedemptionUnderPolicies = Redemption & { redemptionPolicies?: StakingRedemptionPolicy[] };

/** What the screens of staking are given. */
export type StakingRoutes = {
  /** Any record of the product will do. */
  WalletStaking: { wallet: { productId: number }; stakingDefault?: boolean };
  RewardHistory: { productId: number };
  /** The action goes on with what the policy stood before. */
  DynamicPolicyDisclaimer: { policyData: DynamicPolicy; action?: () => void };
  PlanSelection: { plans: AvailableStakingPlan[]; productId: number };
  AddFundsStaking: {
    productId: number;
    /** A plan's; of a running stake (`isDeposit`) its own. */
    id: number;
    isDeposit?: boolean;
    apy: Decimal;
    payoutFrequency: StakingPayoutFrequency;
    minStakeAmount?: Decimal;
  };
  StakingSuccess: {
    productId: number;
    isDeposit?: boolean;
    apy: Decimal;
    payoutFrequency: StakingPayoutFrequency;
    amount: Decimal;
    /** The hours in which a new stake can be cancelled. */
    cancellationTime?: number;
  };
  RedeemDisclaimer: RedemptionUnderPolicies;
  RedeemFunds: RedemptionUnderPolicies;
  ChooseRedeemPolicy: RedemptionUnderPolicies;
  /** Without a policy the whole stake is cancelled. */
  RedeemConfirmation: Redemption & {
    policyType?: StakingRedemptionPolicyType;
    isPartial?: boolean;
    /** In days. */
    delay?: number;
  };
  RedeemSuccess: { productId: number; amount: Decimal; days?: number; isCancellation: boolean };
};
