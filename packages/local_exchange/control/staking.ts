import { subscriptions } from '../rest/staking_ledger';
import type { World } from '../types';

const HOUR = 3_600_000;

/** What else takes hours or days happens at once, for everybody's stakes. */
export const stakingControl = (world: World) => ({
  /** Ends the work on all stakes: done, or as "FAILED"; what has failed can be ended again. */
  endStakingQueue(state: 'EMPTY' | 'FAILED' = 'EMPTY') {
    for (const { job } of subscriptions(world))
      if (job) Object.assign(job, { until: world.now(), isFailed: state === 'FAILED' });
    subscriptions(world);
  },
  /** Ends the hours in which stakes can be cancelled. */
  endStakingWindow() {
    for (const one of subscriptions(world)) one.createdAt -= (one.plan.cancellationDeadline ?? 0) * HOUR;
  },
  /** Releases what has been unstaked. */
  endStakingCooldown() {
    for (const { cooling } of subscriptions(world)) for (const part of cooling) part.until = world.now();
    subscriptions(world);
  },
});
