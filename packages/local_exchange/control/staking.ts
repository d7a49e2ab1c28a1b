import { getSubscriptions } from '../rest/staking_ledger';
import type { World } from '../types';

const HOUR = 3_600_000;

/** Completes steps of staking immediately that normally take hours or days. Applies to all stakes. */
export const stakingControl = (world: World) => ({
  /** Completes the pending requests of all stakes, or makes them fail. Call it again to complete failed requests. */
  endStakingQueue(state: 'EMPTY' | 'FAILED' = 'EMPTY') {
    for (const { job } of getSubscriptions(world))
      if (job) Object.assign(job, { until: world.now(), isFailed: state === 'FAILED' });
    getSubscriptions(world);
  },
  /** Ends the period after its creation in which a stake can be cancelled. */
  endStakingWindow() {
    for (const one of getSubscriptions(world)) one.createdAt -= (one.plan.cancellationDeadline ?? 0) * HOUR;
  },
  /** Returns unstaked funds to the wallets without the remaining waiting time. */
  endStakingCooldown() {
    for (const { cooling } of getSubscriptions(world)) for (const part of cooling) part.until = world.now();
    getSubscriptions(world);
  },
});
