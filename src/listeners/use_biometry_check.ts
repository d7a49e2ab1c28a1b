import { useEffect } from 'react';
import { getBiometryType } from '@/platform/biometry';
import { forgetBiometrics } from '@/services/auth/forget_biometrics';
import { isBiometrySupported } from '@/services/auth/is_biometry_supported';
import { Logger } from '@/services/logger';
import { useStores } from '@/stores/context';
import { useAppState } from './use_app_state';

/** Follows which biometrics the phone has; without any, nobody can have enrolled here. */
export function useBiometryCheck() {
  const { authStore } = useStores();
  const isActive = useAppState() === 'active';

  useEffect(() => {
    if (!isActive) return;
    getBiometryType().then(
      (type) => {
        if (isBiometrySupported(type)) authStore.setBiometryType(type);
        else forgetBiometrics(authStore);
      },
      (error) => Logger.error('The phone did not say which biometrics it has', error),
    );
  }, [isActive, authStore]);
}
