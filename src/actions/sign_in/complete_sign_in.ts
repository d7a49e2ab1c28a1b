import { runInAction } from 'mobx';
import { QOVA_CONFIG } from '@/config/qova_config';
import type { SignInReply } from '@/services/engine_calls';
import type { AppStore } from '@/stores/app_store';
import { loadExchangeRates } from '../session/exchange_rates';
import type { Outcome } from './attempt_sign_in';
import { type Opening, openRestSession } from './open_rest_session';
import { requestFromEngine } from './request_from_engine';

/**
 * Completes a sign-in with a password or a code, after the engine has accepted the user. Stores the engine session and
 * the account, and opens the back end's session.
 */
export async function completeSignIn(
  appStore: AppStore,
  { SessionToken, UserId: userId, User }: Pick<SignInReply, 'SessionToken' | 'UserId' | 'User'>,
  opening: Omit<Opening, 'sessionToken'>,
): Promise<Outcome> {
  const { authStore, userStore } = appStore;
  const { isLatest } = opening;
  if (!SessionToken) throw new Error('The engine returned no session token');
  const request = { OMSId: QOVA_CONFIG.apConfig.omsId, userId };
  const user = User?.AccountId ? User : await requestFromEngine('GetUserInfo', request, isLatest);
  if (!isLatest()) return {};
  runInAction(() => {
    authStore.setSessionToken(SessionToken);
    userStore.setUserInfo(user);
    userStore.setAccountId(user.AccountId ?? 0); // The account id of the previous user must not stay in the store.
  });
  void loadExchangeRates(appStore);
  return { problem: await openRestSession(appStore, { ...opening, sessionToken: SessionToken }) };
}
