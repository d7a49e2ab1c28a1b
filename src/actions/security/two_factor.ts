import { QOVA_CONFIG } from '@/config/qova_config';
import { alert } from '@/platform/alert';
import { biometricRecord } from '@/services/auth/biometric_record';
import { isReplyLost } from '@/services/failure_text';
import { Logger } from '@/services/logger';
import { RestApiService } from '@/services/rest_api_service';
import { WebSocketManager } from '@/services/web_socket_manager';
import type { AppStore } from '@/stores/app_store';
import { AuthMobileType } from '@/stores/auth_store';
import { i18n } from '@/translations';
import { within } from '@/utils/within';
import { alertFailure } from '../alert_failure';
import { askForCode } from '../ask_for_code';
import { createSessionCheck } from '../create_session_check';
import { fetchWhenConnected } from '../requests/fetch_when_connected';
import { requestNow } from '../requests/request_now';
import { withLoader } from '../requests/with_loader';
import { isEnrolled } from './biometric_sign_in';
import { waitForRevocation } from './wait_for_revocation';

const { omsId: OMSId } = QOVA_CONFIG.apConfig;

/** Requests the secret key with which an authenticator app generates codes. Rejects if the engine sends none. */
export async function fetchTwoFactorKey(appStore: AppStore): Promise<string> {
  const { ManualCode } = await requestNow(appStore, 'EnableGoogle2FA', {});
  if (!ManualCode) throw new TypeError('The engine returned no key for two-factor codes');
  return ManualCode;
}

/**
 * Turns on two-factor codes with the first code from the authenticator app, then signs out. If the engine returns the
 * secret key again, passes it to `storeKey`, so that the screen shows the latest key. Never rejects.
 */
export async function enableTwoFactor(appStore: AppStore, code: string, storeKey: (key: string) => void) {
  const prepare = async () => {
    const { ManualCode } = await requestNow(appStore, 'EnableGoogle2FA', {});
    if (ManualCode) storeKey(ManualCode);
  };
  await change(appStore, { code, isOn: true, prepare });
}

/** Asks for a two-factor code, uses it to turn two-factor codes off, and signs out. Never rejects. */
export async function disableTwoFactor(appStore: AppStore) {
  const code = await askForCode(appStore.utilsStore);
  if (!code) return;
  await change(appStore, { code, isOn: false, prepare: () => requestNow(appStore, 'Disable2FA', { OMSId }) });
}

type Change = { code: string; isOn: boolean; prepare: () => Promise<unknown> };

async function change(appStore: AppStore, request: Change) {
  if (appStore.userStore.isTwoFactorOutcomeUnknown) alert('', i18n.t('settings:2fa_unclear'));
  else await withLoader(appStore, () => performChange(appStore, request));
}

async function performChange(appStore: AppStore, { code: Code, isOn, prepare }: Change) {
  const isSameSession = createSessionCheck(appStore);
  let isCodeSent = false;
  try {
    await prepare();
    isCodeSent = true;
    const { Authenticated } = await requestNow(appStore, 'Authenticate2FA', { Code });
    if (!isSameSession()) return;
    if (Authenticated) await finish(appStore, isOn);
    else alert(i18n.t('default_errors:error'), i18n.t('default_errors:incorrect_code'));
  } catch (failure) {
    if (!isSameSession()) return;
    if (isCodeSent && isReplyLost(failure)) await lookUp(appStore, isOn);
    else alertFailure(failure);
  }
}

/** Time in ms within which a briefly lost connection is usually restored. */
const RECONNECT_MS = 5000;

/**
 * After a lost reply, finds out whether the engine has accepted a two-factor code, and shows the result. If this takes
 * long, continues in the background.
 */
async function lookUp(appStore: AppStore, isOn: boolean) {
  const isSameSession = createSessionCheck(appStore);
  const { userStore } = appStore;
  const { accountId, userData } = userStore;
  userStore.setIsTwoFactorOutcomeUnknown(true);
  const user = fetchWhenConnected(appStore, accountId, () =>
    WebSocketManager.request('GetUserInfo', { OMSId, userId: userData?.userId }),
  );
  const outcome = user.then((found) => {
    if (!isSameSession()) return;
    userStore.setIsTwoFactorOutcomeUnknown(false);
    if (found?.Use2FA === isOn) return finish(appStore, isOn);
    alert('', i18n.t('personal_information:error'));
  });
  await within(RECONNECT_MS, user);
  if (!userStore.isTwoFactorOutcomeUnknown) await outcome;
  else if (isSameSession()) alert('', i18n.t('settings:2fa_unclear'));
}

async function finish(appStore: AppStore, isOn: boolean) {
  const isSameSession = createSessionCheck(appStore);
  if (!isOn) await revokeDeviceKeys(appStore);
  if (!isSameSession()) return;
  appStore.utilsStore.setTopMessageKey(isOn ? 'settings:2fa_enabled' : 'settings:2fa_disabled');
  appStore.signOut();
}

/**
 * Disables biometric sign-in on all of the user's phones. Called after the user has turned off two-factor codes,
 * because biometric sign-in is only available together with them.
 */
async function revokeDeviceKeys(appStore: AppStore) {
  const { authStore, userStore } = appStore;
  const { userName } = authStore;
  const revocation = waitForRevocation(RestApiService.deviceAPIKeysApi.deviceApiKeysDeleteAll());
  if (isEnrolled(appStore)) {
    const userId = userStore.userData?.userId ?? '';
    authStore.setUserAuth({ userName, auth: AuthMobileType.Password, userId });
    await biometricRecord
      .remove(userName)
      .catch((error) => Logger.error('Could not delete the biometric record', error));
  }
  await revocation;
}
