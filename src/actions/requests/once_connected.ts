import { when } from 'mobx';
import type { AppStore } from '@/stores/app_store';

/**
 * Calls `read` as soon as there is an engine session, and again if the session ends meanwhile. `read` must reject when
 * that happens. Returns undefined if the engine refuses, or if the account is no longer active.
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
