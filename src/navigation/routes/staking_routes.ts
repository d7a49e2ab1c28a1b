import type { StakingRedemptionPolicyType } from '@/api/enums/staking';
import type { DynamicPolicyRecord } from '@/api/records/policies';
import type { Decimal, StakingRedemptionPolicy } from '@/api/records/staking';
import type { AvailableStakingPlan } from '@/services/staking/views';
import type { StakingPayoutFrequency } from '@/services/staking/vocabulary';

/** Parameters of the staking page of an asset. The page uses only the product id of `wallet`. */
export type WalletStakingParams = { wallet: { productId: number }; stakingDefault?: boolean };

export type RewardHistoryParams = { productId: number };

/**
 * `policyData` is the staking policy that the user must accept. Once the user has accepted it, `action` opens the form
 * for a new stake.
 */
export type DynamicPolicyParams = { policyData: DynamicPolicyRecord; action?: () => void };

export type PlanSelectionParams = { plans: AvailableStakingPlan[]; productId: number };

export type AddFundsStakingParams = {
  productId: number;
  /** Id of the staking plan. If `isDeposit` is true, id of the existing stake to which the user adds funds. */
  id: number;
  /** True if the user adds funds to an existing stake. */
  isDeposit?: boolean;
  apy: Decimal;
  payoutFrequency: StakingPayoutFrequency;
  minStakeAmount?: Decimal;
};

export type StakingSuccessParams = {
  productId: number;
  isDeposit?: boolean;
  apy: Decimal;
  payoutFrequency: StakingPayoutFrequency;
  amount: Decimal;
  /** Number of hours after staking during which the user can still cancel the new stake. */
  cancellationTime?: number;
};

/** The stake that the user redeems, and the amount to redeem from it. */
type Redemption = { productId: number; subscriptionId: number; accountId: number; amount: Decimal };

/** `amount` is the whole stake until the user has chosen to redeem only a part of it. */
export type RedeemDisclaimerParams = Redemption & { redemptionPolicies?: StakingRedemptionPolicy[] };
export type RedeemFundsParams = RedeemDisclaimerParams;
export type ChooseRedeemPolicyParams = RedeemDisclaimerParams;

/**
 * `policyType` is the way in which the stake is redeemed, such as `INSTANT`. It is undefined if the user cancels the
 * whole stake instead.
 */
export type RedeemConfirmationParams = Redemption & {
  policyType?: StakingRedemptionPolicyType;
  isPartial?: boolean;
  /** Days until the redemption is complete. */
  delay?: number;
};

export type RedeemSuccessParams = {
  productId: number;
  amount: Decimal;
  days?: number;
  isCancellation: boolean;
};

export type StakingRoutes = {
  WalletStaking: WalletStakingParams;
  RewardHistory: RewardHistoryParams;
  DynamicPolicyDisclaimer: DynamicPolicyParams;
  PlanSelection: PlanSelectionParams;
  AddFundsStaking: AddFundsStakingParams;
  StakingSuccess: StakingSuccessParams;
  RedeemDisclaimer: RedeemDisclaimerParams;
  RedeemFunds: RedeemFundsParams;
  ChooseRedeemPolicy: ChooseRedeemPolicyParams;
  RedeemConfirmation: RedeemConfirmationParams;
  RedeemSuccess: RedeemSuccessParams;
};
