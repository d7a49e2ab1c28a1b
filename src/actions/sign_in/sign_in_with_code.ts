import { runInAction } from 'mobx';
import { ALPHAPOINT_CONFIG } from '@/config/alphapoint_config';
import { QOVA_CONFIG } from '@/config/qova_config';
import { Logger } from '@/services/logger';
import type { AppStore } from '@/stores/app_store';
import { AuthMobileType } from '@/stores/auth_store';
import { loadExchangeRates } from '../session/exchange_rates';
import { askEngine } from './ask_engine';
import { attemptSignIn, type Outcome } from './attempt_sign_in';
import { letIn, openRestSession } from './open_rest_session';
import { giveCode } from './password_step';

type CodeSignIn = {
  code: string;
  /** Somebody who signs in on this phone for the first time is not let in yet: that is left to `enter`. */
  onNewUser: (enter: () => void) => void;
};

/** Ends a password sign-in for which the engine wants a code. Never rejects; every failure is told. */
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
  const reply = await giveCode(code, isLatest);
  if (!reply.Authenticated) return { problem: 'sign_in:error.text.2FA' };
  const { SessionToken: sessionToken, UserId: userId } = reply;
  if (!sessionToken) throw new Error('The engine opened no session');
  const request = { OMSId: QOVA_CONFIG.apConfig.omsId, userId };
  const user = await askEngine(ALPHAPOINT_CONFIG.GetUserInfo, request, isLatest);
  if (!isLatest()) return {};
  runInAction(() => {
    authStore.setSessionToken(sessionToken);
    userStore.setUserInfo(user);
    userStore.setAccountId(user.AccountId ?? 0); // never the last person's
  });
  void loadExchangeRates(appStore);

  const session = { userName, sessionToken };
  const onOpen = () => {
    if (authStore.findUser(userName)) return letIn(appStore, session);
    const userId = userStore.userData?.userId ?? '';
    authStore.setUserAuth({ userName, auth: AuthMobileType.Password, userId });
    onNewUser(() => {
      // by the time that a disclaimer is answered, the session may be over, or be another person's
      if (authStore.token && isLatest()) letIn(appStore, session);
      else utilsStore.setTopMessageKey('default_errors:sign_in_error');
    });
  };
  return { problem: await openRestSession(appStore, { ...session, isLatest, onOpen }) };
}
