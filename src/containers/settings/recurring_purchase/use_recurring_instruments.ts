import { useCallback, useMemo } from 'react';
import { useAccountData } from '@/listeners/use_account_data';
import { fetchRecurringInstruments, recurringInstruments } from '@/services/trading/recurring_instruments';
import { useStores } from '@/stores/context';

/**
 * Returns the instruments that support recurring purchases. Fetches them from the back end if the market store doesn't
 * contain them yet.
 */
export function useRecurringInstruments() {
  const { marketStore } = useStores();
  const fetchInstruments = useCallback(async () => {
    const known = marketStore.instrumentsRecurring;
    return known.length ? known : fetchRecurringInstruments();
  }, [marketStore]);
  const { data, ...loadState } = useAccountData(fetchInstruments);
  return { ...loadState, instruments: useMemo(() => data && recurringInstruments(data), [data]) };
}
