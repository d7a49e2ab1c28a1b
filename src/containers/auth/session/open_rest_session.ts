import { runInAction } from 'mobx';
import { device } from '@/platform/device';
import { AnalyticsManager } from '@/services/analytics_manager';
import { Logger } from '@/services/logger';
import { RestApiService, type RestFailure } from '@/services/rest_api_service';
import { Sardine } from '@/services/sardine';
import type { AppStore } from '@/stores/app_store';
import type { TextKey } from '@/translations';
import { captchaHeader } from './captcha_header';
import { ERRORS } from './errors';

const { authApi, userApi, setToken2 } = RestApiService;

/** So many captcha tokens may be refused. */
const TRIES = 3;
const RETRY_MS = 1000;

type EngineSession = {
  userName: string;
  /** The trading engine's, for which the back end gives its access token. */
  sessionToken: string;
};

type Opening = EngineSession & {
  /** False: the stored user record is the person's own and recent enough. */
  loadsUser?: boolean;
  /** False: analytics and device intelligence hear nothing of it. */
  isReported?: boolean;
  /** Takes the place of `letIn`, which must then follow later. */
  onOpen?: () => void;
};

let latest = 0;

/**
 * The last step of every sign-in, after the trading engine has let the person in: opens the session with the
 * back end and shows the signed-in screens. It never rejects; when it fails, it gives the text to show.
 * The caller shows the loader before and hides it afterwards.
 */
export async function openRestSession(appStore: AppStore, opening: Opening): Promise<TextKey | ''> {
  const { onOpen = () => letIn(appStore, opening) } = opening;
  latest += 1;
  const number = latest;
  const isLatest = () => number === latest;

  for (let tries = TRIES; tries > 0; tries -= 1) {
    try {
      await exchangeTokens(appStore, opening, isLatest);
      if (isLatest()) onOpen();
      return '';
    } catch (error) {
      Logger.error('Error auth', error);
      const isCaptchaRefused = (error as RestFailure).data?.error === ERRORS.INVALID_RECAPTCHA;
      if (!isCaptchaRefused) return 'default_errors:sign_in_error';
      await new Promise((resolve) => setTimeout(resolve, RETRY_MS));
      if (!isLatest()) return '';
    }
  }
  return 'default_errors:login_block';
}

/** What a later sign-in has overtaken stores nothing. */
async function exchangeTokens(appStore: AppStore, opening: Opening, isLatest: () => boolean) {
  const { authStore, userStore } = appStore;
  const { userName, sessionToken, loadsUser = true, isReported = true } = opening;

  const request = { platform: device.os, deviceToken: authStore.pushToken, token: sessionToken };
  const signedIn = await authApi.authSignIn(request, await captchaHeader(authStore));
  if (!signedIn) throw new Error('The back end sent no access token');
  if (!isLatest()) return;
  authStore.setToken(signedIn.data.accessToken);
  setToken2(signedIn.data.accessToken);

  const user = loadsUser ? await userApi.userGetUserAndVerificationTicket() : undefined;
  if (loadsUser && !user) throw new Error('The back end sent no user');
  if (!isLatest()) return;
  if (isReported && !authStore.sardineSessionKey) Sardine.login(userName);
  if (user) userStore.setUserData(user.data);
  if (isReported) AnalyticsManager.login();
}

/** Shows the signed-in screens. */
export function letIn({ authStore }: AppStore, { userName, sessionToken }: EngineSession) {
  runInAction(() => {
    authStore.setUserName(userName);
    // a connection that came up during the sign-in may have emptied it
    if (!authStore.sessionToken) authStore.setSessionToken(sessionToken);
    authStore.setIsAuthorized(true);
  });
}
