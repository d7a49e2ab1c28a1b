import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { StatusBar } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import type { UserProfile } from '@/api/records/user';
import { Hosted, LayerHost } from '@/components/overlays/layer_host';
import { BaseText } from '@/components/text/base_text';
import { appStore } from '@/stores';
import { StoresProvider } from '@/stores/context';
import { phrase } from '@/translations';
import { laterScreens } from './later_screens';
import { Navigation } from './navigation';
import { navigateTo, navigatorRef } from './routes/navigate_to';

const insets = { top: 0, left: 0, right: 0, bottom: 0 };
const metrics = { frame: { x: 0, y: 0, width: 375, height: 812 }, insets };

jest.useFakeTimers();

beforeEach(async () => {
  await appStore.restored;
  render(
    <SafeAreaProvider initialMetrics={metrics}>
      <StoresProvider appStore={appStore}>
        <LayerHost>
          <Navigation />
        </LayerHost>
      </StoresProvider>
    </SafeAreaProvider>,
  );
});

/** Also waits until the screen that opens is loaded and stands. */
const go = (step: () => unknown) =>
  act(async () => {
    step();
    await jest.advanceTimersByTimeAsync(1000);
  });
const shown = () => navigatorRef.getCurrentRoute()?.name;
const cards = () => navigatorRef.getRootState()?.routes.map(({ name }) => name);

test('navigate returns to an open screen with what was typed there, a push opens it anew', async () => {
  const field = () => screen.getByLabelText('Username');
  await go(() => navigatorRef.navigate('SignIn'));
  fireEvent.changeText(field(), 'olivia');
  await go(() => navigatorRef.navigate('ForgotPassword'));
  expect(shown()).toBe('ForgotPassword');
  await go(() => navigatorRef.navigate('SignIn'));
  expect(field()).toHaveProp('value', 'olivia');
  await go(() => navigateTo('SignIn'));
  expect(field()).toHaveProp('value', '');
});

const customer = {
  verificationTicket: { status: 'VERIFIED' },
  favoriteInstruments: [],
} as unknown as UserProfile;
const signIn = () => {
  appStore.userStore.setUserData(customer);
  appStore.authStore.setIsAuthorized(true);
};
afterEach(() => act(() => appStore.authStore.setIsAuthorized(false)));

test('a card above the tabs leads to a tab', async () => {
  await go(signIn);
  await go(() => navigatorRef.navigate('Invite'));
  expect(cards()).toEqual(['Main', 'Invite']);
  await go(() => navigatorRef.navigate('Settings'));
  expect(shown()).toBe('Settings');
  expect(cards()).toEqual(['Main']);
});

let isBroken: boolean;
const Flaky = () => {
  if (isBroken) throw new Error('a record is not as expected');
  return <BaseText>{phrase('All is well')}</BaseText>;
};
const WithSheet = () => (
  <Hosted>
    <Flaky />
  </Hosted>
);

describe('what fails to draw', () => {
  const press = (name: string) => go(() => fireEvent.press(screen.getByRole('button', { name })));

  beforeEach(() => {
    isBroken = true;
    jest.spyOn(console, 'error').mockImplementation(() => undefined);
  });

  test.each([
    ['SignUp', 'a screen', Flaky],
    ['Pin', 'its sheet', WithSheet],
  ] as const)('costs no other screen, has a way back and gets a new try: %s, %s', async (name, _, Screen) => {
    laterScreens[name] = async () => Screen;
    await go(() => appStore.authStore.setIsAuthorized(false));
    await go(() => navigateTo(name));
    await press('Reload');
    screen.getByText(/Something has gone wrong/);
    await press('Back');
    expect(shown()).not.toBe(name);
    isBroken = false;
    await go(() => navigateTo(name));
    screen.getByText('All is well');
  });

  test('has signs that can be read on its white page, also where the screen itself is dark', async () => {
    const signs = jest.spyOn(StatusBar, 'setBarStyle');
    laterScreens.SetOrder = async () => Flaky;
    await go(signIn);
    await go(() => navigatorRef.navigate('SetOrder', { instrumentId: 1, side: 0 }));
    expect(signs.mock.lastCall?.[0]).toBe('dark-content');
    isBroken = false;
    await press('Reload');
    expect(signs.mock.lastCall?.[0]).toBe('light-content');
  });

  test('leaves the other tabs, and is tried anew when its own is chosen again', async () => {
    laterScreens.Wallets = async () => Flaky;
    await go(signIn);
    await go(() => navigatorRef.navigate('Wallets'));
    screen.getByText(/Something has gone wrong/);
    await go(() => navigatorRef.navigate('Settings'));
    isBroken = false;
    await go(() => navigatorRef.navigate('Wallets'));
    screen.getByText('All is well');
  });
});

test('who loses the tabs finishes what they are typing, and is back on the markets then', async () => {
  await go(signIn);
  await go(() => navigatorRef.navigate('Settings'));
  await go(() => navigatorRef.navigate('ChangePassword'));
  await go(() => appStore.userStore.setUserData({ ...customer, unacknowledgedPolicies: ['PRIVACY_POLICY'] }));
  expect(shown()).toBe('ChangePassword');
  await go(() => navigatorRef.goBack());
  expect(shown()).toBe('Markets');
});
