import type { AppStore } from '@/stores/app_store';
import type { TextKey } from '@/translations';
import { alertFailure } from '../alert_failure';
import { createSessionCheck } from '../create_session_check';
import { type LoaderOptions, withLoader } from './with_loader';

type Options = LoaderOptions & {
  /** Text to show if the error has no message of its own. */
  fallbackText?: TextKey;
};

/**
 * Sends a request for a signed-in user, and shows the loader until it settles. Shows why the request failed. Returns
 * true if it succeeded and the user is still signed in.
 */
export async function sendWithLoader(
  appStore: AppStore,
  send: () => Promise<unknown>,
  { fallbackText, ...options }: Options = {},
): Promise<boolean> {
  const isSameSession = createSessionCheck(appStore);
  try {
    await withLoader(appStore, send, options);
    return isSameSession();
  } catch (failure) {
    if (isSameSession()) alertFailure(failure, fallbackText);
    return false;
  }
}
