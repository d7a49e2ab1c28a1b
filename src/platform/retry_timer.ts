import { getAppState, onAppState } from './app_state';
import { onNetwork } from './network';

const LONGEST_DELAY_MS = 60_000;

/**
 * Returns the delay in ms before the next attempt. The delay doubles with each failure in a row, from 2 seconds to at
 * most 60 seconds.
 */
export const retryDelay = (failures: number) => Math.min(2 ** failures * 1000, LONGEST_DELAY_MS);

/**
 * Calls `retry` once, after the delay or as soon as the app returns to the foreground or the network comes back. Never
 * calls it in the background or offline, because the attempt would fail. Returns a function that cancels the timer.
 */
export function startRetryTimer(delayMs: number, retry: () => void): () => void {
  let isInBackground = getAppState() === 'background';
  let isOffline = false;

  const retryIfPossible = () => {
    if (isInBackground || isOffline) return;
    cancel();
    retry();
  };
  const timer = setTimeout(retryIfPossible, delayMs);
  const stopAppState = onAppState((state) => {
    const hasReturned = isInBackground && state === 'active';
    if (state !== 'inactive') isInBackground = state === 'background';
    if (hasReturned) retryIfPossible();
  });
  const stopNetwork = onNetwork(({ isConnected }) => {
    const hasReturned = isOffline && isConnected;
    isOffline = !isConnected;
    if (hasReturned) retryIfPossible();
  });
  const cancel = () => {
    clearTimeout(timer);
    stopAppState();
    stopNetwork();
  };
  return cancel;
}
