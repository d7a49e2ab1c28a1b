import { getBiometryType, getFaceIdPermission } from '@/platform/biometry';
import { device } from '@/platform/device';
import { biometricRecord } from '@/services/auth/biometric_record';
import { forgetBiometrics } from '@/services/auth/forget_biometrics';
import { isBiometrySupported } from '@/services/auth/is_biometry_supported';
import { Logger } from '@/services/logger';
import { RestApiService } from '@/services/rest_api_service';
import type { AppStore } from '@/stores/app_store';
import { AuthMobileType } from '@/stores/auth_store';
import { ownSession } from '../own_session';
import { underCover } from '../requests/under_cover';
import { lastCall } from './last_call';

/** The person has enrolled on this phone. */
export function isEnrolled({ authStore, userStore }: AppStore): boolean {
  const userId = String(userStore.userData?.userId);
  const saved = authStore.users.find((user) => String(user.userId) === userId);
  return saved?.auth === AuthMobileType.Biometric;
}

/** They have, and the phone still offers it. */
export const isBiometricOn = (appStore: AppStore) =>
  appStore.authStore.biometryType !== null && isEnrolled(appStore);

/** Ends sign-in by face or finger on this phone, and the session. Nothing happens when the person turns away. */
export async function disableBiometrics(appStore: AppStore) {
  const { authStore, userStore } = appStore;
  const { userName } = authStore;
  const userId = userStore.userData?.userId ?? '';
  const isSameSession = ownSession(appStore);
  const isRemoved = await biometricRecord.remove(userName).then(
    () => true,
    () => false, // the phone has said why
  );
  if (!isRemoved) return;
  authStore.setUserAuth({ userName, auth: AuthMobileType.Password, userId });
  if (!isSameSession()) return;
  await underCover(appStore, () => lastCall(revokeOwnKey()));
  if (isSameSession()) appStore.signOut();
}

const revokeOwnKey = async () => RestApiService.deviceAPIKeysApi.deviceApiKeysDelete(await device.getId());

/**
 * Follows which biometrics the phone offers. Once it has none, nobody can have enrolled here; whoever only refuses the
 * app their Face ID may allow it again, and stays known. Never rejects.
 */
export async function checkBiometry({ authStore }: AppStore) {
  try {
    const isAllowed = (await getFaceIdPermission()) === 'granted';
    const type = isAllowed ? await getBiometryType() : null;
    if (!isAllowed || isBiometrySupported(type)) {
      authStore.setBiometryType(type);
      return;
    }
  } catch (error) {
    Logger.error('The phone did not say which biometrics it has', error);
    return;
  }
  forgetBiometrics(authStore);
  if (authStore.isAuthorized && authStore.is2FARequired) void lastCall(revokeOwnKey());
}
