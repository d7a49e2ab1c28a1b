import { getSubscriptions } from '../rest/staking_ledger';
import type { World } from '../types';

const HOUR = 3_600_000;

/** Completes at once what otherwise takes hours or days, for all stakes. */
export const stakingControl = (world: World) => ({
  /** Completes pending work on all stakes, or makes it fail. Failed work can be completed later. */
  endStakingQueue(state: 'EMPTY' | 'FAILED' = 'EMPTY') {
    for (const { job } of getSubscriptions(world))
      if (job) Object.assign(job, { until: world.now(), isFailed: state === 'FAILED' });
    getSubscriptions(world);
  },
  /** Ends the period in which new stakes can be cancelled. */
  endStakingWindow() {
    for (const one of getSubscriptions(world)) one.createdAt -= (one.plan.cancellationDeadline ?? 0) * HOUR;
  },
  /** Releases unstaked funds. */
  endStakingCooldown() {
    for (const { cooling } of getSubscriptions(world)) for (const part of cooling) part.until = world.now();
    getSubscriptions(world);
  },
});
