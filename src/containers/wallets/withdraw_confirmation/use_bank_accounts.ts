import { useRef } from 'react';
import { useAccountData } from '@/listeners/use_account_data';
import { fetchBankAccounts } from '@/services/bank_accounts';

/**
 * Returns the user's saved bank accounts. If a later response contains no accounts, keeps the loaded ones. Accounts
 * can't be deleted on this page, so such a response must be a mistake.
 */
export function useBankAccounts() {
  const { data, ...loadState } = useAccountData(fetchBankAccounts);
  const known = useRef(data);
  if (data?.length || !known.current) known.current = data;
  return { accounts: known.current, ...loadState };
}
