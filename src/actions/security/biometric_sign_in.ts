import { getBiometryType, getFaceIdPermission } from '@/platform/biometry';
import { device } from '@/platform/device';
import { biometricRecord } from '@/services/auth/biometric_record';
import { forgetBiometrics } from '@/services/auth/forget_biometrics';
import { isBiometrySupported } from '@/services/auth/is_biometry_supported';
import { Logger } from '@/services/logger';
import { RestApiService } from '@/services/rest_api_service';
import type { RestFailure } from '@/services/rest_failure';
import type { AppStore } from '@/stores/app_store';
import { AuthMobileType } from '@/stores/auth_store';
import { createSessionCheck } from '../create_session_check';
import { withLoader } from '../requests/with_loader';
import { waitForRevocation } from './wait_for_revocation';

/** Returns true if the signed-in user has enabled biometric sign-in on this phone. */
export function isEnrolled({ authStore, userStore }: AppStore): boolean {
  const userId = String(userStore.userData?.userId);
  const saved = authStore.users.find((user) => String(user.userId) === userId);
  return saved?.auth === AuthMobileType.Biometric;
}

/** Returns true if the user has enabled biometric sign-in and the phone still supports it. */
export const isBiometricOn = (appStore: AppStore) =>
  appStore.authStore.biometryType !== null && isEnrolled(appStore);

/** Disables biometric sign-in on this phone and signs out. Does nothing if the user cancels the biometric prompt. */
export async function disableBiometrics(appStore: AppStore) {
  const { authStore, userStore } = appStore;
  const { userName } = authStore;
  const userId = userStore.userData?.userId ?? '';
  const isSameSession = createSessionCheck(appStore);
  const isRemoved = await biometricRecord.remove(userName).then(
    () => true,
    () => false, // The phone has already shown why the biometric prompt failed.
  );
  if (!isRemoved) return;
  authStore.setUserAuth({ userName, auth: AuthMobileType.Password, userId });
  if (!isSameSession()) return;
  await withLoader(appStore, () => waitForRevocation(revokeOwnKey()));
  if (isSameSession()) appStore.signOut();
}

const revokeOwnKey = async () => RestApiService.deviceAPIKeysApi.deviceApiKeysDelete(await device.getId());

/**
 * Disables biometric sign-in for all users of this phone, and revokes the phone's key if the signed-in user may have
 * one. Returns true if the key was revoked, or if the back end doesn't respond. Never rejects.
 */
export async function revokeBiometrics({ authStore }: AppStore): Promise<boolean> {
  forgetBiometrics(authStore);
  if (!authStore.isAuthorized || !authStore.is2FARequired) return false;
  return revokeOwnKey().then(
    () => true,
    ({ status }: RestFailure) => status === undefined,
  );
}

/**
 * Checks which biometrics the phone supports. If it no longer supports any, deletes all biometric sign-ins. If the user
 * has only denied Face ID, keeps them, because the user may allow it again. Never rejects.
 */
export async function checkBiometry(appStore: AppStore) {
  const { authStore } = appStore;
  try {
    const isAllowed = (await getFaceIdPermission()) === 'granted';
    const type = isAllowed ? await getBiometryType() : null;
    if (!isAllowed || isBiometrySupported(type)) {
      authStore.setBiometryType(type);
      return;
    }
  } catch (error) {
    Logger.error('Could not determine which biometrics the phone supports', error);
    return;
  } finally {
    authStore.setHasCheckedBiometry(true);
  }
  void revokeBiometrics(appStore);
}
