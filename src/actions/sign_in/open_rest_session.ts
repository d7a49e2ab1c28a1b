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
  /** Session token of the trading engine. The back end exchanges it for an access token. */
  sessionToken: string;
};

export type Opening = EngineSession & {
  isLatest: () => boolean;
  /** If false, the sign-in isn't reported to analytics and fraud detection. */
  isReported?: boolean;
  /** Called when the session is open. The signed-in screens appear once this callback calls `enter`. */
  onOpen?: (enter: () => void) => void;
};

/**
 * Opens the back end's session and shows the signed-in screens. This is the last step of every sign-in, after the
 * trading engine has accepted the user. Returns an error message, or an empty string. Never rejects.
 */
export async function openRestSession(appStore: AppStore, opening: Opening): Promise<TextKey | ''> {
  const { isLatest, onOpen = (enter) => enter() } = opening;
  try {
    await exchangeTokens(appStore, opening);
    if (isLatest()) onOpen(() => showSignedInScreens(appStore, opening));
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

  const deviceToken = await getPushToken(authStore, userName);
  if (!isLatest()) return;
  if (deviceToken) authStore.setPushTokenUser(userName);
  const request = { platform: device.os, deviceToken, token: sessionToken };
  const signedIn = await callWithCaptcha(
    authStore,
    (options) => authApi.authSignIn(request, options),
    isLatest,
  );
  if (!signedIn) throw new Error('The response contains no access token');
  if (!isLatest()) return;
  authStore.setToken(signedIn.data.accessToken);
  setToken2(signedIn.data.accessToken);

  const user = await userApi.userGetUserAndVerificationTicket();
  if (!user) throw new Error('The response contains no user record');
  if (!isLatest()) return;
  if (isReported && !authStore.sardineSessionKey) Sardine.login(userName);
  userStore.setUserData(user.data);
  if (isReported) AnalyticsManager.login();
}

function showSignedInScreens({ authStore, utilsStore }: AppStore, { userName, sessionToken }: EngineSession) {
  runInAction(() => {
    utilsStore.setTopMessageKey(''); // Hide earlier messages, such as "your session has ended" or "the code is wrong".
    authStore.setUserName(userName);
    // Store the session token again, because a connection that was opened during the sign-in may have cleared it.
    if (!authStore.sessionToken) authStore.setSessionToken(sessionToken);
    authStore.setIsAuthorized(true);
  });
}
