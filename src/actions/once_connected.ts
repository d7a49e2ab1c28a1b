import { when } from 'mobx';
import type { AppStore } from '@/stores/app_store';

/**
 * Reads what tells the outcome of something whose reply was lost, as soon as the engine can be asked; `read` must give
 * up with the session. Nothing when the engine refuses, or when the account concerns nobody any more.
 */
export async function onceConnected<Data>(
  appStore: AppStore,
  accountId: number,
  read: () => Promise<Data>,
): Promise<Data | undefined> {
  const { authStore } = appStore;
  for (;;) {
    await when(() => authStore.isSocketSessionConnected || !appStore.isActive(accountId));
    if (!appStore.isActive(accountId)) return undefined;
    const data = await read().catch(() => undefined);
    if (data || authStore.isSocketSessionConnected) return data;
  }
}
