import type { AppStore } from '@/stores/app_store';

/**
 * Call this before sending a request, and call the returned function when the response arrives. The returned function
 * returns false if the user has signed out in the meantime.
 */
export function createSessionCheck({ authStore }: AppStore): () => boolean {
  const { signIns } = authStore;
  return () => authStore.isAuthorized && authStore.signIns === signIns;
}
