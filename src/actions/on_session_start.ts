import { reaction } from 'mobx';
import type { AppStore } from '@/stores/app_store';

/**
 * Calls `start` at the beginning of each engine session, and at once if there is one. A new session has no handlers and
 * no subscriptions. `end` runs while there is no session. Returns a function that stops both.
 */
export const onSessionStart = ({ authStore }: AppStore, start: () => void, end?: () => void): (() => void) =>
  reaction(
    () => authStore.isSocketSessionConnected,
    (isConnected) => (isConnected ? start() : end?.()),
    { fireImmediately: true },
  );
