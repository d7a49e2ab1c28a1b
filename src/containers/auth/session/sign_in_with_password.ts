import dayjs from 'dayjs';
import { runInAction } from 'mobx';
import type { PublicUserInfo } from '@/api/records/auth';
import { ALPHAPOINT_CONFIG } from '@/config/alphapoint_config';
import { loadExchangeRates } from '@/listeners/session/engine_session';
import { Logger } from '@/services/logger';
import { RestApiService } from '@/services/rest_api_service';
import { WebSocketManager } from '@/services/web_socket_manager';
import type { AppStore } from '@/stores/app_store';
import { NotificationType } from '@/stores/notification';
import type { EngineUser } from '@/stores/user_store';
import { type AnyText, phrase, type TextKey } from '@/translations';
import { captchaHeader } from './captcha_header';
import { openRestSession } from './open_rest_session';
import { withPatience } from './patience';

type Credentials = { userName: string; password: string };

/** With neither, the person is signed in, or a notification has said why not. */
type Outcome = {
  /** The screen on which the sign-in goes on. */
  next?: 'VerificationCode' | 'VerifyEmail';
  /** To be shown under the password. */
  problem?: AnyText;
};

type EngineReply = {
  Authenticated: boolean;
  Requires2FA?: boolean;
  SessionToken?: string;
  User?: EngineUser;
  errormsg?: string;
};

/** Shows the loader while it works, and never rejects. */
export async function signInWithPassword(appStore: AppStore, credentials: Credentials): Promise<Outcome> {
  const { utilsStore } = appStore;
  utilsStore.setIsLoaderVisible(true);
  try {
    return await signIn(appStore, credentials);
  } catch (error) {
    Logger.log('Error sign in', error);
    return { problem: 'default_errors:sign_in_error' };
  } finally {
    utilsStore.setIsLoaderVisible(false);
  }
}

async function signIn(appStore: AppStore, { userName, password }: Credentials): Promise<Outcome> {
  const { authStore, userStore, utilsStore } = appStore;
  const account = await RestApiService.authApi.authGetPublicUserInfo(
    userName,
    await captchaHeader(authStore),
  );
  if (!account) throw new Error('The back end said nothing about the account');
  const obstacle = findObstacle(account.data);
  if (obstacle) {
    utilsStore.setTopNotification({ type: NotificationType.unsuccessful, messageKey: obstacle });
    return {};
  }
  if (!account.data.emailVerified) return { next: 'VerifyEmail' };

  const reply = await withPatience(
    WebSocketManager.request<EngineReply>(ALPHAPOINT_CONFIG.AuthenticateUser, {
      UserName: userName,
      Password: password,
    }),
  );
  const { Authenticated, Requires2FA, SessionToken, User, errormsg } = reply;
  if (!Authenticated) return { problem: errormsg ? phrase(errormsg) : 'default_errors:sign_in_error' };
  runInAction(() => {
    if (User) userStore.setUserInfo(User);
    authStore.setAffiliateTag('');
    authStore.setUserName(userName);
    authStore.setIs2FARequired(Boolean(Requires2FA));
  });
  if (Requires2FA) return { next: 'VerificationCode' };

  if (!SessionToken || !User) throw new Error('The engine opened no session');
  runInAction(() => {
    authStore.setSessionTime(dayjs().format());
    authStore.setSessionToken(SessionToken);
    userStore.setAccountId(User.AccountId ?? 0);
  });
  await loadExchangeRates(appStore);
  return { problem: await openRestSession(appStore, { userName, sessionToken: SessionToken }) };
}

/** An unknown name gets the same answer as an unconfirmed address: nobody learns here who is a customer. */
function findObstacle({ exists, closed }: PublicUserInfo): TextKey | undefined {
  if (!exists) return 'sign_in:error.text.email_confirmation';
  return closed ? 'sign_in:error.text.account_closed' : undefined;
}
