import { reaction } from 'mobx';
import type { AppStore } from '@/stores/app_store';

/**
 * Calls `start` at the beginning of each engine session, and immediately if there already is a session. Use `start` to
 * subscribe to events, because subscriptions end with their session. Calls `end` at the end of each engine session, and
 * immediately if there is no session. Returns a function that stops these calls.
 */
export const onSessionStart = ({ authStore }: AppStore, start: () => void, end?: () => void): (() => void) =>
  reaction(
    () => authStore.isSocketSessionConnected,
    (isConnected) => (isConnected ? start() : end?.()),
    { fireImmediately: true },
  );
