import { alert } from '@/platform/alert';
import {
  getBiometryType,
  getFaceIdPermission,
  hasFaceId,
  requestFaceIdPermission,
} from '@/platform/biometry';
import { device } from '@/platform/device';
import { haveFingerprintsChanged } from '@/platform/fingerprint_change';
import { openSettings } from '@/platform/settings_page';
import { biometricRecord } from '@/services/auth/biometric_record';
import { isBiometrySupported } from '@/services/auth/is_biometry_supported';
import { Logger } from '@/services/logger';
import { RestApiService } from '@/services/rest_api_service';
import type { AppStore } from '@/stores/app_store';
import { AuthMobileType, type AuthStore } from '@/stores/auth_store';
import { i18n } from '@/translations';
import { alertFailure } from '../alert_failure';
import { createSessionCheck } from '../create_session_check';

/** Enables biometric sign-in for the signed-in user, and first asks for permission to use Face ID. Never rejects. */
export async function offerBiometrics(appStore: AppStore) {
  // The session may have ended while the user was reading the disclaimer about biometric sign-in.
  if (!appStore.authStore.isAuthorized) return;
  try {
    let permission = await getFaceIdPermission();
    // Request permission only if a face is enrolled. Without an enrolled face, iOS can't show its permission prompt.
    if (permission === 'denied' && (await getBiometryType())) {
      permission = await requestFaceIdPermission(i18n.t('common:keychain_title'));
      if (permission !== 'granted') return;
    }
    if (permission === 'blocked') askForPermission();
    else await enrolBiometrics(appStore);
  } catch (error) {
    Logger.error('Could not enable biometric sign-in', error);
  }
}

const askForPermission = () =>
  alert(i18n.t('settings:disable_id.enable_id'), i18n.t('settings:disable_id.go_to_settings_enable'), [
    { text: i18n.t('settings:disable_id.not_now') },
    { text: i18n.t('common:open_settings'), onPress: openSettings },
  ]);

/** Creates a key for this phone, so that the user can sign in with biometrics. */
export async function enrolBiometrics(appStore: AppStore) {
  const { authStore, userStore } = appStore;
  const isSameSession = createSessionCheck(appStore);
  const { userName } = authStore;
  const { accountId, userData } = userStore;
  const userId = userData?.userId ?? '';
  const type = await getBiometryType();
  if (!isBiometrySupported(type)) {
    if (await hasFaceId()) alert(i18n.t('settings:add_face_title'), i18n.t('settings:add_face'));
    else alert(i18n.t('settings:biometrics_not_support_title'), i18n.t('settings:biometrics_not_support'));
    authStore.setUserAuth({ userName, auth: AuthMobileType.Password, userId });
    return;
  }

  const deviceId = await device.getId();
  const reply = await RestApiService.deviceAPIKeysApi
    .deviceApiKeysGenerate({
      deviceType: device.type.toUpperCase(),
      deviceId,
      deviceName: device.name,
      deviceOs: device.os,
      deviceOsVersion: device.osVersion,
      appVersion: device.appVersion,
    })
    .catch((failure) => {
      // Show why the back end hasn't created a device key. Later errors need no message from the app, because the
      // phone's biometric prompt shows them.
      if (isSameSession()) alertFailure(failure);
      throw failure;
    });
  if (!reply) throw new Error('The response contains no device key');
  // Stop if the user has signed out in the meantime. Otherwise, the next user could confirm the previous user's key
  // with their own biometrics.
  if (!isSameSession()) return;
  await discardFingerprintChanges(authStore);
  await biometricRecord.add(userName, reply.data);
  const { permissions } = reply.data;
  authStore.setUserAuth({ userName, auth: AuthMobileType.Biometric, userId, permissions });
  authStore.setDefaultAccount(userName, accountId);
  authStore.setBiometryType(type);
}

/**
 * Ignores fingerprint changes from before biometric sign-in was enabled. Otherwise, the next check for changes would
 * disable biometric sign-in.
 */
async function discardFingerprintChanges({ users }: AuthStore) {
  if (users.some(({ auth }) => auth === AuthMobileType.Biometric)) return;
  await haveFingerprintsChanged().catch((error) =>
    Logger.error('Could not check for changed fingerprints', error),
  );
}
