import { StakingRedemptionPolicyType } from '@/api/enums/staking';
import type { StakingApi } from '@/api/operations/staking';
import type {
  Decimal,
  StakingRedemptionPolicy,
  StakingRedemptionPolicyInfoRecord,
} from '@/api/records/staking';
import { BigNumber, decimal, decimalOrZero } from '@/utils/decimal';

/** Returns how much it costs and how long it takes to unstake an amount under one of the plan's redemption policies. */
export function getRedemptionTerms(
  { type, cooldown }: StakingRedemptionPolicy,
  { totalAmount, totalStakingAmount, penalty, penaltyAmount }: StakingRedemptionPolicyInfoRecord,
  amount: Decimal,
) {
  const total = decimalOrZero(totalAmount);
  const lost = total.gt(0)
    ? decimal(amount).times(decimalOrZero(penaltyAmount)).div(total)
    : new BigNumber(0);
  return {
    isNormal: type === StakingRedemptionPolicyType.Normal,
    days: cooldown || 1,
    /** Percentage of the rewards that the user keeps. */
    collected: new BigNumber(100).minus(decimalOrZero(penalty)).toFixed(),
    penalty: lost,
    received: decimal(amount).minus(lost),
    isPartial: !decimal(amount).eq(decimal(totalStakingAmount)),
  };
}

export type Unstaking = {
  subscriptionId: number;
  accountId: number;
  amount: Decimal;
  /**
   * Redemption policy, which determines how long unstaking takes and what it costs. Undefined if the user cancels the
   * stake instead, which is possible only in the first hours after staking.
   */
  policyType?: StakingRedemptionPolicyType;
  isPartial?: boolean;
};

/**
 * Redeems all or a part of a stake under a redemption policy. Without a policy, cancels the whole stake, because
 * redemption policies don't apply to cancellations.
 */
export function unstake(
  api: Pick<StakingApi, 'stakingCancelSubscription' | 'stakingPartialUnstake' | 'stakingRedeem'>,
  { subscriptionId, accountId, amount, policyType, isPartial }: Unstaking,
) {
  if (!policyType) return api.stakingCancelSubscription(subscriptionId, accountId);
  if (!isPartial) return api.stakingRedeem(subscriptionId, accountId, { policyType });
  return api.stakingPartialUnstake(accountId, subscriptionId, { policy: policyType, amount: Number(amount) });
}
