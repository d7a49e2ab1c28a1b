import { useEffect, useRef } from 'react';

/** True in the one render that sees the session back after one without it. */
export function useIsSessionReconnected(isConnected: boolean): boolean {
  const wasConnected = useRef(true);
  useEffect(() => {
    wasConnected.current = isConnected;
  });
  return isConnected && !wasConnected.current;
}
