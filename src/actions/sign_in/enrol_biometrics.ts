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
import { ownSession } from '../own_session';
import { tellFailure } from '../tell_failure';

/** Enrols the signed-in person, once the app may use Face ID. Never rejects. */
export async function offerBiometrics(appStore: AppStore) {
  if (!appStore.authStore.isAuthorized) return; // the session was over before the disclaimer was answered
  try {
    let permission = await getFaceIdPermission();
    // a face that the phone doesn't know can't be asked for
    if (permission === 'denied' && (await getBiometryType())) {
      permission = await requestFaceIdPermission(i18n.t('common:keychain_title'));
      if (permission !== 'granted') return;
    }
    if (permission === 'blocked') askForPermission();
    else await enrolBiometrics(appStore);
  } catch (error) {
    Logger.error('Error enrolling biometrics', error);
  }
}

const askForPermission = () =>
  alert(i18n.t('settings:disable_id.enable_id'), i18n.t('settings:disable_id.go_to_settings_enable'), [
    { text: i18n.t('settings:disable_id.not_now') },
    { text: i18n.t('common:open_settings'), onPress: openSettings },
  ]);

/** Gives this phone a key of its own, with which the signed-in person gets in by face or finger from now on. */
export async function enrolBiometrics(appStore: AppStore) {
  const { authStore, userStore } = appStore;
  const isSameSession = ownSession(appStore);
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
      if (isSameSession()) tellFailure(failure); // what fails after this the phone tells by itself
      throw failure;
    });
  if (!reply) throw new Error('The back end sent no key');
  // whoever has the phone by now must not confirm the key with their own finger
  if (!isSameSession()) return;
  await acceptFingerprints(authStore);
  await biometricRecord.add(userName, reply.data);
  const { permissions } = reply.data;
  authStore.setUserAuth({ userName, auth: AuthMobileType.Biometric, userId, permissions });
  authStore.setDefaultAccount(userName, accountId);
  authStore.setBiometryType(type);
}

/**
 * Android tells each change of the phone's fingers once, whenever it is asked. Those from before the first enrolment
 * concern nobody, and would end it at the next look; once somebody has enrolled, the app looks by itself.
 */
async function acceptFingerprints({ users }: AuthStore) {
  if (users.some(({ auth }) => auth === AuthMobileType.Biometric)) return;
  await haveFingerprintsChanged().catch((error) => Logger.error('Error check fingerprints', error));
}
