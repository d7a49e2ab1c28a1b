import { useCallback, useMemo } from 'react';
import { useReading } from '@/listeners/use_reading';
import { fetchRecurringInstruments, recurringInstruments } from '@/services/trading/recurring_instruments';
import { useStores } from '@/stores/context';

/** Returns the instruments that support recurring purchases, from the store or else from the back end. */
export function useRecurringInstruments() {
  const { marketStore } = useStores();
  const ask = useCallback(async () => {
    const known = marketStore.instrumentsRecurring;
    return known.length ? known : fetchRecurringInstruments();
  }, [marketStore]);
  const { data, ...reading } = useReading(ask);
  return { ...reading, instruments: useMemo(() => data && recurringInstruments(data), [data]) };
}
