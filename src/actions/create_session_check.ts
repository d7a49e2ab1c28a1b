import type { AppStore } from '@/stores/app_store';

/**
 * Returns a function that returns true as long as the current user stays signed in. Call it when a response arrives,
 * because the user may have signed out in the meantime.
 */
export function createSessionCheck({ authStore }: AppStore): () => boolean {
  const { signIns } = authStore;
  return () => authStore.isAuthorized && authStore.signIns === signIns;
}
