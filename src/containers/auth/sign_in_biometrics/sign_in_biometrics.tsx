import { type RouteProp, useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { findBiometricUser } from '@/actions/sign_in/sign_in_with_biometrics';
import { useBiometryCheck } from '@/listeners/use_biometry_check';
import type { RouteParams } from '@/navigation/routes/route_params';
import { isBiometrySupported } from '@/services/auth/is_biometry_supported';
import { useStores } from '@/stores/context';
import { phrase } from '@/translations';
import { AuthPage } from '../page/auth_page';
import { Greeting } from '../sign_in/greeting';
import { BiometricStep } from './biometric_step';
import { PasswordStep } from './password_step';

/**
 * Second page of the sign-in. Uses biometrics if the user has enabled them and the phone supports them, and otherwise
 * asks for the password. Does neither until the app has checked what the phone supports.
 */
export const SignInBiometrics = observer(() => {
  const { authStore } = useStores();
  const { userName } = useRoute<RouteProp<RouteParams, 'SignInBiometrics'>>().params;
  useBiometryCheck();
  const isEnrolled = findBiometricUser(authStore, userName) !== undefined;
  const isSupported = isBiometrySupported(authStore.biometryType);
  return (
    <AuthPage hasLogo>
      <Greeting text={phrase(userName)} />
      {isEnrolled && (isSupported || !authStore.hasCheckedBiometry) ? (
        <BiometricStep userName={userName} isSupported={isSupported} />
      ) : (
        <PasswordStep userName={userName} />
      )}
    </AuthPage>
  );
});
