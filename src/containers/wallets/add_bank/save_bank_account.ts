import { sendCovered } from '@/actions/send_covered';
import type { CreateBankAccountRequest } from '@/api/records/bank_accounts';
import { isReplyLost } from '@/services/failure_text';
import { RestApiService } from '@/services/rest_api_service';
import type { AppStore } from '@/stores/app_store';

const { bankAccountsApi } = RestApiService;

/** Saves a bank account, under the loader, and gives whether it is there. If not, the person has read why. */
export const saveBankAccount = (appStore: AppStore, account: CreateBankAccountRequest): Promise<boolean> =>
  sendCovered(appStore, () => create(account));

async function create(account: CreateBankAccountRequest) {
  try {
    await bankAccountsApi.bankAccountsCreate(account);
  } catch (failure) {
    const isThere = isReplyLost(failure) && (await isSaved(account)); // another try would save it twice
    if (!isThere) throw failure;
  }
}

async function isSaved({ accountNumber, transitNumber, bankCode }: CreateBankAccountRequest) {
  const reply = await bankAccountsApi.bankAccountsGet().catch(() => undefined);
  return !!reply?.data.some(
    (saved) =>
      saved.accountNumber === accountNumber &&
      saved.transitNumber === transitNumber &&
      saved.bankCode === bankCode,
  );
}
