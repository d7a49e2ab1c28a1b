import { runInAction } from 'mobx';
import { alert } from '@/platform/alert';
import { getNetwork } from '@/platform/network';
import { biometricRecord, findKey, type StoredKeys } from '@/services/auth/biometric_record';
import { signDeviceLogin } from '@/services/auth/sign_device_login';
import type { RequestOf, SignInReply } from '@/services/engine_calls';
import { Logger } from '@/services/logger';
import { WebSocketManager } from '@/services/web_socket_manager';
import type { AppStore } from '@/stores/app_store';
import { AuthMobileType, type AuthStore } from '@/stores/auth_store';
import { i18n } from '@/translations';
import { connectSession } from '../session/connect_session';
import { attemptSignIn, type Outcome } from './attempt_sign_in';
import { openRestSession } from './open_rest_session';
import { requestFromEngine } from './request_from_engine';

/** Returns the saved user with this name if they have enabled biometric sign-in on this phone. */
export function findBiometricUser(authStore: AuthStore, userName: string) {
  const saved = authStore.findUser(userName);
  return saved?.auth === AuthMobileType.Biometric ? saved : undefined;
}

/** Signs in with biometrics. Never rejects. Shows every failure, unless the user cancelled the prompt. */
export async function signInWithBiometrics(appStore: AppStore, userName: string) {
  const keys = await biometricRecord.read().catch(() => null);
  if (!keys) return; // The phone has already shown why the biometric prompt failed.

  const { problem } = await attemptSignIn(
    appStore,
    (isLatest) => signIn(appStore, userName, keys, isLatest),
    (error) => Logger.error('Error getInitialToken', error),
  );
  if (problem) appStore.utilsStore.setTopMessageKey(problem);
}

async function signIn(
  appStore: AppStore,
  userName: string,
  keys: StoredKeys,
  isLatest: () => boolean,
): Promise<Outcome> {
  const { authStore, userStore } = appStore;
  const saved = findBiometricUser(authStore, userName);
  if (!saved) throw new Error('The user is no longer saved');
  const key = findKey(keys, userName);
  if (!key) return askForPassword(authStore, userName);
  // Check the network first. Otherwise, an offline sign-in would wait until it times out.
  if (!(await getNetwork()).isConnected) return { problem: 'default_errors:exchange_unreachable' };
  const login = signDeviceLogin(key, saved.userId, Date.now());

  const reply = await submitDeviceKey(appStore, login, isLatest).catch(() => null);
  if (!isLatest()) return {};
  if (!reply) {
    alert('', i18n.t('common:please_try_again'));
    return {};
  }
  const { SessionToken, User } = reply;
  if (!SessionToken || !User?.AccountId) {
    Logger.error('Bad response from AP', reply);
    biometricRecord
      .remove(userName, keys)
      .catch((error) => Logger.error('Could not delete the biometric record', error));
    return askForPassword(authStore, userName);
  }

  const accountId = saved.defaultAccountId || User.AccountId;
  runInAction(() => {
    userStore.setUserInfo(User);
    userStore.setAccountId(accountId);
    authStore.setIs2FARequired(Boolean(User.Use2FA));
    authStore.setSessionToken(SessionToken);
  });
  const session = { userName, sessionToken: SessionToken };
  return { problem: await openRestSession(appStore, { ...session, isLatest, isReported: false }) };
}

/**
 * Asks for the password because the phone has no working key for biometric sign-in. After the sign-in, the app offers
 * to create a new key.
 */
function askForPassword(authStore: AuthStore, userName: string): Outcome {
  authStore.deleteUserAuth(userName);
  return { problem: 'default_errors:sign_in_with_password' };
}

/** Sends the signed login to the engine. Opens a connection if there is none. */
function submitDeviceKey(
  appStore: AppStore,
  login: RequestOf<'AuthenticateUser'>,
  isLatest: () => boolean,
): Promise<SignInReply> {
  if (!WebSocketManager.connected) connectSession(appStore);
  return requestFromEngine('AuthenticateUser', login, isLatest);
}
