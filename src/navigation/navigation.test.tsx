import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { appStore } from '@/stores';
import { StoresProvider } from '@/stores/context';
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
        <Navigation />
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

test('a card above the tabs leads to a tab', async () => {
  await go(() => appStore.authStore.setIsAuthorized(true));
  await go(() => navigatorRef.navigate('Invite'));
  expect(cards()).toEqual(['Main', 'Invite']);
  await go(() => navigatorRef.navigate('Settings'));
  expect(shown()).toBe('Settings');
  expect(cards()).toEqual(['Main']);
});
