import type { AppStore } from '@/stores/app_store';
import { ownSession } from './own_session';

/**
 * Covers the screen while a signed-in person waits. The end of their session lifts the cover by itself: what settles
 * later leaves that of the next one alone.
 */
export async function underCover<Result>(
  appStore: AppStore,
  work: () => Promise<Result>,
  { isUnseen }: { /** Takes the touches without showing the loader. */ isUnseen?: boolean } = {},
): Promise<Result> {
  const { setIsAppBlocked, setIsLoaderVisible } = appStore.utilsStore;
  const cover = isUnseen ? setIsAppBlocked : setIsLoaderVisible;
  const lasts = ownSession(appStore);
  cover(true);
  try {
    return await work();
  } finally {
    if (lasts()) cover(false);
  }
}
