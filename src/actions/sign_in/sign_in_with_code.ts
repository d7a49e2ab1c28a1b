import { Logger } from '@/services/logger';
import type { AppStore } from '@/stores/app_store';
import { AuthMobileType } from '@/stores/auth_store';
import { attemptSignIn, type Outcome } from './attempt_sign_in';
import { completeSignIn } from './complete_sign_in';
import { submitCode } from './password_step';

type CodeSignIn = {
  code: string;
  /**
   * Called instead of opening the signed-in screens if the user has never signed in on this phone. Call `enter` to open
   * these screens, for example after the user has read a disclaimer.
   */
  onNewUser: (enter: () => void) => void;
};

/** Completes a password sign-in with a two-factor code. Never rejects, and shows every error. */
export async function signInWithCode(appStore: AppStore, codeSignIn: CodeSignIn) {
  const { problem } = await attemptSignIn(
    appStore,
    (isLatest) => signIn(appStore, codeSignIn, isLatest),
    (error) => Logger.log('Error getting initial data', error),
  );
  if (problem) appStore.utilsStore.setTopMessageKey(problem);
}

async function signIn(
  appStore: AppStore,
  { code, onNewUser }: CodeSignIn,
  isLatest: () => boolean,
): Promise<Outcome> {
  const { authStore, userStore, utilsStore } = appStore;
  const { userName } = authStore;
  const { Authenticated, SessionToken, UserId } = await submitCode(code, isLatest);
  if (!Authenticated) return { problem: 'sign_in:error.text.2FA' };
  const onOpen = (enter: () => void) => {
    if (authStore.findUser(userName)) return enter();
    const userId = userStore.userData?.userId ?? '';
    authStore.setUserAuth({ userName, auth: AuthMobileType.Password, userId });
    onNewUser(() => {
      // While a new user reads the disclaimer about biometric sign-in, the session can end or another user can sign in.
      if (authStore.token && isLatest()) enter();
      else utilsStore.setTopMessageKey('default_errors:sign_in_error');
    });
  };
  return completeSignIn(appStore, { SessionToken, UserId }, { userName, isLatest, onOpen });
}
