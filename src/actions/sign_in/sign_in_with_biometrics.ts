import { runInAction } from 'mobx';
import { ALPHAPOINT_CONFIG } from '@/config/alphapoint_config';
import { alert } from '@/platform/alert';
import { getNetwork } from '@/platform/network';
import { biometricRecord, findKey, type StoredKeys } from '@/services/auth/biometric_record';
import { signDeviceLogin } from '@/services/auth/sign_device_login';
import type { Asks, SignInReply } from '@/services/engine_calls';
import { Logger } from '@/services/logger';
import { WebSocketManager } from '@/services/web_socket_manager';
import type { AppStore } from '@/stores/app_store';
import { AuthMobileType, type AuthStore } from '@/stores/auth_store';
import { i18n } from '@/translations';
import { connectSession } from '../session/connect_session';
import { askEngine } from './ask_engine';
import { attemptSignIn, type Outcome } from './attempt_sign_in';
import { openRestSession } from './open_rest_session';

/** The saved user of that name who has enrolled biometrics on this phone. */
export function findBiometricUser(authStore: AuthStore, userName: string) {
  const saved = authStore.findUser(userName);
  return saved?.auth === AuthMobileType.Biometric ? saved : undefined;
}

/** Asks for the face or finger. Never rejects; the person hears of every failure but their own refusal. */
export async function signInWithBiometrics(appStore: AppStore, userName: string) {
  const keys = await biometricRecord.read().catch(() => null);
  if (!keys) return; // the phone has said why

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
  // or the engine would be waited for until patience ends
  if (!(await getNetwork()).isConnected) return { problem: 'default_errors:exchange_unreachable' };
  const login = signDeviceLogin(key, saved.userId, Date.now());

  const reply = await giveKey(appStore, login, isLatest).catch(() => null);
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
      .catch((error) => Logger.error('The biometric record is as it was', error));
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
 * For whoever has no key that works: the engine knows it no more, the phone has dropped it with a changed face or finger,
 * or all but the key has moved to a new phone. After the password they are offered a new one.
 */
function askForPassword(authStore: AuthStore, userName: string): Outcome {
  authStore.deleteUserAuth(userName);
  return { problem: 'default_errors:sign_in_with_password' };
}

/** Opens a connection if there is none, and waits for it no longer than a person does. */
function giveKey(
  appStore: AppStore,
  login: Asks<'AuthenticateUser'>,
  isLatest: () => boolean,
): Promise<SignInReply> {
  if (!WebSocketManager.connected) connectSession(appStore);
  return askEngine(ALPHAPOINT_CONFIG.AuthenticateUser, login, isLatest);
}
