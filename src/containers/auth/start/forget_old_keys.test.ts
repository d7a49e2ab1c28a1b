/*
 * Runs forgetOldKeys against five states of the storage and counts the deletions in a mocked
 * secure store. Only a successful read without a user name may delete.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { Platform } from 'react-native';

const mockWipe = jest.fn(async () => undefined);
// The inner arrow function reads mockWipe only when called, because Jest moves this mock above the
// constant.
jest.mock('expo-secure-store', () => ({ deleteItemAsync: () => mockWipe() }));

test.each([
  ['nothing is stored', async () => null, true],
  ['no user name is stored', async () => '{"userName":""}', true],
  ['a user name is stored', async () => '{"userName":"olivia"}', false],
  ['the stored data is invalid', async () => '{"userName":', false],
  ['the storage fails', () => Promise.reject(new Error('locked')), false],
])(
  'deletes the keys for biometric sign-in on Android only if the app remembers no user (%s: %p)',
  async (_, read, areWiped) => {
    Platform.OS = 'android';
    const { forgetOldKeys } = await import('./forget_old_keys');
    jest.mocked(AsyncStorage.getItem).mockImplementation(read);
    // The rows share one mock, so earlier calls must not count.
    mockWipe.mockClear();
    await forgetOldKeys();
    expect(mockWipe).toHaveBeenCalledTimes(areWiped ? 1 : 0);
  },
);
