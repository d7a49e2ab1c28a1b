import { useEffect } from 'react';
import { WebSocketManager } from '@/services/web_socket_manager';
import { useForegroundReturn } from './use_foreground_return';
import { useLatest } from './use_latest';

const POLL_MS = 10_000;

/**
 * Loads prices every 10 seconds while the gateway is connected, and as soon as the app returns from the background. A
 * failed request is ignored, because the next one follows within seconds.
 */
export function usePricePoll(loadPrices: () => Promise<void>, isEnabled = true) {
  const poll = useLatest(() => {
    if (isEnabled && WebSocketManager.connected) loadPrices().catch(() => undefined);
  });
  useForegroundReturn(poll);
  useEffect(() => {
    const timer = setInterval(poll, POLL_MS);
    return () => clearInterval(timer);
  }, [poll]);
}
