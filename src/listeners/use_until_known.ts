import { useReading } from './use_reading';
import { useRetry } from './use_retry';

/** For what a screen can't do without and has no "Try again" for: read as by `useReading`, and again until it is there. */
export function useUntilKnown<Data>(ask: (accountId: number) => Promise<Data>): Data | undefined {
  const { data, isLoading, reload } = useReading(ask);
  useRetry(!data && !isLoading, reload);
  return data || undefined;
}
