import { getAppState, onAppState } from './app_state';
import { onNetwork } from './network';

const LONGEST_DELAY_MS = 60_000;

/** Returns the time to wait after several failures in a row: 2, 4, 8 … at most 60 seconds. */
export const retryDelay = (failures: number) => Math.min(2 ** failures * 1000, LONGEST_DELAY_MS);

/**
 * Calls `retry` once: after the delay, or at once when the app returns to the foreground or the network comes back.
 * Waits while the app is in the background or offline, where another attempt would only fail. Returns a function that
 * cancels the timer.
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
