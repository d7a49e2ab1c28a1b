import type { AppStore } from '@/stores/app_store';
import type { TextKey } from '@/translations';
import { ownSession } from './own_session';
import { tellFailure } from './tell_failure';
import { type Cover, underCover } from './under_cover';

type Options = Cover & {
  /** Said of a failure that has no words of its own. */
  otherwise?: TextKey;
};

/**
 * Sends what a signed-in person waits for, with the screen covered. Gives whether it was done while they are still
 * there; they hear why it was not.
 */
export async function sendCovered(
  appStore: AppStore,
  send: () => Promise<unknown>,
  { otherwise, ...cover }: Options = {},
): Promise<boolean> {
  const lasts = ownSession(appStore);
  try {
    await underCover(appStore, send, cover);
    return lasts();
  } catch (failure) {
    if (lasts()) tellFailure(failure, otherwise);
    return false;
  }
}
