import { act, waitFor } from '@testing-library/react-native';
import { observer } from 'mobx-react-lite';
import { platformOS } from '@/platform/os';
import { RestApiService } from '@/services/rest_api_service';
import { appStore } from '@/stores';
import { openScreen } from '../../../test/open_screen';
import { useFingerprintCheck } from './use_fingerprint_check';

jest.mock('@/platform/fingerprint_change', () => ({ haveFingerprintsChanged: async () => true }));
jest.mock('expo-secure-store', () => ({ deleteItemAsync: async () => undefined }));

const app = openScreen();

const Check = observer(() => {
  useFingerprintCheck();
  return null;
});

/** Signs Noah in, and reports that the phone's fingerprints have changed. */
async function changeFingerprints() {
  jest.replaceProperty(platformOS, 'isAndroid', true);
  await app.signIn('noah');
  const saved = { userName: 'noah', auth: 'BIOMETRIC', userId: 1 } as const;
  act(() => appStore.authStore.setUserAuth(saved));
  app.show(<Check />);
  await waitFor(() => expect(app.alert.mock.lastCall?.[1]).toBe('Biometrics has been changed.'));
  expect(appStore.authStore.users).toEqual([]);
}

test("revokes the phone's key and signs the user out if the fingerprints have changed", async () => {
  const revoke = jest.spyOn(RestApiService.deviceAPIKeysApi, 'deviceApiKeysDelete');
  await changeFingerprints();
  await waitFor(() => expect(appStore.authStore.isAuthorized).toBe(false));
  expect(revoke).toHaveBeenCalledTimes(1);
});

test("keeps the next user signed in if the previous user's key is revoked late", async () => {
  const held = app.exchange.control.hold('deviceApiKeysDelete');
  const revoke = jest.spyOn(RestApiService.deviceAPIKeysApi, 'deviceApiKeysDelete');
  await changeFingerprints();
  await waitFor(() => expect(revoke).toHaveBeenCalledTimes(1));
  act(() => app.signOut());
  await app.signIn('emma');
  (await held)();
  await act(() => revoke.mock.results[0]?.value);
  expect(appStore.authStore.isAuthorized).toBe(true);
});
