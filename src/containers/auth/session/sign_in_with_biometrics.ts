import dayjs from 'dayjs';
import { runInAction } from 'mobx';
import { ALPHAPOINT_CONFIG } from '@/config/alphapoint_config';
import { alert } from '@/platform/alert';
import { biometricRecord, findKey, type StoredKeys } from '@/services/auth/biometric_record';
import { signDeviceLogin } from '@/services/auth/sign_device_login';
import { Logger } from '@/services/logger';
import { WebSocketManager } from '@/services/web_socket_manager';
import type { AppStore } from '@/stores/app_store';
import { AuthMobileType, type AuthStore } from '@/stores/auth_store';
import type { EngineUser } from '@/stores/user_store';
import { i18n, type TextKey } from '@/translations';
import { openRestSession } from './open_rest_session';
import { withPatience } from './patience';

type Returning = {
  userName: string;
  /** True asks for the user record also when the stored one is the person's own. */
  shouldUpdateUserData?: boolean;
};

type EngineReply = { SessionToken?: string; User?: EngineUser };

/** The saved user of that name who has enrolled biometrics on this phone. */
export const findBiometricUser = ({ users }: AuthStore, userName: string) =>
  users.find(
    (user) =>
      user.auth === AuthMobileType.Biometric && user.userName.toLowerCase() === userName.toLowerCase(),
  );

/** Asks for the face or finger. Never rejects; the person hears of every failure but their own refusal. */
export async function signInWithBiometrics(appStore: AppStore, returning: Returning) {
  const { utilsStore } = appStore;
  const keys = await biometricRecord.read().catch(() => null);
  if (!keys) return; // the phone has said why

  utilsStore.setIsLoaderVisible(true);
  try {
    const problem = await signIn(appStore, returning, keys);
    if (problem) utilsStore.setTopMessageKey(problem);
  } catch (error) {
    Logger.error('Error getInitialToken', error);
    utilsStore.setTopMessageKey('default_errors:sign_in_error');
  } finally {
    utilsStore.setIsLoaderVisible(false);
  }
}

async function signIn(
  appStore: AppStore,
  { userName, shouldUpdateUserData = false }: Returning,
  keys: StoredKeys,
): Promise<TextKey | ''> {
  const { authStore, userStore } = appStore;
  const saved = findBiometricUser(authStore, userName);
  if (!saved) throw new Error('The user is no longer saved');
  const login = signDeviceLogin(findKey(keys, userName), saved.userId, Date.now());

  const reply = await askEngine(login).catch(() => null);
  if (!reply) {
    alert('', i18n.t('common:please_try_again'));
    return '';
  }
  const { SessionToken, User } = reply;
  if (!SessionToken || !User?.AccountId) {
    Logger.error('Bad response from AP', reply);
    authStore.deleteUserAuth(userName);
    biometricRecord
      .remove(userName, keys)
      .catch((error) => Logger.error('The biometric record is as it was', error));
    return 'default_errors:sign_in_error';
  }

  const accountId = saved.defaultAccountId || User.AccountId;
  runInAction(() => {
    userStore.setUserInfo(User);
    userStore.setAccountId(accountId);
    authStore.setIs2FARequired(Boolean(User.Use2FA));
    authStore.setSessionToken(SessionToken);
    authStore.setSocketSession(true);
    authStore.setSessionTime(dayjs().format());
  });
  const isOwnRecord = String(userStore.userData?.userId) === String(saved.userId);
  return openRestSession(appStore, {
    userName,
    sessionToken: SessionToken,
    loadsUser: shouldUpdateUserData || !isOwnRecord,
    isReported: false,
  });
}

const askEngine = (login: object) =>
  withPatience(
    new Promise<EngineReply>((resolve, reject) =>
      WebSocketManager.initConnection(() => {
        WebSocketManager.request<EngineReply>(ALPHAPOINT_CONFIG.AuthenticateUser, login).then(
          resolve,
          reject,
        );
      }),
    ),
  );
