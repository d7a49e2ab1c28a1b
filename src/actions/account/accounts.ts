import { runInAction } from 'mobx';
import { QOVA_CONFIG } from '@/config/qova_config';
import type { EngineAccount } from '@/services/engine_calls';
import type { AppStore } from '@/stores/app_store';
import { askNow } from '../requests/ask_now';

const { omsId } = QOVA_CONFIG.apConfig;

/** All accounts of the signed-in person, or none: it rejects when one can't be read. */
export async function readAccounts(appStore: AppStore): Promise<EngineAccount[]> {
  const ids = await askNow(appStore, 'GetUserAccounts', { omsId });
  const readAccount = async (accountId: number) => {
    const info = await askNow(appStore, 'GetAccountInfo', { omsId, accountId });
    return { AccountId: accountId, AccountName: info?.AccountName };
  };
  return Promise.all(ids.map(readAccount));
}

/**
 * Brings another account to the front, here and at the next sign-in with biometrics. The stores forget what the former
 * one holds, and whoever follows the active account reads the new one's.
 */
export function switchAccount({ authStore, userStore }: AppStore, { AccountId, AccountName }: EngineAccount) {
  runInAction(() => {
    userStore.setAccountId(AccountId);
    userStore.setAccountName(AccountName || String(AccountId));
    authStore.setDefaultAccount(authStore.userName, AccountId);
  });
}
