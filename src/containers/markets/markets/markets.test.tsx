import { act, render, waitFor } from '@testing-library/react-native';
import { type Exchange, startExchange } from 'local_exchange/server';
import { reaction } from 'mobx';
import { observer } from 'mobx-react-lite';
import type { WebConfig } from '@/config/web_config';
import type { AppStore } from '@/stores/app_store';

jest.setTimeout(30_000);

let exchange: Exchange;
let app: Awaited<ReturnType<typeof loadApp>>;
let appStore: AppStore;

const loadApp = async () => ({
  ...(await import('@/config/qova_config')),
  ...(await import('@/services/rest_api_service')),
  ...(await import('@/services/web_socket_manager')),
  ...(await import('@/stores')),
  ...(await import('@/stores/context')),
  ...(await import('./account_start')),
  ...(await import('./toggle_favorite')),
  ...(await import('./use_account_start')),
});

beforeAll(async () => {
  exchange = await startExchange({ frozen: true });
  process.env.API_URL = exchange.apiUrl;
  process.env.ALPHA_POINT_WS_HOST = exchange.wsHost;
  app = await loadApp(); // the transports read their addresses when they are loaded
  appStore = app.appStore;
  await signIn();
});
beforeEach(() => exchange.control.restore());
afterAll(() => {
  app.WebSocketManager.reset();
  return exchange.stop();
});

async function connect() {
  const { WebSocketManager } = app;
  await new Promise<void>((opened) => WebSocketManager.initConnection(opened));
  return WebSocketManager.request<{ SessionToken: string; User: { AccountId: number } }>('AuthenticateUser', {
    UserName: 'olivia',
    Password: 'Maple2027!',
  });
}

async function signIn() {
  const { QOVA_CONFIG, RestApiService } = app;
  const config = (await RestApiService.publicApi.publicGetWebConfig())?.data as WebConfig;
  QOVA_CONFIG.setProducts(config.products);
  QOVA_CONFIG.setInstruments(config.instruments);
  const session = await connect();
  const reply = await RestApiService.authApi.authSignIn({ token: session.SessionToken } as never, {
    headers: { authorization: 'captcha' },
  });
  RestApiService.setToken2(reply?.data.accessToken ?? '');
  appStore.userStore.setUserInfo(session.User);
  appStore.authStore.setIsAuthorized(true);
}

const changed = (value: () => unknown) =>
  new Promise<void>((done) => {
    const release = reaction(value, () => {
      release();
      done();
    });
  });

test('a market list that fails keeps neither the person nor their balances from being followed', async () => {
  const { marketStore, userStore } = appStore;
  const { accountId } = userStore;
  exchange.control.refuse('marketsGetMarketsForMobileApp');
  const known = Promise.all([changed(() => userStore.userData), changed(() => userStore.accountPositions)]);
  userStore.getAccountPosition(accountId);
  await app.loadAccount(appStore, accountId);
  await known;
  expect(marketStore.marketsMobile).toEqual([]);
  expect(userStore.userData?.firstName).toBe('Olivia');

  const traded = changed(() => userStore.accountPositions);
  const order = { InstrumentId: 1, Side: 0, OrderType: 1, TimeInForce: 1, Quantity: '0.01' };
  await app.WebSocketManager.request('SendOrder', { OMSId: 1, AccountId: accountId, ...order });
  await traded;
});

test('a favourite moves to the top once the back end has it, and not before', async () => {
  const { marketStore, userStore, utilsStore } = appStore;
  await app.loadAccount(appStore, userStore.accountId);
  const favorites = () =>
    marketStore.marketsMobile.filter((row) => row.isFavorite).map((row) => row.instrumentId);
  const toggle = async (instrumentId: number) => {
    const row = marketStore.marketsMobile.find((market) => market.instrumentId === instrumentId);
    if (row) await app.toggleFavorite(appStore, row);
    expect(utilsStore.isLoaderVisible).toBe(false);
    return favorites();
  };
  expect(favorites()).toEqual([1, 3]);

  exchange.control.refuse('userUpdateUserInfo');
  expect(await toggle(4)).toEqual([1, 3]);
  expect(userStore.userData?.favoriteInstruments).toEqual([1, 3]);

  exchange.control.restore();
  expect(await toggle(4)).toEqual([1, 4, 3]);
  expect(marketStore.marketsMobile.slice(0, 3).every((row) => row.isFavorite)).toBe(true);
  expect(await toggle(1)).toEqual([4, 3]);
});

test('balances are read again after a lost connection, and none passes for those of another account', async () => {
  const { authStore, userStore } = appStore;
  const { accountId } = userStore;
  const Started = observer(() => {
    app.useAccountStart();
    return null;
  });
  const { unmount } = render(
    <app.StoresProvider appStore={appStore}>
      <Started />
    </app.StoresProvider>,
  );
  await waitFor(() => expect(userStore.accountPositions).not.toEqual([]));

  exchange.control.dropSockets();
  await waitFor(() => expect(authStore.isSocketSessionConnected).toBe(false));
  const { accountPositions } = userStore;
  await act(connect);
  await waitFor(() => expect(userStore.accountPositions).not.toBe(accountPositions));

  exchange.control.silence('GetAccountPositions');
  act(() => userStore.setAccountId(accountId + 1));
  expect(userStore.accountPositions).toEqual([]);
  unmount();
  userStore.setAccountId(accountId);
});
