import { runInAction } from 'mobx';
import { device } from '@/platform/device';
import { AnalyticsManager } from '@/services/analytics_manager';
import { isRefusedFor } from '@/services/failure_text';
import { Logger } from '@/services/logger';
import { RestApiService } from '@/services/rest_api_service';
import { Sardine } from '@/services/sardine';
import type { AppStore } from '@/stores/app_store';
import type { TextKey } from '@/translations';
import { callWithCaptcha } from './captcha';
import { getPushToken } from './push_token';

const { authApi, userApi, setToken2 } = RestApiService;

type EngineSession = {
  userName: string;
  /** The trading engine's, for which the back end gives its access token. */
  sessionToken: string;
};

type Opening = EngineSession & {
  isLatest: () => boolean;
  /** False: analytics and device intelligence hear nothing of it. */
  isReported?: boolean;
  /** Takes the place of `letIn`, which must then follow later. */
  onOpen?: () => void;
};

/**
 * The last step of every sign-in, after the trading engine has let the person in: opens the session with the
 * back end and shows the signed-in screens. It never rejects; when it fails, it gives the text to show.
 */
export async function openRestSession(appStore: AppStore, opening: Opening): Promise<TextKey | ''> {
  const { isLatest, onOpen = () => letIn(appStore, opening) } = opening;
  try {
    await exchangeTokens(appStore, opening);
    if (isLatest()) onOpen();
    return '';
  } catch (error) {
    if (!isLatest()) return '';
    Logger.error('Error auth', error);
    return isRefusedFor(error, 'INVALID_RECAPTCHA')
      ? 'default_errors:login_block'
      : 'default_errors:sign_in_error';
  }
}

async function exchangeTokens({ authStore, userStore }: AppStore, opening: Opening) {
  const { userName, sessionToken, isLatest, isReported = true } = opening;

  const deviceToken = await getPushToken(authStore);
  const request = { platform: device.os, deviceToken, token: sessionToken };
  const signedIn = await callWithCaptcha(
    authStore,
    (options) => authApi.authSignIn(request, options),
    isLatest,
  );
  if (!signedIn) throw new Error('The back end sent no access token');
  if (!isLatest()) return;
  authStore.setToken(signedIn.data.accessToken);
  setToken2(signedIn.data.accessToken);

  const user = await userApi.userGetUserAndVerificationTicket();
  if (!user) throw new Error('The back end sent no user');
  if (!isLatest()) return;
  if (isReported && !authStore.sardineSessionKey) Sardine.login(userName);
  userStore.setUserData(user.data);
  if (isReported) AnalyticsManager.login();
}

/** Shows the signed-in screens. */
export function letIn({ authStore, utilsStore }: AppStore, { userName, sessionToken }: EngineSession) {
  runInAction(() => {
    utilsStore.setTopMessageKey(''); // such as that the session has ended, or that the code was wrong
    authStore.setUserName(userName);
    // a connection that came up during the sign-in may have emptied it
    if (!authStore.sessionToken) authStore.setSessionToken(sessionToken);
    authStore.setIsAuthorized(true);
  });
}
