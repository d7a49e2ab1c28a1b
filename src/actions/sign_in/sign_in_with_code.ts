import { runInAction } from 'mobx';
import { QOVA_CONFIG } from '@/config/qova_config';
import { Logger } from '@/services/logger';
import type { AppStore } from '@/stores/app_store';
import { AuthMobileType } from '@/stores/auth_store';
import { loadExchangeRates } from '../session/exchange_rates';
import { attemptSignIn, type Outcome } from './attempt_sign_in';
import { openRestSession, showSignedInScreens } from './open_rest_session';
import { submitCode } from './password_step';
import { requestFromEngine } from './request_from_engine';

type CodeSignIn = {
  code: string;
  /**
   * Called for users who sign in on this phone for the first time. The signed-in screens appear once `enter` is called.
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
  const reply = await submitCode(code, isLatest);
  if (!reply.Authenticated) return { problem: 'sign_in:error.text.2FA' };
  const { SessionToken: sessionToken, UserId: userId } = reply;
  if (!sessionToken) throw new Error('The engine returned no session token');
  const request = { OMSId: QOVA_CONFIG.apConfig.omsId, userId };
  const user = await requestFromEngine('GetUserInfo', request, isLatest);
  if (!isLatest()) return {};
  runInAction(() => {
    authStore.setSessionToken(sessionToken);
    userStore.setUserInfo(user);
    userStore.setAccountId(user.AccountId ?? 0); // The account ID of the previous user must not stay in the store.
  });
  void loadExchangeRates(appStore);

  const session = { userName, sessionToken };
  const onOpen = () => {
    if (authStore.findUser(userName)) return showSignedInScreens(appStore, session);
    const userId = userStore.userData?.userId ?? '';
    authStore.setUserAuth({ userName, auth: AuthMobileType.Password, userId });
    onNewUser(() => {
      // When the user closes the disclaimer, the session may have ended or belong to another user.
      if (authStore.token && isLatest()) showSignedInScreens(appStore, session);
      else utilsStore.setTopMessageKey('default_errors:sign_in_error');
    });
  };
  return { problem: await openRestSession(appStore, { ...session, isLatest, onOpen }) };
}
