import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { type Exchange, startExchange } from 'local_exchange/server';
import { reaction } from 'mobx';
import { Alert, ScrollView } from 'react-native';
import type { PolicyType } from '@/api/enums/user';
import type { UserProfile } from '@/api/records/user';
import { Page } from '@/platform/page';
import type { AppStore } from '@/stores/app_store';

const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => undefined);
const navigation = { navigate: jest.fn(), goBack: jest.fn(), isFocused: () => true };
const action = jest.fn();

let exchange: Exchange;
let app: Awaited<ReturnType<typeof loadApp>>;
let appStore: AppStore;

/** The build settings are read while the modules load, so these load once the exchange stands. */
async function loadApp() {
  return {
    ...(await import('@/stores')),
    ...(await import('@/stores/context')),
    ...(await import('@/services/web_socket_manager')),
    ...(await import('../session/sign_in_with_password')),
    ...(await import('./policy_disclaimer')),
  };
}

beforeAll(async () => {
  exchange = await startExchange({ frozen: true });
  Object.assign(process.env, { API_URL: exchange.apiUrl, ALPHA_POINT_WS_HOST: exchange.wsHost });
  app = await loadApp();
  appStore = app.appStore;
  reaction(
    () => appStore.authStore.updatingCaptchaCount,
    () => appStore.authStore.setCaptcha('a person'),
  );
  app.WebSocketManager.initConnection();
  await app.signInWithPassword(appStore, { userName: 'liam', password: 'Maple2027!' });
});
afterAll(async () => {
  app.WebSocketManager.reset();
  await exchange.stop();
});

const pending = () => appStore.userStore.userData?.unacknowledgedPolicies;

function open(unacknowledgedPolicies: PolicyType[], policies = unacknowledgedPolicies) {
  jest.clearAllMocks();
  exchange.control.restore();
  appStore.userStore.setUserData({ ...(appStore.userStore.userData as UserProfile), unacknowledgedPolicies });
  const route = { key: 'policies', name: 'PolicyDisclaimer', params: { policies, action } };
  render(
    <NavigationContext value={navigation as never}>
      <NavigationRouteContext value={route}>
        <app.StoresProvider appStore={appStore}>
          <app.PolicyDisclaimer />
        </app.StoresProvider>
      </NavigationRouteContext>
    </NavigationContext>,
  );
}

const scrollView = () => screen.UNSAFE_getByType(ScrollView);

/** Lays a document out in a window that is 500 points high. */
async function layOut(height: number) {
  const page = await waitFor(() => screen.UNSAFE_getByType(Page));
  fireEvent(scrollView(), 'layout', { nativeEvent: { layout: { height: 500 } } });
  act(() => page.props.onHeight(height));
}
const button = () => screen.queryByRole('button', { name: /continue/i });
const press = async () => {
  fireEvent.press(button() as never);
  await act(() => new Promise((resolve) => setTimeout(resolve, 100)));
};

test('each document is agreed to once its end was seen, and a refused agreement holds the person there', async () => {
  open(['RISK_DISCLOSURE', 'COOKIES_CONSENT', 'API_POLICY'], ['COOKIES_CONSENT', 'RISK_DISCLOSURE']);
  screen.getByText('DISCLAIMER 1 OF 2');
  await layOut(1200);
  expect(button()).toBeNull();
  const scroll = (y: number) => fireEvent.scroll(scrollView(), { nativeEvent: { contentOffset: { y } } });
  scroll(690);
  expect(button()).toBeNull();
  scroll(700);

  exchange.control.refuse('acknowledgePolicies');
  await press();
  expect(alert.mock.calls).toEqual([['', 'Error', undefined]]);
  screen.getByText('DISCLAIMER 1 OF 2');

  exchange.control.restore();
  await press();
  screen.getByText('DISCLAIMER 2 OF 2');
  expect(button()).toBeNull();
  await layOut(300);
  await press();
  expect(action).toHaveBeenCalledTimes(1);
  // the back end's own list follows
  await waitFor(() => expect(pending()).toEqual(['WITHDRAWAL_CRYPTO_RISK_DISCLOSURE']), { timeout: 3000 });
});

test('the withdrawal risk leaves the record, and the withdrawal goes on, only once the back end knows', async () => {
  open(['PRIVACY_POLICY', 'WITHDRAWAL_CRYPTO_RISK_DISCLOSURE'], ['WITHDRAWAL_CRYPTO_RISK_DISCLOSURE']);
  await layOut(300);
  await press();
  const [[name, { action: agree }]] = navigation.navigate.mock.calls;
  expect(name).toBe('AgreeWithdrawal');

  exchange.control.refuse('acknowledgePolicies');
  expect(await act(() => agree())).toBe(false);
  expect(alert).toHaveBeenCalledTimes(1);
  expect(pending()).toHaveLength(2);
  expect(action).not.toHaveBeenCalled();

  exchange.control.restore();
  expect(await act(() => agree())).toBe(true);
  expect(pending()).toEqual(['PRIVACY_POLICY']);
  expect(action).toHaveBeenCalledTimes(1);
});

test('where nothing is left to agree to, what was asked for goes on at once', () => {
  open([], ['WITHDRAWAL_CRYPTO_RISK_DISCLOSURE']);
  expect(action).toHaveBeenCalledTimes(1);
});
