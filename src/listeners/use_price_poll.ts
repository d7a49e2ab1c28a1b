import { useEffect, useRef } from 'react';
import { WebSocketManager } from '@/services/web_socket_manager';
import { useForegroundReturn } from './use_foreground_return';
import { useLatest } from './use_latest';

const POLL_MS = 10_000;

/**
 * Loads prices every 10 seconds while the gateway is connected. Also loads them as soon as the app returns from the
 * background, unless the last request is less than 10 seconds old. A failed request is ignored, because the next one
 * follows within seconds. Returns a function that loads the prices now, and again 10 seconds later.
 */
export function usePricePoll(loadPrices: () => Promise<void>, isEnabled = true): () => void {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const requestedAt = useRef(0);
  const isPending = useRef(false);

  const poll = useLatest(async () => {
    clearTimeout(timer.current);
    if (isEnabled) timer.current = setTimeout(poll, POLL_MS);
    // During an outage, a request stays pending until the app has reconnected. Don't add further requests to it.
    if (isPending.current || !WebSocketManager.connected) return;
    isPending.current = true;
    requestedAt.current = Date.now();
    await loadPrices().catch(() => undefined);
    isPending.current = false;
  });

  useForegroundReturn(() => {
    if (isEnabled && Date.now() - requestedAt.current >= POLL_MS) void poll();
  });
  useEffect(() => {
    if (isEnabled) timer.current = setTimeout(poll, POLL_MS);
    return () => clearTimeout(timer.current);
  }, [isEnabled, poll]);

  return poll;
}
