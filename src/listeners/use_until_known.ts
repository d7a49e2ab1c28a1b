import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { useReading } from './use_reading';

const PAUSE_MS = 5000;

/** For what a screen can't do without and has no "Try again" for: read as by `useReading`, and again until it is there. */
export function useUntilKnown<Data>(ask: (accountId: number) => Promise<Data>): Data | undefined {
  const { data, isLoading, reload } = useReading(ask);
  const isMissing = useIsFocused() && !data && !isLoading;
  useEffect(() => {
    if (!isMissing) return;
    const timer = setInterval(reload, PAUSE_MS);
    return () => clearInterval(timer);
  }, [isMissing, reload]);
  return data || undefined;
}
