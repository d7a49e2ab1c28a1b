/*
 * Checks which push token reaches the back end when users follow one another on one phone. The
 * messaging mock numbers its tokens, and a successful deletion moves to the next number, so the
 * number shows whether an old token was reused. The tests sign in through the app's screens and
 * read the token from the `authSignIn` request.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, waitFor } from '@testing-library/react-native';
import { push } from '@/platform/push';
import { RestApiService } from '@/services/rest_api_service';
import { appStore } from '@/stores';
import { openScreen } from '../../../test/open_screen';
import { registerForPush } from './push_token';

jest.mock('expo-notifications', () => ({
  IosAuthorizationStatus: { PROVISIONAL: 3 },
  getPermissionsAsync: async () => ({ granted: true, canAskAgain: true }),
  requestPermissionsAsync: async () => undefined,
}));
/** Number of the phone's current push token. Each deletion makes the push service create a new token. */
let mockNumber: number;
/**
 * When 'offline', a deletion fails after its delay. When 'silent', `getToken` never settles. Jest
 * hoists the mock factories above these variables, so the factories read them only inside
 * functions that run later.
 */
let mockState: 'online' | 'offline' | 'silent';
let mockOnDeletion = () => {};
const mockRegister = jest.fn(async () => undefined);
jest.mock('@react-native-firebase/messaging', () => ({
  getMessaging: () => ({}),
  registerDeviceForRemoteMessages: () => mockRegister(),
  unregisterDeviceForRemoteMessages: async () => undefined,
  getToken: () => (mockState === 'silent' ? new Promise(() => undefined) : `token ${mockNumber}`),
  deleteToken: async () => {
    mockOnDeletion();
    // The hook above runs before this wait, so a test can let other work finish while the deletion
    // is still under way.
    await new Promise((done) => setTimeout(done, 100));
    if (mockState === 'offline') throw new Error('offline');
    mockNumber += 1;
  },
  onMessage: () => () => undefined,
  // Like iOS, reports the current token at the start of the app.
  onTokenRefresh: (_: object, onToken: (token: string) => void) => {
    onToken(`token ${mockNumber}`);
    return () => undefined;
  },
}));

const app = openScreen();
const signIn = jest.spyOn(RestApiService.authApi, 'authSignIn');

beforeEach(async () => {
  mockState = 'online';
  app.signOut();
  await push.unregister();
  // Set last, because deletions during the cleanup raise the number.
  mockNumber = 1;
});

/** Signs a user in, and returns the push token that the app has sent to the back end. */
async function signInAs(userName: string) {
  await app.signIn(userName);
  return signIn.mock.lastCall?.[0]?.deviceToken;
}
/** Ends the session as if the app had been closed, without signing out. */
const closeApp = () => act(() => appStore.authStore.setIsAuthorized(false));

test('signs in with a new push token after a sign-out, or without a token if none arrives in time', async () => {
  expect(await signInAs('olivia')).toBe('token 1');
  app.signOut();
  expect(await signInAs('emma')).toBe('token 2');
  app.signOut();
  mockState = 'silent';
  expect(await signInAs('olivia')).toBe('');
});

test('keeps the push token if the same user signs in after the app was closed, but not for another user', async () => {
  expect(await signInAs('olivia')).toBe('token 1');
  closeApp();
  expect(await signInAs('olivia')).toBe('token 1');
  closeApp();
  // The change of user deletes token 1, so emma gets token 2. Offline, token 2 can't be deleted,
  // so olivia's sign-in goes out with an empty token.
  expect(await signInAs('emma')).toBe('token 2');
  closeApp();
  mockState = 'offline';
  expect(await signInAs('olivia')).toBe('');
});

test("never sends the previous user's push token if a registration ends during the next user's sign-in", async () => {
  expect(await signInAs('olivia')).toBe('token 1');
  closeApp();
  // Holds the next registration open until a deletion starts, which happens during emma's sign-in.
  mockRegister.mockReturnValueOnce(new Promise((resolve) => (mockOnDeletion = () => resolve(undefined))));
  const registration = registerForPush(appStore.authStore);
  await waitFor(() => expect(mockRegister).toHaveBeenCalledTimes(2));
  mockState = 'offline';
  expect(await signInAs('emma')).toBe('');
  await registration;
  // The late registration must not put olivia's token back in the store.
  expect(appStore.authStore.pushToken).toBe('');
});

test('never sends a push token again if it could not be deleted at the sign-out, even after a restart', async () => {
  expect(await signInAs('olivia')).toBe('token 1');
  mockState = 'offline';
  app.signOut();
  expect(await signInAs('emma')).toBe('');

  let restarted = {} as typeof import('@/platform/push');
  // Loads a second copy of the push module with fresh memory but the same AsyncStorage, as after a
  // restart.
  jest.isolateModules(() => {
    jest.doMock('@react-native-async-storage/async-storage', () => AsyncStorage);
    restarted = require('@/platform/push');
  });
  const onToken = jest.fn();
  restarted.push.listen(jest.fn(), onToken);
  // Still offline, so the old token can't be deleted, and neither `register` nor the listener may
  // hand it out.
  expect(await restarted.push.register()).toBeNull();
  expect(onToken).not.toHaveBeenCalled();
  mockState = 'online';
  expect(await restarted.push.register()).toBe('token 2');
  // Still token 2: a deletion that has succeeded isn't repeated, or this would be token 3.
  expect(await restarted.push.register()).toBe('token 2');
});
