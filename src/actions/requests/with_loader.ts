import type { AppStore } from '@/stores/app_store';

export type LoaderOptions = {
  /** True to block touches without showing the loader. */
  isInvisible?: boolean;
  /** True if the back button cancels the wait. Use this only for requests that change nothing. */
  isCancellable?: boolean;
};

/** Error with which `withLoader` rejects if the user cancels the wait with the back button. */
export const WAIT_CANCELLED = new Error('The user cancelled the wait');

/** Shows the loader until `work` settles. Loaders of other callers stay visible. */
export async function withLoader<Result>(
  { utilsStore }: Pick<AppStore, 'utilsStore'>,
  work: () => Promise<Result>,
  { isInvisible, isCancellable }: LoaderOptions = {},
): Promise<Result> {
  let cancel: (() => void) | undefined;
  const cancellation = new Promise<never>((_, reject) => {
    cancel = () => reject(WAIT_CANCELLED);
  });
  const hideLoader = utilsStore.showLoader(isInvisible, isCancellable ? cancel : undefined);
  try {
    return await Promise.race([work(), cancellation]);
  } finally {
    hideLoader();
  }
}
