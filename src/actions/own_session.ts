import type { AppStore } from '@/stores/app_store';

/** Whether the session of this moment still lasts: what was begun in it concerns no later one. */
export function ownSession({ authStore }: AppStore): () => boolean {
  const { token } = authStore;
  return () => authStore.isAuthorized && authStore.token === token;
}
