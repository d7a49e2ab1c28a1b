import { useMemo } from 'react';
import { useAccountData } from '@/listeners/use_account_data';
import { fetchRecurringInstruments, recurringInstruments } from '@/services/trading/recurring_instruments';
import { useStores } from '@/stores/context';
import type { MarketStore } from '@/stores/market_store';

async function fetchInstruments(_accountId: number, { instrumentsRecurring }: MarketStore) {
  return instrumentsRecurring.length ? instrumentsRecurring : fetchRecurringInstruments();
}

/**
 * Returns the instruments that support recurring purchases. Fetches them from the back end if the market store doesn't
 * contain them yet.
 */
export function useRecurringInstruments() {
  const { marketStore } = useStores();
  const { data, ...loadState } = useAccountData(fetchInstruments, marketStore);
  return { ...loadState, instruments: useMemo(() => data && recurringInstruments(data), [data]) };
}
