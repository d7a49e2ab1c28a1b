import { QOVA_CONFIG } from '@/config/qova_config';
import { forgetBiometrics } from '@/services/auth/forget_biometrics';
import { isBiometrySupported } from '@/services/auth/is_biometry_supported';
import { WebSocketManager } from '@/services/web_socket_manager';
import type { AppStore } from '@/stores/app_store';
import { AuthMobileType } from '@/stores/auth_store';

/**
 * Disables biometric sign-in on this phone if the user's permissions in the engine have changed. The key for biometric
 * sign-in keeps the permissions with which it was created, so the user must create a new key by enabling biometric
 * sign-in again.
 */
export async function checkPermissions({ authStore, userStore, isActive }: AppStore): Promise<void> {
  const { accountId, userData } = userStore;
  const saved = authStore.users.find(
    ({ auth, userId }) => auth === AuthMobileType.Biometric && String(userId) === String(userData?.userId),
  );
  if (!isBiometrySupported(authStore.biometryType) || !saved) return;

  const request = { omsId: QOVA_CONFIG.apConfig.omsId, userId: userData?.userId };
  const granted = await WebSocketManager.request('GetUserPermissions', request).catch(() => undefined);
  const isStillKey = isActive(accountId) && authStore.users.includes(saved);
  if (!granted || !isStillKey) return;
  if (!haveSameNames(saved.permissions ?? [], granted)) forgetBiometrics(authStore);
}

const haveSameNames = (a: readonly string[], b: readonly string[]) =>
  [...a].sort().join() === [...b].sort().join();
