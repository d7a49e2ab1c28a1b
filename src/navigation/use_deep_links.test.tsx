/*
 * Runs the app's navigation with fake timers and a mocked `Linking`. The invitation link arrives
 * first as the initial URL, then twice through the captured listener. The steps build on each
 * other: the sign-up form that the first link opens must still exist when the later links arrive.
 */
import { StackActions } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { LayerHost } from '@/components/overlays/layer_host';
import { appStore } from '@/stores';
import { StoresProvider } from '@/stores/context';
import { Navigation } from './navigation';
import { navigatorRef } from './routes/navigate_to';
import { useDeepLinks } from './use_deep_links';

const LINK = 'https://link.example/?promoCode=MAPLE';
const metrics = {
  frame: { x: 0, y: 0, width: 375, height: 812 },
  insets: { top: 0, left: 0, right: 0, bottom: 0 },
};

const App = () => {
  useDeepLinks();
  return <Navigation />;
};

const go = (step: () => unknown, ms: number) =>
  act(async () => {
    step();
    await jest.advanceTimersByTimeAsync(ms);
  });

test('an invitation link opens the sign-up screen over any other page, but never opens a second sign-up form', async () => {
  jest.useFakeTimers();
  jest.spyOn(Linking, 'getInitialURL').mockResolvedValue(LINK);
  const listen = jest.spyOn(Linking, 'addEventListener');
  await appStore.restored;
  render(
    <SafeAreaProvider initialMetrics={metrics}>
      <StoresProvider appStore={appStore}>
        <LayerHost>
          <App />
        </LayerHost>
      </StoresProvider>
    </SafeAreaProvider>,
  );
  const getVisibleRoute = () => navigatorRef.getCurrentRoute()?.name;
  // The wait of 2500 ms exceeds the longest delay before a link opens the sign-up screen, 1800 ms.
  await go(() => navigatorRef.navigate('SignIn'), 2500);
  expect(getVisibleRoute()).toBe('SignUp');

  const openLink = () => listen.mock.lastCall?.[1]({ url: LINK });
  fireEvent.changeText(screen.getByLabelText('First Name'), 'Zoe');
  await go(openLink, 2500);
  // A second form would be empty, so the typed name proves that the first one is still on top.
  expect(screen.getByLabelText('First Name')).toHaveProp('value', 'Zoe');
  // Covers the form, which stays open underneath.
  await go(() => navigatorRef.dispatch(StackActions.push('ForgotPassword')), 500);
  await go(openLink, 2500);
  expect(getVisibleRoute()).toBe('ForgotPassword');
});
