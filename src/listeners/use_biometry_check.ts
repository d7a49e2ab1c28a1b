import { useEffect } from 'react';
import { checkBiometry } from '@/actions/security/biometric_sign_in';
import { useStores } from '@/stores/context';
import { useAppState } from './use_app_state';

/** Checks which biometrics the phone supports whenever the app comes to the foreground. */
export function useBiometryCheck() {
  const appStore = useStores();
  const isActive = useAppState() === 'active';
  useEffect(() => {
    if (isActive) void checkBiometry(appStore);
  }, [isActive, appStore]);
}
