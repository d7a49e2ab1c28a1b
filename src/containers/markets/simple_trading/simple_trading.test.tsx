import {
  createNavigationContainerRef,
  createNavigatorFactory,
  NavigationContainer,
  StackRouter,
  useNavigationBuilder,
} from '@react-navigation/native';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { type Exchange, startExchange } from 'local_exchange/server';
import { Alert } from 'react-native';
import type { UserProfile } from '@/api/records/user';
import type { WebConfig } from '@/config/web_config';
import type { AppStore } from '@/stores/app_store';

jest.setTimeout(30_000);

const OMSId = 1;
const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => undefined);

let exchange: Exchange;
let app: Awaited<ReturnType<typeof loadApp>>;
let appStore: AppStore;
let AccountId: number;
let user: UserProfile;
/** The engine methods that were asked for, oldest first. */
let asked: string[] = [];

/** The build settings are read while the modules load, so these load once the exchange stands. */
async function loadApp() {
  return {
    ...(await import('@/stores')),
    ...(await import('@/stores/context')),
    ...(await import('@/services/rest_api_service')),
    ...(await import('@/services/web_config_loader')),
    ...(await import('@/services/web_socket_manager')),
    ...(await import('./simple_trading')),
  };
}

/** Shows the screen on top and nothing else. */
const { Navigator, Screen } = createNavigatorFactory((props: Parameters<typeof useNavigationBuilder>[1]) => {
  const { state, descriptors, NavigationContent } = useNavigationBuilder(StackRouter, props);
  return <NavigationContent>{descriptors[state.routes[state.index].key].render()}</NavigationContent>;
})();
const navigation = createNavigationContainerRef();

const ask = <Reply,>(...request: Parameters<typeof app.WebSocketManager.request>) =>
  act(() => app.WebSocketManager.request<Reply>(...request));

async function connect(hearsEvents = true) {
  await new Promise<void>((opened) => app.WebSocketManager.initConnection(opened));
  const session = await ask<{ SessionToken: string; User: { AccountId: number } }>('AuthenticateUser', {
    UserName: 'olivia',
    Password: 'Maple2027!',
  });
  AccountId = session.User.AccountId;
  if (hearsEvents) await ask('SubscribeAccountEvents', { OMSId, AccountId });
  return session.SessionToken;
}

async function disconnect() {
  exchange.control.dropSockets();
  await waitFor(() => expect(appStore.authStore.isSocketSessionConnected).toBe(false));
}

const orders = () => ask<object[]>('GetOrderHistory', { OMSId, AccountId });

beforeAll(async () => {
  exchange = await startExchange({ frozen: true });
  Object.assign(process.env, { API_URL: exchange.apiUrl, ALPHA_POINT_WS_HOST: exchange.wsHost });
  app = await loadApp();
  appStore = app.appStore;
  const { publicApi, authApi, userApi, setToken2 } = app.RestApiService;
  const storage = { get: async () => null, set: async () => undefined };
  const fetchConfig = async () => (await publicApi.publicGetWebConfig())?.data as WebConfig;
  await app.loadWebConfig({ storage, fetchConfig, later: () => undefined });
  const headers = { authorization: 'captcha' };
  const signedIn = await authApi.authSignIn({ token: await connect() } as never, { headers });
  setToken2(signedIn?.data.accessToken ?? '');
  user = (await userApi.userGetUserAndVerificationTicket())?.data as UserProfile;

  const send = app.WebSocketManager.send.bind(app.WebSocketManager);
  jest.spyOn(app.WebSocketManager, 'send').mockImplementation((method, payload) => {
    asked.push(method);
    send(method, payload);
  });
});
afterAll(async () => {
  app.WebSocketManager.reset();
  await exchange.stop();
});

afterEach(() => exchange.control.restore());

async function start(disableTradeConfirmation = false, params = {}) {
  alert.mockClear();
  if (!appStore.authStore.isSocketSessionConnected) await connect();
  const { userStore, authStore, utilsStore } = appStore;
  authStore.setIsAuthorized(true);
  userStore.setAccountId(AccountId);
  userStore.setUserData({ ...user, disableTradeConfirmation });
  userStore.setAccountPosition(await ask('GetAccountPositions', { OMSId, AccountId }));
  utilsStore.setTopNotification(null);
  asked = [];
  const routes = [{ name: 'Markets' }, { name: 'SimpleTrading', params }];
  render(
    <app.StoresProvider appStore={appStore}>
      <NavigationContainer ref={navigation} initialState={{ routes }}>
        <Navigator>
          <Screen name="Markets">{() => null}</Screen>
          <Screen name="SimpleTrading" component={app.SimpleTrading} />
        </Navigator>
      </NavigationContainer>
    </app.StoresProvider>,
  );
}

async function open(...options: Parameters<typeof start>) {
  await start(...options);
  await waitFor(() => expect(appStore.tradingStore.lvl2Data.length).toBeGreaterThan(10));
}

const amount = (symbol: string): string => screen.getByLabelText(`Order size in ${symbol}`).props.value;
const type = (text: string, symbol = 'BTC') =>
  fireEvent.changeText(screen.getByLabelText(`Order size in ${symbol}`), text);
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const closed = () => waitFor(() => expect(navigation.getCurrentRoute()?.name).toBe('Markets'));
const told = (text: string) =>
  waitFor(() =>
    expect(alert.mock.calls.map((call) => call.join(' '))).toContainEqual(expect.stringContaining(text)),
  );
const unblocked = () => waitFor(() => expect(appStore.utilsStore.isAppBlocked).toBe(false));

/** Answers the dialog on top. */
const dismiss = () => act(async () => alert.mock.lastCall?.[2]?.[0].onPress?.());

const loseNextFrame = () =>
  jest.mocked(app.WebSocketManager.send).mockImplementationOnce(() => {
    app.WebSocketManager.eventIdentifier += 2;
  });

test('two quick presses buy once, and the screen closes', async () => {
  await open();
  const before = await orders();
  type('0.01');
  const button = screen.getByRole('button', { name: 'Buy BTC' });
  fireEvent.press(button);
  fireEvent.press(button);
  expect(appStore.utilsStore.isAppBlocked).toBe(true);
  await closed();
  await unblocked();
  expect(await orders()).toHaveLength(before.length + 1);
  expect(alert).not.toHaveBeenCalled();
});

test('a confirmation names fee and income, and is asked for until it is turned off', async () => {
  await open(true, { activeTabIndex: 1 });
  type('0.01');
  const total = Number(amount('CAD').replace(',', ''));
  press('Sell BTC');
  await screen.findByText('Confirm Selling');
  expect(asked).not.toContain('SendOrder');
  screen.getByText('0.01 BTC');
  const received = screen.getByText(/^~ .* CAD$/).props.children.replace(/[^\d.]/g, '');
  expect(Number(received)).toBeCloseTo(total * 0.998, 1);

  // "disable" asks for the confirmation: turning it off makes it false
  fireEvent.press(screen.getByRole('checkbox'));
  fireEvent.press(screen.getByText('Confirm Selling'));
  await closed();
  await waitFor(() => expect(appStore.userStore.userData?.disableTradeConfirmation).toBe(false));
});

test('a confirmation that stays open follows the market', async () => {
  await open(true, { active: 'SOL' });
  type('1', 'SOL');
  press('Buy SOL');
  await screen.findByText('Confirm Buying');
  exchange.control.publish('SOL/CAD', 500);
  const moved = await screen.findAllByText(/^5\d\d(\.\d+)? CAD$/, undefined, { timeout: 5000 });
  expect(moved).toHaveLength(2); // price and total
});

test.each([
  ['buy', 0, 'Buy BTC', 'Rejected. Market is closed'],
  ['sale', 1, 'Sell BTC', 'Rejected Market is closed'],
])('a refused %s is explained once, and what was typed stays', async (_, activeTabIndex, button, message) => {
  await open(false, { activeTabIndex });
  exchange.control.refuse('SendOrder', 'Market is closed');
  type('0.01');
  press(button);
  await told(message);
  await unblocked();
  expect(alert).toHaveBeenCalledTimes(1);
  expect(amount('BTC')).toBe('0.01');
});

test('a refused sale is explained also when no event tells of it', async () => {
  await disconnect();
  await act(() => connect(false));
  await open(false, { activeTabIndex: 1 });
  act(() => appStore.userStore.setAccountPosition([{ ProductId: 1, Amount: 1, Hold: 0 }]));
  type('0.5'); // more than there is
  press('Sell BTC');
  await told('Rejected. Not Enough Funds');
  await disconnect();
});

test('a book that can not be followed again has no price', async () => {
  await open();
  type('0.01');
  exchange.control.refuse('SubscribeLevel2');
  await disconnect();
  await act(connect);
  await screen.findByRole('button', { name: 'Exceeds limit' });
});

test('a buy beyond the investment limit is explained by its sheet alone', async () => {
  exchange.control.publish('DOGE/CAD', 8);
  await open(false, { active: 'DOGE' });
  exchange.control.refuse('SendOrder');
  type('100', 'DOGE');
  press('Buy DOGE');
  await screen.findByText('Investment limit exceeded');
  expect(alert).not.toHaveBeenCalled();
});

test.each([
  ['was placed', true],
  ['never arrived', false],
])('an order that lost its reply and %s is looked up, not sent again', async (_, hasArrived) => {
  await open();
  const before = await orders();
  if (hasArrived) exchange.control.silence('SendOrder');
  else loseNextFrame();
  type('0.01');
  press('Buy BTC');
  await orders();
  exchange.control.dropSockets();
  await told('Order status unknown');
  await unblocked();
  await dismiss();
  press('Buy BTC');
  await act(connect);
  if (hasArrived) await closed();
  else await told('Order not placed');
  expect(await orders()).toHaveLength(before.length + Number(hasArrived));
});

test('without a connection a press sends nothing, then or later, and says so', async () => {
  await open();
  const before = await orders();
  type('0.01');
  await disconnect();
  press('Buy BTC');
  await told('Your order was not sent');
  await act(connect);
  expect(await orders()).toHaveLength(before.length);
});

test("an amount typed before the book came gets its price, and another market's book changes nothing", async () => {
  exchange.control.delay('SubscribeLevel2', 300);
  await start();
  type('0.01');
  expect(amount('CAD')).toBe('');
  await waitFor(() => expect(amount('CAD')).toMatch(/^\d,\d{3}/));
  const book = appStore.tradingStore.lvl2Data;
  await act(() => ask('SubscribeLevel2', { OMSId, InstrumentId: 3, Depth: 50 }));
  expect(appStore.tradingStore.lvl2Data).toBe(book);
});
