import type { SCREENS_CONFIG } from '@/config/screens_config';
import type { AppStore } from '@/stores/app_store';
import type { AnyText } from '@/translations';
import { WAIT_CANCELLED, withLoader } from '../requests/with_loader';

/**
 * Result of a sign-in attempt. If `next` and `problem` are empty, the user is signed in or has already seen why the
 * sign-in failed.
 */
export type Outcome = {
  /** Screen on which the sign-in continues. */
  next?: typeof SCREENS_CONFIG.AUTH.VERIFICATION_CODE | typeof SCREENS_CONFIG.AUTH.VERIFY_EMAIL;
  /** Error message that the caller must show. */
  problem?: AnyText;
  /** True if the engine rejected the user name and password. */
  isUnknown?: boolean;
};

let latest = 0;

/**
 * Runs a sign-in while the loader is visible. Never rejects. If the user goes back or signs in again, `isLatest`
 * returns false, and `signIn` must not send or store anything more.
 */
export async function attemptSignIn(
  appStore: AppStore,
  signIn: (isLatest: () => boolean) => Promise<Outcome>,
  report: (error: unknown) => void,
): Promise<Outcome> {
  latest += 1;
  const number = latest;
  const isLatest = () => number === latest;

  const attempt = withLoader(appStore, () => signIn(isLatest), { isCancellable: true });
  const outcome = await attempt.catch((error): Outcome => {
    if (error === WAIT_CANCELLED) latest += 1;
    else report(error);
    return { problem: 'default_errors:sign_in_error' };
  });
  return isLatest() ? outcome : {};
}
