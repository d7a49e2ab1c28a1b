import { reaction } from 'mobx';
import type { AppStore } from '@/stores/app_store';

/**
 * Calls `start` when an engine session begins, and `end` when it ends. Immediately calls one of them for the current
 * state. Returns a function that stops the calls.
 */
export const onSessionStart = ({ authStore }: AppStore, start: () => void, end?: () => void): (() => void) =>
  reaction(
    () => authStore.isSocketSessionConnected,
    (isConnected) => (isConnected ? start() : end?.()),
    { fireImmediately: true },
  );
