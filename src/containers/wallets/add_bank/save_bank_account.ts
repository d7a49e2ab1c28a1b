import { tellFailure } from '@/actions/tell_failure';
import type { CreateBankAccountRequest } from '@/api/records/bank_accounts';
import { isReplyLost } from '@/services/failure_text';
import { RestApiService } from '@/services/rest_api_service';
import type { AppStore } from '@/stores/app_store';

const { bankAccountsApi } = RestApiService;

/** Saves a bank account, under the loader, and gives whether it is there. If not, the person has read why. */
export async function saveBankAccount(
  appStore: AppStore,
  account: CreateBankAccountRequest,
): Promise<boolean> {
  const { userStore, utilsStore } = appStore;
  const { accountId } = userStore;
  utilsStore.setIsLoaderVisible(true);
  try {
    await bankAccountsApi.bankAccountsCreate(account);
    return true;
  } catch (failure) {
    if (isReplyLost(failure) && (await isSaved(account))) return true; // or another try would save it twice
    if (appStore.isActive(accountId)) tellFailure(failure);
    return false;
  } finally {
    utilsStore.setIsLoaderVisible(false);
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
