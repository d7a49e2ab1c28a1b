import type { AppStore } from '@/stores/app_store';
import type { TextKey } from '@/translations';
import { ownSession } from '../own_session';
import { tellFailure } from '../tell_failure';
import { type Cover, underCover } from './under_cover';

type Options = Cover & {
  /** Text for a failure without a message. */
  otherwise?: TextKey;
};

/**
 * Sends a request that a signed-in user waits for, and covers the screen meanwhile. Shows why it failed. Returns true if
 * it succeeded and the user is still signed in.
 */
export async function sendCovered(
  appStore: AppStore,
  send: () => Promise<unknown>,
  { otherwise, ...cover }: Options = {},
): Promise<boolean> {
  const isSameSession = ownSession(appStore);
  try {
    await underCover(appStore, send, cover);
    return isSameSession();
  } catch (failure) {
    if (isSameSession()) tellFailure(failure, otherwise);
    return false;
  }
}
