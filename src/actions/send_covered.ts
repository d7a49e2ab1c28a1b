import type { AppStore } from '@/stores/app_store';
import type { TextKey } from '@/translations';
import { ownSession } from './own_session';
import { tellFailure } from './tell_failure';
import { underCover } from './under_cover';

type Cover = {
  /** Takes the touches without showing the loader. */
  isUnseen?: boolean;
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
  { isUnseen, otherwise }: Cover = {},
): Promise<boolean> {
  const lasts = ownSession(appStore);
  try {
    await underCover(appStore, send, { isUnseen });
    return lasts();
  } catch (failure) {
    if (lasts()) tellFailure(failure, otherwise);
    return false;
  }
}
