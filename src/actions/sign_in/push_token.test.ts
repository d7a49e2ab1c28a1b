import { RestApiService } from '@/services/rest_api_service';
import { openScreen } from '../../../test/open_screen';

jest.mock('expo-notifications', () => ({
  IosAuthorizationStatus: { PROVISIONAL: 3 },
  getPermissionsAsync: async () => ({ granted: true, canAskAgain: true }),
  requestPermissionsAsync: async () => undefined,
}));
let mockToken: Promise<string> = Promise.resolve('first token');
jest.mock('@react-native-firebase/messaging', () => ({
  getMessaging: () => ({}),
  registerDeviceForRemoteMessages: async () => undefined,
  unregisterDeviceForRemoteMessages: async () => undefined,
  getToken: () => mockToken,
  deleteToken: async () => {
    await new Promise((done) => setTimeout(done, 300));
    mockToken = Promise.resolve('second token');
  },
}));

const app = openScreen();

test('signs in with a new push token after a sign-out, or without a token if none arrives in time', async () => {
  const signIn = jest.spyOn(RestApiService.authApi, 'authSignIn');
  const tokens = () => signIn.mock.calls.map(([request]) => request?.deviceToken);
  await app.signIn('olivia');
  app.signOut();
  await app.signIn('emma');
  expect(tokens()).toEqual(['first token', 'second token']);

  app.signOut();
  await new Promise((done) => setTimeout(done, 400)); // Wait until the old token has been deleted.
  mockToken = new Promise(() => undefined);
  await app.signIn('olivia');
  expect(tokens().at(-1)).toBe('');
});
