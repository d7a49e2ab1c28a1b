import type { AppStore } from '@/stores/app_store';

export type Cover = {
  /** Blocks touches without showing the loader. */
  isUnseen?: boolean;
  /** The work changes nothing, so the back button can cancel the wait. */
  isReading?: boolean;
};

/** Rejection when the user cancels the wait with the back button. */
export const WAIT_CANCELLED = new Error('The user cancelled the wait');

/** Covers the screen until `work` settles. Covers of other callers stay. */
export async function underCover<Result>(
  { utilsStore }: Pick<AppStore, 'utilsStore'>,
  work: () => Promise<Result>,
  { isUnseen, isReading }: Cover = {},
): Promise<Result> {
  let leave: (() => void) | undefined;
  const left = new Promise<never>((_, reject) => {
    leave = () => reject(WAIT_CANCELLED);
  });
  const uncover = utilsStore.cover(isUnseen, isReading ? leave : undefined);
  try {
    return await Promise.race([work(), left]);
  } finally {
    uncover();
  }
}
