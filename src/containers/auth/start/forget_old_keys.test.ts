import AsyncStorage from '@react-native-async-storage/async-storage';
import { Platform } from 'react-native';

const mockWipe = jest.fn(async () => undefined);
jest.mock('expo-secure-store', () => ({ deleteItemAsync: () => mockWipe() }));

test.each([
  ['nothing is stored', async () => null, true],
  ['nobody is remembered', async () => '{"userName":""}', true],
  ['somebody is', async () => '{"userName":"olivia"}', false],
  ['the memory is broken', async () => '{"userName":', false],
  ['the memory gives no answer', () => Promise.reject(new Error('locked')), false],
])('on Android, where %s, the keys go: %p', async (_, read, areWiped) => {
  Platform.OS = 'android';
  const { forgetOldKeys } = await import('./forget_old_keys');
  jest.mocked(AsyncStorage.getItem).mockImplementation(read);
  mockWipe.mockClear();
  await forgetOldKeys();
  expect(mockWipe).toHaveBeenCalledTimes(areWiped ? 1 : 0);
});
