import { reaction } from 'mobx';
import type { AppStore } from '@/stores/app_store';

/**
 * Calls `start` whenever an engine session begins, and `end` whenever one ends. Also calls the one that matches the
 * current state immediately. Subscribe to events in `start`, because subscriptions end with their session. Returns a
 * function that stops the calls.
 */
export const onSessionStart = ({ authStore }: AppStore, start: () => void, end?: () => void): (() => void) =>
  reaction(
    () => authStore.isSocketSessionConnected,
    (isConnected) => (isConnected ? start() : end?.()),
    { fireImmediately: true },
  );
