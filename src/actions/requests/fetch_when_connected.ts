import { when } from 'mobx';
import type { AppStore } from '@/stores/app_store';

/**
 * Calls `fetch` as soon as there is an engine session. `fetch` must reject if the session ends before the reply. It is
 * then called again in the next session. Returns undefined if the engine refuses the request, or if the account is no
 * longer active.
 */
export async function fetchWhenConnected<Data>(
  appStore: AppStore,
  accountId: number,
  fetch: () => Promise<Data>,
): Promise<Data | undefined> {
  const { authStore } = appStore;
  for (;;) {
    await when(() => authStore.isSocketSessionConnected || !appStore.isActive(accountId));
    if (!appStore.isActive(accountId)) return undefined;
    const data = await fetch().catch(() => undefined);
    if (data || authStore.isSocketSessionConnected) return data;
  }
}
