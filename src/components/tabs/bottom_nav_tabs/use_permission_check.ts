import { useEffect } from 'react';
import { ALPHAPOINT_CONFIG } from '@/config/alphapoint_config';
import { QOVA_CONFIG } from '@/config/qova_config';
import { forgetBiometrics } from '@/services/auth/forget_biometrics';
import { isBiometrySupported } from '@/services/auth/is_biometry_supported';
import { WebSocketManager } from '@/services/web_socket_manager';
import { AuthMobileType } from '@/stores/auth_store';
import { useStores } from '@/stores/context';

/**
 * The key behind biometric sign-in keeps the permissions it was made with. Once the engine grants the person
 * others, biometric sign-in is turned off on this phone until somebody enrols again.
 */
export function usePermissionCheck() {
  const { authStore, userStore } = useStores();
  const { users, biometryType } = authStore;
  const { userData } = userStore;

  useEffect(() => {
    const saved = users.find(
      ({ auth, userId }) => auth === AuthMobileType.Biometric && String(userId) === String(userData?.userId),
    );
    if (!isBiometrySupported(biometryType) || !saved) return;

    let isLatest = true;
    WebSocketManager.request(ALPHAPOINT_CONFIG.GetUserPermissions, {
      omsId: QOVA_CONFIG.apConfig.omsId,
      userId: userData?.userId,
    }).then(
      (granted) => {
        if (!isLatest || !Array.isArray(granted)) return;
        if (!haveSameNames(saved.permissions ?? [], granted)) forgetBiometrics(authStore);
      },
      () => undefined, // the gateway client has reported it
    );
    return () => {
      isLatest = false;
    };
  }, [userData, users, biometryType, authStore]);
}

const haveSameNames = (a: readonly string[], b: readonly string[]) =>
  [...a].sort().join() === [...b].sort().join();
