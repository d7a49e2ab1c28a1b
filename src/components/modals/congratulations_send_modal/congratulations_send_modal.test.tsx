/*
 * Runs the modal and the app's stores against a local exchange and checks that open orders and
 * banners follow the engine. The exchange has to start first, then its addresses go into the
 * environment, and only then are the app's modules loaded. One connection, one account and one set
 * of stores serve the whole test, so each step builds on the orders that the earlier steps left.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { type Exchange, startExchange } from 'local_exchange/server';
import type { AppStore } from '@/stores/app_store';

// Replaces Jest's default limit of five seconds, as the hooks start a server and load the app.
jest.setTimeout(30_000);

const OMSId = 1;

let exchange: Exchange;
/**
 * The type comes from `loadApp`, because an ordinary import would load the modules before the
 * settings exist.
 */
let app: Awaited<ReturnType<typeof loadApp>>;
let appStore: AppStore;
/**
 * `signIn` fills this in and `bid` reads it when called, so no bid can be built before a sign-in.
 */
let AccountId: number;

/** The build settings are read while the modules load, so these load once the exchange stands. */
async function loadApp() {
  return {
    ...(await import('@/stores')),
    ...(await import('@/stores/context')),
    ...(await import('@/services/web_socket_manager')),
    ...(await import('./congratulations_send_modal')),
  };
}

const ask = <Reply,>(...request: Parameters<typeof app.WebSocketManager.request>) =>
  act(() => app.WebSocketManager.request<Reply>(...request));

async function signIn() {
  await new Promise<void>((opened) => app.WebSocketManager.initConnection(opened));
  const { User } = await ask<{ User: { AccountId: number } }>('AuthenticateUser', {
    UserName: 'olivia',
    Password: 'Maple2027!',
  });
  AccountId = User.AccountId;
  act(() => {
    appStore.userStore.setAccountId(AccountId);
    appStore.authStore.setIsAuthorized(true);
  });
  await ask('SubscribeAccountEvents', { OMSId, AccountId });
}

beforeAll(async () => {
  exchange = await startExchange({ frozen: true });
  Object.assign(process.env, { API_URL: exchange.apiUrl, ALPHA_POINT_WS_HOST: exchange.wsHost });
  app = await loadApp();
  appStore = app.appStore;
});
afterAll(async () => {
  app.WebSocketManager.reset();
  await exchange.stop();
});

const bid = (LimitPrice: number, more = {}) => ({
  ...{ OMSId, AccountId, InstrumentId: 1, Side: 0, OrderType: 2, TimeInForce: 1, Quantity: 0.01 },
  LimitPrice,
  ...more,
});
const openPrices = () => appStore.tradingStore.openOrders.map((order) => order.Price);
const announced = (text: string) =>
  waitFor(() => expect(appStore.utilsStore.topNotification?.messageKey).toBe(text));
const clear = () => act(() => appStore.utilsStore.setTopNotification(null));

// Signing out drops the gateway's listeners, so the later steps pass only if the component
// subscribes again. The newest order comes first: bids of 50,000 and 40,000 give [40,000, 50,000],
// and replacing the 50,000 gives [60,000, 40,000].
test('open orders follow the engine, also after a new sign-in, and a banner leads to its order', async () => {
  render(
    <app.StoresProvider appStore={appStore}>
      <app.CongratulationsSendModal />
    </app.StoresProvider>,
  );
  await signIn();
  act(() => app.WebSocketManager.logOut());
  await signIn();

  const first = await ask<{ OrderId: number }>('SendOrder', bid(50_000));
  await ask('SendOrder', bid(40_000));
  await announced('Order successfully placed');
  expect(openPrices()).toEqual([40_000, 50_000]);

  clear();
  await ask('CancelReplaceOrder', bid(60_000, { OrderIdToReplace: first.OrderId }));
  await announced('Order successfully edited');
  expect(openPrices()).toEqual([60_000, 40_000]);

  act(() => appStore.utilsStore.topNotification?.callback?.());
  screen.getByText('Limit Buy');
  fireEvent.press(screen.getByText('Ok'));

  await ask('CancelOrder', { OMSId, AccountId, OrderId: appStore.tradingStore.openOrders[1].OrderId });
  await waitFor(() => expect(openPrices()).toEqual([60_000]));

  // what happens on another account doesn't concern the one that is shown
  clear();
  // `bid` still uses the account that signed in, so its events now belong to an account that isn't
  // shown.
  act(() => appStore.userStore.setAccountId(AccountId + 1));
  await ask('SendOrder', bid(30_000));
  expect(openPrices()).toEqual([60_000]);
  expect(appStore.utilsStore.topNotification).toBeNull();
});
