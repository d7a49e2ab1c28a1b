import { reaction } from 'mobx';
import type { AppStore } from '@/stores/app_store';

/**
 * Begins once the engine has a session, and anew in each later one: that knows no listener and no subscription of the
 * one before. `pause` runs while there is none. Gives back the release.
 */
export const inEachSession = ({ authStore }: AppStore, begin: () => void, pause?: () => void): (() => void) =>
  reaction(
    () => authStore.isSocketSessionConnected,
    (isUp) => (isUp ? begin() : pause?.()),
    { fireImmediately: true },
  );
