import { useRef } from 'react';
import type { SavedBankAccount } from '@/api/records/bank_accounts';
import { useAccountData } from '@/listeners/use_account_data';
import { fetchBankAccounts } from '@/services/bank_accounts';

/**
 * Returns the user's saved bank accounts. Ignores an empty list once some accounts have loaded. It must be a mistake,
 * because accounts can't be deleted on this page.
 */
export function useBankAccounts() {
  const { data, ...loadState } = useAccountData<SavedBankAccount[]>(fetchBankAccounts);
  const known = useRef(data);
  if (data?.length || !known.current) known.current = data;
  return { accounts: known.current, ...loadState };
}
