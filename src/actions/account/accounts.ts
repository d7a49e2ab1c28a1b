import { runInAction } from 'mobx';
import { QOVA_CONFIG } from '@/config/qova_config';
import type { EngineAccount } from '@/services/engine_calls';
import type { AppStore } from '@/stores/app_store';
import { requestNow } from '../requests/request_now';

const { omsId } = QOVA_CONFIG.apConfig;

/** Returns all trading accounts of the signed-in user. Rejects if any of them can't be loaded. */
export async function fetchAccounts(appStore: AppStore): Promise<EngineAccount[]> {
  const ids = await requestNow(appStore, 'GetUserAccounts', { omsId });
  const fetchAccount = async (accountId: number) => {
    const info = await requestNow(appStore, 'GetAccountInfo', { omsId, accountId });
    return { AccountId: accountId, AccountName: info?.AccountName };
  };
  return Promise.all(ids.map(fetchAccount));
}

/**
 * Switches to a different trading account. After the next biometric sign-in, this account opens again. The stores clear
 * the previous account's data, and observers of `accountId` load the data of the new account.
 */
export function switchAccount({ authStore, userStore }: AppStore, { AccountId, AccountName }: EngineAccount) {
  runInAction(() => {
    userStore.setAccountId(AccountId);
    userStore.setAccountName(AccountName || String(AccountId));
    authStore.setDefaultAccount(authStore.userName, AccountId);
  });
}
