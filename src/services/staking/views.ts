/*
 * Turns plan and stake records into the flat objects that the staking cards show. `StakingManager`
 * selects the records, and the functions here derive labels, states and permitted actions from one
 * record at a time. Yields and amounts pass through unchanged, so an unknown amount stays an empty
 * string. Cancellation depends on the exchange's clock, so a view is only correct for the moment
 * at which it was created.
 */
import dayjs from 'dayjs';
import {
  StakingQueueState,
  StakingRedemptionPolicyType,
  StakingSubscriptionStatus,
} from '@/api/enums/staking';
import type { StakingPlanRecord, StakingSubscriptionRecord } from '@/api/records/staking';
import { i18n } from '@/translations';
import { serverNow } from '../server_clock';
import { StakingPlanTypeMobile } from './vocabulary';

export type AvailableStakingPlan = ReturnType<typeof createAvailablePlan>;
export type StakingSubscriptionView = ReturnType<typeof createSubscriptionView>;
export type InactiveStakingPlan = ReturnType<typeof createInactivePlan>;

/** Shown as the unstaking time of plans that don't allow unstaking. */
export const LOCKED = i18n.t('staking:plan.locked');

/**
 * Returns false if the date or the number of hours is missing or 0. The end itself is excluded:
 * with 24 hours, a stake created at 10:00 can be cancelled until just before 10:00 the next day.
 */
export const stakingCancellationAllowed = (createdAt?: string, hours?: number) =>
  !!createdAt && !!hours && dayjs(serverNow()).isBefore(dayjs(createdAt).add(hours, 'hour'));

const hasInstantPolicy = (plan: StakingPlanRecord) =>
  plan.redemptionPolicies.some((policy) => policy.type === StakingRedemptionPolicyType.Instant);

export function createAvailablePlan(plan: StakingPlanRecord) {
  const isFlexible = hasInstantPolicy(plan);
  // A policy without a waiting period counts as 0 days. The extra 0 in `Math.max` below covers an
  // empty list, which would otherwise give -Infinity.
  const cooldowns = plan.redemptionPolicies
    .filter((policy) => policy.type === StakingRedemptionPolicyType.Normal)
    .map((policy) => policy.cooldown ?? 0);
  const delay = isFlexible
    ? i18n.t('staking:plan.no_delay')
    : i18n.t('staking:plan.days', { days: Math.max(0, ...cooldowns) });
  // Only an explicit false shows the plan as locked. The type still depends on the policies alone,
  // so a locked plan can be flexible.
  return {
    id: plan.id,
    type: isFlexible ? StakingPlanTypeMobile.Flexible : StakingPlanTypeMobile.Fixed,
    apy: plan.apy,
    payoutFrequency: plan.payoutFrequency,
    redeem: plan.redemptionEnabled === false ? LOCKED : delay,
    minStakeAmount: plan.minAmount,
    isPoolClosed: plan.isPoolClosed,
  };
}

/** Returns the values that the card of a stake shows. */
export function createSubscriptionView(subscription: StakingSubscriptionRecord, plan: StakingPlanRecord) {
  const isActive = subscription.status === StakingSubscriptionStatus.Active;
  const isCancellationAllowed = stakingCancellationAllowed(subscription.createdAt, plan.cancellationDeadline);
  // Adding funds needs an active stake with an empty queue, so a busy or failed queue blocks it.
  // While cancelling is allowed, an active stake can be unstaked even if its plan is locked or its
  // amount is unknown. After that, unstaking needs a known amount, a plan that permits it and at
  // least one policy.
  return {
    subscriptionId: subscription.id,
    planId: plan.id,
    productId: plan.productId,
    apy: plan.apy,
    payoutFrequency: plan.payoutFrequency,
    stakingAmount: subscription.amount,
    pendingAmount: subscription.pendingAmount,
    earned: subscription.totalGeneratedReward,
    earnedNotional: subscription.totalGeneratedRewardNotional,
    minStakeAmount: plan.minAmount,
    createdAt: subscription.createdAt,
    cancellationDeadline: plan.cancellationDeadline,
    terminationDate: subscription.terminationDate,
    redemptionPolicies: plan.redemptionPolicies,
    isActive,
    isDeactivating: subscription.status === StakingSubscriptionStatus.Deactivating,
    isBusy: subscription.queueState === StakingQueueState.Busy,
    isFailed: subscription.queueState === StakingQueueState.Failed,
    isCancellationAllowed,
    isAddFundsAvailable: isActive && subscription.queueState === StakingQueueState.Empty,
    isUnstakeAvailable:
      isActive &&
      (isCancellationAllowed ||
        (subscription.amount !== '' && plan.redemptionEnabled && plan.redemptionPolicies.length > 0)),
  };
}

/** Returns the values for the card of a staking plan in which the user has no stake. */
export const createInactivePlan = (plan: StakingPlanRecord) => ({
  id: plan.id,
  productId: plan.productId,
  apy: plan.apy,
  payoutFrequency: plan.payoutFrequency,
  minStakeAmount: plan.minAmount,
});
