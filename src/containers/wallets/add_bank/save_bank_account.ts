import type { CreateOnce } from '@/actions/requests/create_once';
import { sendWithLoader } from '@/actions/requests/send_with_loader';
import type { CreateBankAccountRequest } from '@/api/records/bank_accounts';
import { fetchBankAccounts } from '@/services/bank_accounts';
import { RestApiService } from '@/services/rest_api_service';
import type { AppStore } from '@/stores/app_store';

const { bankAccountsApi } = RestApiService;

/**
 * Saves a bank account while the loader is visible. Returns true if the account was saved. Otherwise, shows the reason
 * and returns false.
 */
export const saveBankAccount = (
  appStore: AppStore,
  account: CreateBankAccountRequest,
  createOnce: CreateOnce,
): Promise<boolean> =>
  sendWithLoader(appStore, () =>
    createOnce<unknown>({
      send: () => bankAccountsApi.bankAccountsCreate(account),
      find: () => findSaved(account),
    }),
  );

async function findSaved({ accountNumber, transitNumber, bankCode }: CreateBankAccountRequest) {
  const accounts = await fetchBankAccounts();
  return accounts.find(
    (saved) =>
      saved.accountNumber === accountNumber &&
      saved.transitNumber === transitNumber &&
      saved.bankCode === bankCode,
  );
}
