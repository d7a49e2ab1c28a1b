import type { AppStore } from '@/stores/app_store';
import type { AnyText } from '@/translations';
import { underCover, WAIT_CANCELLED } from '../requests/under_cover';

/** With neither, the person is signed in, or has heard already why not. */
export type Outcome = {
  /** The screen on which the sign-in goes on. */
  next?: 'VerificationCode' | 'VerifyEmail';
  /** To be shown. */
  problem?: AnyText;
  /** The engine knows nobody of that name and password. */
  isUnknown?: boolean;
};

let latest = 0;

/**
 * Runs a sign-in behind the loader, and never rejects. The back button ends it, and the next one takes its place: what
 * `isLatest` denies must be neither sent nor stored, or one person's session would hold another's account.
 */
export async function attemptSignIn(
  appStore: AppStore,
  signIn: (isLatest: () => boolean) => Promise<Outcome>,
  report: (error: unknown) => void,
): Promise<Outcome> {
  latest += 1;
  const number = latest;
  const isLatest = () => number === latest;

  const covered = underCover(appStore, () => signIn(isLatest), { isReading: true });
  const outcome = await covered.catch((error): Outcome => {
    if (error === WAIT_CANCELLED) latest += 1;
    else report(error);
    return { problem: 'default_errors:sign_in_error' };
  });
  return isLatest() ? outcome : {};
}
