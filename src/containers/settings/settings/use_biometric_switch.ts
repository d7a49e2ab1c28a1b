import { useEffect, useState } from 'react';
import { checkBiometry, disableBiometrics, isBiometricOn } from '@/actions/security/biometric_sign_in';
import { offerBiometrics } from '@/actions/sign_in/enrol_biometrics';
import { useOnePress } from '@/components/buttons/use_one_press';
import { useForegroundReturn } from '@/listeners/use_foreground_return';
import { alert } from '@/platform/alert';
import { useStores } from '@/stores/context';
import { i18n } from '@/translations';

/**
 * State of the switch for biometric sign-in. Before the switch turns on, the user must read a disclaimer, which the
 * settings page renders. Turning the switch off signs the user out.
 */
export function useBiometricSwitch() {
  const appStore = useStores();
  const [isVisible, setVisible] = useState(false);
  useEffect(() => void checkBiometry(appStore), [appStore]);
  useForegroundReturn(() => void checkBiometry(appStore));

  const toggle = useOnePress(() => {
    if (isBiometricOn(appStore)) return disableBiometrics(appStore);
    if (appStore.authStore.is2FARequired) setVisible(true);
    else alert('', i18n.t('settings:biometrics_enable_2fa'));
  });
  const enable = () => offerBiometrics(appStore);
  return { toggle, disclaimer: { isVisible, close: () => setVisible(false), onPress: enable } };
}
