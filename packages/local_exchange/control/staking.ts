import { getSubscriptions } from '../rest/staking_ledger';
import type { World } from '../types';

const HOUR = 3_600_000;

/**
 * Functions that end the waiting times of staking, so that tests needn't wait for hours or days. They apply to all
 * stakes.
 */
export const stakingControl = (world: World) => ({
  /**
   * Completes all pending requests to stake or unstake. With "FAILED", makes them fail instead. Calling this function
   * again without "FAILED" completes the failed requests.
   */
  endStakingQueue(state: 'EMPTY' | 'FAILED' = 'EMPTY') {
    for (const { job } of getSubscriptions(world))
      if (job) Object.assign(job, { until: world.now(), isFailed: state === 'FAILED' });
    getSubscriptions(world);
  },
  /** Makes all stakes old enough that users can no longer cancel them. */
  endStakingWindow() {
    for (const one of getSubscriptions(world)) one.createdAt -= (one.plan.cancellationDeadline ?? 0) * HOUR;
  },
  /** Moves all unstaked funds back to the wallets immediately. Normally, this takes days. */
  endStakingCooldown() {
    for (const { cooling } of getSubscriptions(world)) for (const part of cooling) part.until = world.now();
    getSubscriptions(world);
  },
});
