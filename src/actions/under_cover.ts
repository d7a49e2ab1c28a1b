import type { AppStore } from '@/stores/app_store';

export type Cover = {
  /** Takes the touches without showing the loader. */
  isUnseen?: boolean;
  /** Nothing is changed, so that the back button may end the wait. */
  isReading?: boolean;
};

/** With this a reading rejects whose wait was ended with the back button. */
export const LEFT = new Error('The person did not wait for the answer');

/** Covers the screen while somebody waits. */
export async function underCover<Result>(
  { utilsStore }: Pick<AppStore, 'utilsStore'>,
  work: () => Promise<Result>,
  { isUnseen, isReading }: Cover = {},
): Promise<Result> {
  let leave: (() => void) | undefined;
  const left = new Promise<never>((_, reject) => {
    leave = () => reject(LEFT);
  });
  const uncover = utilsStore.cover(isUnseen, isReading ? leave : undefined);
  try {
    return await Promise.race([work(), left]);
  } finally {
    uncover();
  }
}
