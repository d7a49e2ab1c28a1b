import { useEffect, useRef } from 'react';

/** Returns true only in the first render after the session has been reconnected. */
export function useIsSessionReconnected(isConnected: boolean): boolean {
  const wasConnected = useRef(true);
  useEffect(() => {
    wasConnected.current = isConnected;
  });
  return isConnected && !wasConnected.current;
}
