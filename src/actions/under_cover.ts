import type { AppStore } from '@/stores/app_store';

/** Covers the screen while somebody waits. */
export async function underCover<Result>(
  { utilsStore }: Pick<AppStore, 'utilsStore'>,
  work: () => Promise<Result>,
  { isUnseen }: { /** Takes the touches without showing the loader. */ isUnseen?: boolean } = {},
): Promise<Result> {
  const uncover = utilsStore.cover(isUnseen);
  try {
    return await work();
  } finally {
    uncover();
  }
}
