import type { AppStore } from '@/stores/app_store';

/** Whether the person who is signed in now still is: what was begun for them concerns nobody later. */
export function ownSession({ authStore }: AppStore): () => boolean {
  const { signIns } = authStore;
  return () => authStore.isAuthorized && authStore.signIns === signIns;
}
