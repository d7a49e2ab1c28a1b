/*
 * Mounts the real `Navigation` for each test and drives it through `navigatorRef`, `navigateTo`
 * and button presses, with fake timers in place of real waiting. The checks read the navigator's
 * state and what is rendered. The tests share `appStore`, which is signed out after each test, and
 * the `laterScreens` record, whose entries some tests replace and don't restore. `isBroken`
 * decides whether the replaced screens fail.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Animated, StatusBar } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import type { UserProfile } from '@/api/records/user';
import { Hosted, LayerHost } from '@/components/overlays/layer_host';
import { BaseText } from '@/components/text/base_text';
import { touchGuard } from '@/platform/touch_guard';
import { appStore } from '@/stores';
import { StoresProvider } from '@/stores/context';
import { phrase } from '@/translations';
import { laterScreens } from './later_screens';
import { Navigation } from './navigation';
import { navigateTo, navigatorRef } from './routes/navigate_to';

const insets = { top: 0, left: 0, right: 0, bottom: 0 };
/**
 * With initial metrics, the provider renders its children at once instead of waiting for a native
 * measurement.
 */
const metrics = { frame: { x: 0, y: 0, width: 375, height: 812 }, insets };

jest.useFakeTimers();

beforeEach(async () => {
  // `Navigation` renders nothing for a signed-out user until `isHydrated` is true, so the stored
  // data is awaited first.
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

/** Runs a step, and waits until the screen that it opens has been loaded and has stopped moving. */
const go = (step: () => unknown) =>
  act(async () => {
    step();
    // The async version also lets promises settle between timers, which the loading of a screen's
    // code needs.
    await jest.advanceTimersByTimeAsync(1000);
  });
const shown = () => navigatorRef.getCurrentRoute()?.name;
/**
 * Names at the root level only. A tab or a page inside `Main` doesn't appear here, but `shown`
 * reports it.
 */
const cards = () => navigatorRef.getRootState()?.routes.map(({ name }) => name);

test('`navigate` returns to a screen that is already open and keeps its input, while `navigateTo` opens the screen a second time', async () => {
  const field = () => screen.getByLabelText('Username');
  await go(() => navigatorRef.navigate('SignIn'));
  fireEvent.changeText(field(), 'olivia');
  await go(() => navigatorRef.navigate('ForgotPassword'));
  expect(shown()).toBe('ForgotPassword');
  await go(() => navigatorRef.navigate('SignIn'));
  expect(field()).toHaveProp('value', 'olivia');
  // `navigateTo` dispatches `push`, so a second `SignIn` with an empty field lies over the one
  // that contains "olivia".
  await go(() => navigateTo('SignIn'));
  expect(field()).toHaveProp('value', '');
});

test('ignores a tap on a screen as soon as another screen is opening, even before that screen has been rendered', async () => {
  await go(() => navigatorRef.navigate('SignIn'));
  const isIgnored = () => {
    let view = screen.getByRole('button', { name: 'Next' }).parent;
    // Climbs from the button until an ancestor claims the touch in the capture phase, before the
    // button could get it. Reaching the root without one means that the tap counts.
    while (view && !view.props.onStartShouldSetResponderCapture?.()) view = view.parent;
    return Boolean(view);
  };
  expect(isIgnored()).toBe(false);
  await go(() => {
    navigatorRef.navigate('ForgotPassword');
    // Runs in the same step as `navigate`, before `act` renders the result.
    expect(isIgnored()).toBe(true);
  });
});

test('ignores repeated taps until 600 ms after a screen has stopped moving', async () => {
  // Simulates a transition of 400 ms. Without this, native animations end immediately in unit tests.
  const spring = jest.spyOn(Animated, 'spring').mockReturnValue({
    start: (end) => void setTimeout(() => end?.({ finished: true }), 400),
    stop() {},
    reset() {},
  });
  touchGuard.handleTouch({ pageX: 180, pageY: 700 });
  // Doesn't use `go`, which would advance 1000 ms and so reach the end of the ignored period.
  navigatorRef.navigate('SignIn');
  await act(() => jest.advanceTimersByTimeAsync(900));
  // The transition ends at 400 ms, so taps are ignored until 1000 ms: still at 900, no longer at
  // 1500.
  expect(touchGuard.isActive).toBe(true);
  await act(() => jest.advanceTimersByTimeAsync(600));
  expect(touchGuard.isActive).toBe(false);
  spring.mockRestore();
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

test('navigating from a modal page to a tab closes the modal page', async () => {
  await go(signIn);
  await go(() => navigatorRef.navigate('Invite'));
  expect(cards()).toEqual(['Main', 'Invite']);
  await go(() => navigatorRef.navigate('Settings'));
  expect(shown()).toBe('Settings');
  // `Invite` lay beside `Main` at the root, and `Settings` is a tab inside `Main`.
  expect(cards()).toEqual(['Main']);
});

let isBroken: boolean;
const Flaky = () => {
  // Read at each render, so a test can repair the screen without loading another component.
  if (isBroken) throw new Error('a record is not as expected');
  return <BaseText>{phrase('All is well')}</BaseText>;
};
const WithSheet = () => (
  <Hosted>
    <Flaky />
  </Hosted>
);

describe('shows an error page instead of a screen that fails to render', () => {
  const press = (name: string) => go(() => fireEvent.press(screen.getByRole('button', { name })));

  beforeEach(() => {
    isBroken = true;
    jest.spyOn(console, 'error').mockImplementation(() => undefined);
  });

  test.each([
    ['SignUp', 'the page itself', Flaky],
    ['Pin', 'a sheet of the page', WithSheet],
  ] as const)(
    'a page with a rendering error can be closed and opened again (%s, error in %s)',
    async (name, _, Screen) => {
      // `lazyScreen` keeps a component once it has loaded, so the replacement must come before the
      // route is first opened.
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
    },
  );

  test('shows dark status bar icons on the white error page, even if the screen itself is dark', async () => {
    const setBarStyle = jest.spyOn(StatusBar, 'setBarStyle');
    laterScreens.SetOrder = async () => Flaky;
    await go(signIn);
    await go(() => navigatorRef.navigate('SetOrder', { instrumentId: 1, side: 0 }));
    // `PageStatusBarIcons` is inside the error boundary and disappears with the failed screen, so
    // its light icons are gone until a reload succeeds.
    expect(setBarStyle.mock.lastCall?.[0]).toBe('dark-content');
    isBroken = false;
    await press('Reload');
    expect(setBarStyle.mock.lastCall?.[0]).toBe('light-content');
  });

  test('a tab with a rendering error is rendered again when the user reopens it', async () => {
    laterScreens.Wallets = async () => Flaky;
    await go(signIn);
    await go(() => navigatorRef.navigate('Wallets'));
    screen.getByText(/Something has gone wrong/);
    await go(() => navigatorRef.navigate('Settings'));
    isBroken = false;
    // No button is pressed: `BrokenScreen` remembers that it lost focus and retries when focus
    // returns.
    await go(() => navigatorRef.navigate('Wallets'));
    screen.getByText('All is well');
  });
});

/** Opens a page of the settings. While it is open, the app learns that the user must accept a new policy. */
const receivePolicyOnPage = async () => {
  await go(signIn);
  await go(() => navigatorRef.navigate('Settings'));
  await go(() => navigatorRef.navigate('ChangePassword'));
  await go(() => appStore.userStore.setUserData({ ...customer, unacknowledgedPolicies: ['PRIVACY_POLICY'] }));
};

test('keeps a settings page open when the app learns that the user must accept a new policy', async () => {
  await receivePolicyOnPage();
  expect(shown()).toBe('ChangePassword');
});

test('closing a settings page opens the markets page if the user must accept a new policy', async () => {
  await receivePolicyOnPage();
  await go(() => navigatorRef.goBack());
  // Going back alone would show `Settings`, the tab under the page.
  expect(shown()).toBe('Markets');
});
