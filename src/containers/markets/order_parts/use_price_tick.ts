import { useEffect } from 'react';
import { useLatest } from '@/listeners/use_latest';

/** Time in ms between updates of the amounts that depend on the market price. */
const TICK_MS = 1000;

/**
 * Calls `update` once a second while `isRunning` is true. Starts again whenever `entered`, the user's input, changes, so
 * that the calculated amounts don't move while the user is typing.
 */
export function usePriceTick(update: () => void, isRunning: boolean, entered?: string) {
  const tick = useLatest(update);
  useEffect(() => {
    if (!isRunning) return;
    const timer = setInterval(tick, TICK_MS);
    return () => clearInterval(timer);
  }, [isRunning, entered]);
}
