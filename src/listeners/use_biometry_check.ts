import { useEffect } from 'react';
import { checkBiometry } from '@/actions/security/biometric_sign_in';
import { useStores } from '@/stores/context';
import { useAppState } from './use_app_state';

/** Asks the phone for its biometrics whenever the app is looked at. */
export function useBiometryCheck() {
  const appStore = useStores();
  const isActive = useAppState() === 'active';
  useEffect(() => {
    if (isActive) void checkBiometry(appStore);
  }, [isActive, appStore]);
}
