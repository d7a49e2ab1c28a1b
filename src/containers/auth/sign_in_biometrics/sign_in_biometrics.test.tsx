/*
 * Shows the page while the check for biometrics is still pending, then ends the check and looks at
 * which way of signing in follows. The native modules are mocked, and the test itself settles the
 * promise that the enrolment check returns.
 */
import { screen, waitFor } from '@testing-library/react-native';
import { appStore } from '@/stores';
import { openScreen } from '../../../../test/open_screen';
import { pause } from '../../../../test/pause';
import { SignInBiometrics } from './sign_in_biometrics';

const mockPrompt = jest.fn(async () => null);
// Jest moves this call above the constant, so the factory wraps mockPrompt in a function that
// reads it only when called.
jest.mock('expo-secure-store', () => ({ getItemAsync: () => mockPrompt() }));

/** Resolves with true if the user has enrolled biometrics on the phone. */
let mockCheck: Promise<boolean>;
jest.mock('expo-local-authentication', () => ({
  ...jest.requireActual('expo-local-authentication'),
  supportedAuthenticationTypesAsync: async () => [],
  isEnrolledAsync: () => mockCheck,
}));

const app = openScreen();

test.each([
  ['with biometrics if the check succeeds', true],
  ['with the password if the check fails', false],
])('checks for enrolled biometrics before choosing how the user signs in: %s', async (_, succeeds) => {
  const { authStore } = appStore;
  authStore.setUsers([{ userName: 'olivia', auth: 'BIOMETRIC', userId: 1 }]);
  // The store is shared by both cases. Without this reset, the second would start with the result
  // of the first and skip the wait.
  authStore.setBiometryType(null);
  authStore.setHasCheckedBiometry(false);
  let endCheck: () => void = jest.fn();
  mockCheck = new Promise((resolve, reject) => {
    endCheck = () => (succeeds ? resolve(true) : reject(new Error('The phone is busy')));
  });

  app.show(<SignInBiometrics />, { userName: 'olivia' });
  // Gives a prompt or password field that comes too early the time to appear, so that the checks
  // below can notice it.
  await pause(50);
  screen.getByText('Sign in with password');
  expect(screen.queryByLabelText('Password')).not.toBeOnTheScreen();
  expect(mockPrompt).not.toHaveBeenCalled();

  endCheck();
  if (succeeds) await waitFor(() => expect(mockPrompt).toHaveBeenCalled());
  else await screen.findByLabelText('Password');
});
