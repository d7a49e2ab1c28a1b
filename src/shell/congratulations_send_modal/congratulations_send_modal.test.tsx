/*
 * Runs the order modal against a test exchange, with requests sent over the app's own socket
 * manager. The engine's reports reach the store through `followOrders`, which leads to a banner,
 * and the banner's callback opens the modal. The tests share one store and one account, so their
 * order matters: the first leaves a limit order at 60,000 open, and the last expects to find
 * exactly that one.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { followOrders } from '@/actions/orders/follow_orders';
import { WebSocketManager } from '@/services/web_socket_manager';
import { appStore } from '@/stores';
import { openScreen } from '../../../test/open_screen';
import { CongratulationsSendModal } from './congratulations_send_modal';

const OMSId = 1;
const PLACED = 'advanced_trading:orders.placed';

const app = openScreen({ as: 'olivia' });

/**
 * Read at call time, because the last test switches the account.
 */
const AccountId = () => appStore.userStore.accountId;
/**
 * `more` is spread last, so its fields replace the defaults: `order({ OrderType: 1 })` overrides
 * the 2.
 */
const order = <More extends object>(more: More) => ({
  ...{ OMSId, AccountId: AccountId(), InstrumentId: 1 },
  ...{ Side: 0, OrderType: 2, TimeInForce: 1, Quantity: '0.01' },
  ...more,
});
/**
 * `act` flushes the React updates that a response causes before the test goes on.
 */
const sendRequest: typeof WebSocketManager.request = (...request) =>
  act(() => WebSocketManager.request(...request));
const openPrices = () => appStore.tradingStore.openOrders.map(({ Price }) => Price);
/**
 * Compares the translation key, not the displayed text.
 */
const waitForBanner = (text: string) =>
  waitFor(() => expect(appStore.utilsStore.topNotification?.messageKey).toBe(text));
const clear = () => act(() => appStore.utilsStore.setTopNotification(null));
const tapBanner = () => act(() => appStore.utilsStore.topNotification?.callback?.());

// Later tests need the order updates to be followed already, so this waits until the first load
// has filled `latestOrders`.
beforeAll(async () => {
  followOrders(appStore);
  await waitFor(() => expect(appStore.tradingStore.latestOrders).toBeDefined());
});
// A banner left by the previous test would satisfy `waitForBanner(PLACED)` at once, before the new
// order has been reported.
beforeEach(clear);

test('updates the list of open orders when the engine reports a change', async () => {
  app.show(<CongratulationsSendModal />);
  const first = await sendRequest('SendOrder', order({ LimitPrice: '50000' }));
  await sendRequest('SendOrder', order({ LimitPrice: '40000' }));
  await waitForBanner(PLACED);
  expect(openPrices()).toEqual([40_000, 50_000]);

  clear();
  await sendRequest(
    'CancelReplaceOrder',
    order({ LimitPrice: '60000', OrderIdToReplace: first.OrderId ?? 0 }),
  );
  await waitForBanner('advanced_trading:orders.edited');
  // The engine reports the old version of the edited order as cancelled. The app therefore loads the open orders again.
  await waitFor(() => expect(openPrices()).toEqual([40_000, 60_000]));
  tapBanner();
  screen.getByText('Order successfully edited');
  screen.getByText('Limit Buy');
  fireEvent.press(screen.getByText('Ok'));

  // The first entry is the order at 40,000, as checked above, so cancelling it leaves the one at
  // 60,000.
  const [oldest] = appStore.tradingStore.openOrders;
  await sendRequest('CancelOrder', { OMSId, AccountId: AccountId(), OrderId: oldest?.OrderId ?? 0 });
  await waitFor(() => expect(openPrices()).toEqual([60_000]));
});

test('shows the total quantity and the average price of an order that was filled by several trades', async () => {
  app.show(<CongratulationsSendModal />);
  // The order is larger than the quantity at the best price level of the order book, so several trades are needed to
  // fill it.
  const quantity = 1.5;
  await sendRequest('SendOrder', order({ OrderType: 1, InstrumentId: 2, Quantity: String(quantity) }));
  await waitForBanner(PLACED);
  tapBanner();
  screen.getByText('1.5 ETH');
  const [whole] = await sendRequest('GetOrderHistory', { OMSId, AccountId: AccountId() });
  // The expected average is cut to whole cents, not rounded: 4,500.028 for 1.5 ETH gives
  // 3,000.0186…, which becomes 300,001 cents and then 3,000.01.
  const cents = Math.floor(((whole?.GrossValueExecuted ?? 0) / quantity) * 100) / 100;
  screen.getByText(`${cents.toLocaleString('en')} CAD`);
});

test('shows the stop price of a stop order', async () => {
  app.show(<CongratulationsSendModal />);
  const { OrderId = 0 } = await sendRequest(
    'SendOrder',
    order({ Side: 1, OrderType: 3, StopPrice: '90000' }),
  );
  await waitForBanner(PLACED);
  tapBanner();
  screen.getByText('90,000.00 CAD');
  fireEvent.press(screen.getByRole('button', { name: /^ok$/i }));
  // Removes the stop order again, since the last test expects a single open order.
  await sendRequest('CancelOrder', { OMSId, AccountId: AccountId(), OrderId });
});

test('shows "Order filled" when an open order has been filled', async () => {
  app.show(<CongratulationsSendModal />);
  await sendRequest('SendOrder', order({ LimitPrice: '128450' }));
  await waitForBanner(PLACED);
  clear();
  app.exchange.control.fillOrder('olivia');
  await waitForBanner('advanced_trading:orders.filled');
  tapBanner();
  screen.getByText('Order filled');
});

test('reloads the open orders after a reconnection', async () => {
  app.show(<CongratulationsSendModal />);
  await waitFor(() => expect(openPrices()).toEqual([60_000]));
  app.exchange.control.dropSockets();
  // The list may be emptied once the connection is really gone. Without emptying it, the check
  // after `connect` would pass on the old list and prove no reload.
  await waitFor(() => expect(appStore.authStore.isSocketSessionConnected).toBe(false));
  // Simulates an order that was placed while the app was disconnected.
  act(() => appStore.tradingStore.setOpenOrders([]));
  await app.connect();
  await waitFor(() => expect(openPrices()).toEqual([60_000]));

  // After the user has switched to another account, the app must ignore orders of the previous account.
  const here = AccountId();
  act(() => appStore.userStore.setAccountId(here + 1));
  clear();
  // `AccountId` comes after the spread, so the order goes to the previous account and not to `here
  // + 1`.
  await sendRequest('SendOrder', { ...order({ LimitPrice: '30000' }), AccountId: here });
  expect(openPrices()).toEqual([]);
  expect(appStore.utilsStore.topNotification).toBeNull();
});
