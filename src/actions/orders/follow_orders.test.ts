import { waitFor } from '@testing-library/react-native';
import { WebSocketManager } from '@/services/web_socket_manager';
import { appStore } from '@/stores';
import { openScreen } from '../../../test/open_screen';
import { followOrders } from './follow_orders';
import { sendOrder } from './send_order';

const app = openScreen({ as: 'olivia' });
const { authStore, tradingStore, userStore } = appStore;

beforeAll(() => {
  followOrders(appStore);
});

/** Reconnects to the engine. Returns a function that lists the methods of all requests since then, oldest first. */
async function reconnect() {
  const sent = jest.spyOn(WebSocketManager, 'send').mockClear();
  app.exchange.control.dropSockets();
  await waitFor(() => expect(authStore.isSocketSessionConnected).toBe(false));
  await app.connect();
  return () => sent.mock.calls.map(([method]) => method);
}

test('subscribes to account events before it loads the data that they change, so that it misses no change', async () => {
  const getMethods = await reconnect();
  expect(getMethods().slice(0, 5)).toEqual([
    'WebAuthenticateUser',
    'SubscribeAccountEvents',
    'GetAccountPositions',
    'GetOpenOrders',
    'GetOrderHistory',
  ]);
});

const createOrder = () => ({
  ...{ OMSId: 1, AccountId: userStore.accountId, InstrumentId: 1, Side: 0, OrderType: 2, TimeInForce: 1 },
  ...{ Quantity: '0.01', LimitPrice: '100000' },
});

/** Places an order that stays open, and waits until the app lists it. */
async function placeOrder() {
  await WebSocketManager.request('SendOrder', createOrder());
  await waitFor(() => expect(tradingStore.openOrders).toHaveLength(1));
}

test('notices a cancellation that happens while the engine refuses the subscription to account events', async () => {
  await placeOrder();
  app.exchange.control.refuse('SubscribeAccountEvents');
  await reconnect();
  await waitFor(() => expect(tradingStore.latestOrders).toBeDefined());
  app.exchange.control.cancelOrder('olivia');
  app.exchange.control.restore();
  await waitFor(() => expect(tradingStore.openOrders).toEqual([]), { timeout: 30_000 });
});

test('removes an order from the open orders on every screen when the user cancels it on another device', async () => {
  await placeOrder();
  app.exchange.control.cancelOrder('olivia');
  await waitFor(() => expect(tradingStore.openOrders).toEqual([]));
});

test('adds an order to the latest orders if it is placed while they are loading', async () => {
  const held = app.exchange.control.hold('GetOrderHistory');
  await reconnect();
  await placeOrder();
  (await held)();
  await waitFor(() => expect(tradingStore.latestOrders).toBeDefined());
  expect(tradingStore.latestOrders?.has(tradingStore.openOrders[0]?.OrderId ?? 0)).toBe(true);
});

test('lists and confirms an accepted order even if the engine refuses the subscription to account events', async () => {
  app.exchange.control.refuse('SubscribeAccountEvents');
  await reconnect();
  await waitFor(() => expect(tradingStore.latestOrders).toBeDefined());
  const count = tradingStore.openOrders.length;
  appStore.utilsStore.setTopNotification(null);
  expect(await sendOrder(appStore, createOrder())).toEqual({ kind: 'placed' });
  await waitFor(() => expect(tradingStore.openOrders).toHaveLength(count + 1));
  await waitFor(() =>
    expect(appStore.utilsStore.topNotification?.messageKey).toBe('advanced_trading:orders.placed'),
  );
});
