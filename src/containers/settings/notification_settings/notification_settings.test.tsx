import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { type AppStateStatus, Linking } from 'react-native';
import { RestApiService } from '@/services/rest_api_service';
import { appStore } from '@/stores';
import { setAppState } from '../../../../test/app_state';
import { openScreen } from '../../../../test/open_screen';
import { NotificationSettings } from './notification_settings';

/** The phone's current notification permission. */
let mockAnswer = { granted: false, canAskAgain: true };
jest.mock('expo-notifications', () => ({
  IosAuthorizationStatus: { PROVISIONAL: 3 },
  getPermissionsAsync: async () => mockAnswer,
  requestPermissionsAsync: async () => {
    mockAnswer = { granted: true, canAskAgain: true };
  },
}));
let mockToken = 'token-1';
jest.mock('@react-native-firebase/messaging', () => ({
  getMessaging: () => ({}),
  registerDeviceForRemoteMessages: async () => undefined,
  getToken: async () => mockToken,
}));

const app = openScreen({ as: 'olivia' });

const openSettings = jest.spyOn(Linking, 'openSettings');
beforeEach(() => {
  openSettings.mockResolvedValue();
  act(() => appStore.authStore.setPushToken(''));
  mockToken = 'token-1';
});
const pass = (...states: AppStateStatus[]) =>
  act(async () => {
    for (const state of states) setAppState(state);
  });

const find = (name: string) => screen.getByRole('switch', { name });
const isOn = (name: string) => find(name).props.accessibilityState?.checked;
const press = (name: string) => act(async () => fireEvent.press(find(name)));
const PUSH = 'Push notification';

test("turns on push notifications after the user has allowed them in the system's prompt or in the phone's settings", async () => {
  mockAnswer = { granted: false, canAskAgain: true };
  app.show(<NotificationSettings />);
  await press(PUSH);
  await waitFor(() => expect(isOn(PUSH)).toBe(true));
  expect(openSettings).not.toHaveBeenCalled();

  mockAnswer = { granted: false, canAskAgain: false };
  await pass('inactive', 'active');
  expect(isOn(PUSH)).toBe(true);
  await pass('background', 'active');
  await waitFor(() => expect(isOn(PUSH)).toBe(false));

  act(() => appStore.authStore.setPushToken(''));
  await press(PUSH);
  expect(openSettings).toHaveBeenCalledTimes(1);
  mockAnswer = { granted: true, canAskAgain: true };
  mockToken = '';
  await pass('background', 'active');
  await waitFor(() => expect(app.alert).toHaveBeenCalledTimes(1));
  expect(isOn(PUSH)).toBe(false);
});

test('shows the new value of a notification setting only after the exchange has saved it', async () => {
  const { control } = app.exchange;
  app.show(<NotificationSettings />);
  control.refuse('userUpdateNotificationPreferences', 'Not now');
  await press('Newsletters');
  await waitFor(() => expect(app.alert).toHaveBeenCalledWith('', 'Not now', expect.anything()));
  expect(isOn('Newsletters')).toBe(false);

  control.restore();
  await press('Newsletters');
  await waitFor(() => expect(isOn('Newsletters')).toBe(true));
  const user = await RestApiService.userApi.userGetUserAndVerificationTicket();
  expect(user?.data.notificationPreferences).toMatchObject({ newsletters: true, surveyEmail: false });
});

test('shows the stored notification setting after a lost response, as soon as the exchange can be reached again', async () => {
  const { control } = app.exchange;
  app.show(<NotificationSettings />);
  const before = isOn('Survey emails');
  control.garble('userUpdateNotificationPreferences');
  await press('Survey emails');
  await waitFor(() => expect(isOn('Survey emails')).toBe(!before));
  expect(app.alert).not.toHaveBeenCalled();

  control.refuse('userGetUserAndVerificationTicket');
  await press('Survey emails');
  await waitFor(() => expect(app.alert.mock.lastCall?.[1]).toMatch('may have been saved'));
  control.restore();
  await waitFor(() => expect(isOn('Survey emails')).toBe(before));
});
