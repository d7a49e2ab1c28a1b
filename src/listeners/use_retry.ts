import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';

const PAUSE_MS = 5000;

/** Reads again every few seconds for as long as that is due, while the screen is in front. */
export function useRetry(isDue: boolean, reload: () => Promise<unknown>) {
  const isWaiting = useIsFocused() && isDue;
  useEffect(() => {
    if (!isWaiting) return;
    const timer = setInterval(reload, PAUSE_MS);
    return () => clearInterval(timer);
  }, [isWaiting, reload]);
}
