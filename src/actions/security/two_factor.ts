import { QOVA_CONFIG } from '@/config/qova_config';
import { alert } from '@/platform/alert';
import { biometricRecord } from '@/services/auth/biometric_record';
import { Logger } from '@/services/logger';
import { RestApiService } from '@/services/rest_api_service';
import { WebSocketManager } from '@/services/web_socket_manager';
import type { AppStore } from '@/stores/app_store';
import { AuthMobileType } from '@/stores/auth_store';
import { i18n } from '@/translations';
import { within } from '@/utils/within';
import { askForCode } from '../ask_for_code';
import { ownSession } from '../own_session';
import { askNow } from '../requests/ask_now';
import { onceConnected } from '../requests/once_connected';
import { underCover } from '../requests/under_cover';
import { alertSoon, tellFailure } from '../tell_failure';
import { isEnrolled } from './biometric_sign_in';
import { lastCall } from './last_call';

const { omsId: OMSId } = QOVA_CONFIG.apConfig;

/** The key from which an authenticator app makes its codes. Rejects when the engine gives none. */
export async function askForKey(appStore: AppStore): Promise<string> {
  const { ManualCode } = await askNow(appStore, 'EnableGoogle2FA', {});
  if (!ManualCode) throw new Error('The engine sent no key');
  return ManualCode;
}

/** Turns two-factor codes on with the first one, and ends the session. Never rejects. */
export const enableTwoFactor = (appStore: AppStore, code: string, keepKey: (key: string) => void) =>
  change(appStore, { code, isOn: true, prepare: () => askForKey(appStore).then(keepKey) });

/** Asks for a code, turns them off with it, and ends the session. Never rejects. */
export async function disableTwoFactor(appStore: AppStore) {
  const code = await askForCode(appStore.utilsStore);
  if (!code) return;
  await change(appStore, { code, isOn: false, prepare: () => askNow(appStore, 'Disable2FA', { OMSId }) });
}

type Change = { code: string; isOn: boolean; prepare: () => Promise<unknown> };

/** True while it is unknown whether the engine has taken a code. */
let isUnclear = false;

async function change(appStore: AppStore, turn: Change) {
  if (isUnclear) alertSoon('settings:2fa_unclear');
  else await underCover(appStore, () => carryOut(appStore, turn));
}

async function carryOut(appStore: AppStore, { code: Code, isOn, prepare }: Change) {
  const isSameSession = ownSession(appStore);
  let isCodeSent = false;
  try {
    await prepare();
    isCodeSent = true;
    const { Authenticated } = await askNow(appStore, 'Authenticate2FA', { Code });
    if (!isSameSession()) return;
    if (Authenticated) await finish(appStore, isOn);
    else alert(i18n.t('default_errors:error'), i18n.t('default_errors:incorrect_code'));
  } catch (failure) {
    if (!isSameSession()) return;
    const isRefused = 'msg' in (failure as object);
    if (isCodeSent && !isRefused) await lookUp(appStore, isOn);
    else tellFailure(failure);
  }
}

/** A connection that was lost for a moment is back by then. */
const RECONNECT_MS = 5000;

/**
 * Finds out whether the engine has taken a code whose reply was lost, and then shows the outcome. If the connection stays
 * away, this returns early to release the screen, says that the outcome is unknown, and goes on in the background.
 */
async function lookUp(appStore: AppStore, isOn: boolean) {
  const isSameSession = ownSession(appStore);
  const { accountId, userData } = appStore.userStore;
  isUnclear = true;
  const user = onceConnected(appStore, accountId, () =>
    WebSocketManager.request('GetUserInfo', { OMSId, userId: userData?.userId }),
  );
  const outcome = user.then((found) => {
    isUnclear = false;
    if (!isSameSession()) return;
    if (found?.Use2FA === isOn) return finish(appStore, isOn);
    alertSoon('personal_information:error');
  });
  await within(RECONNECT_MS, user);
  if (!isUnclear) await outcome;
  else if (isSameSession()) alertSoon('settings:2fa_unclear');
}

async function finish(appStore: AppStore, isOn: boolean) {
  const isSameSession = ownSession(appStore);
  if (!isOn) await forgetDevices(appStore);
  if (!isSameSession()) return;
  appStore.utilsStore.setTopMessageKey(isOn ? 'settings:2fa_enabled' : 'settings:2fa_disabled');
  appStore.signOut();
}

/** Without two-factor codes nobody signs in by face or finger, on any of their phones. */
async function forgetDevices(appStore: AppStore) {
  const { authStore, userStore } = appStore;
  const { userName } = authStore;
  const revocation = lastCall(RestApiService.deviceAPIKeysApi.deviceApiKeysDeleteAll());
  if (isEnrolled(appStore)) {
    const userId = userStore.userData?.userId ?? '';
    authStore.setUserAuth({ userName, auth: AuthMobileType.Password, userId });
    await biometricRecord
      .remove(userName)
      .catch((error) => Logger.error('The biometric record is as it was', error));
  }
  await revocation;
}
