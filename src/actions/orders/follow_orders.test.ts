import { waitFor } from '@testing-library/react-native';
import { WebSocketManager } from '@/services/web_socket_manager';
import { appStore } from '@/stores';
import { openScreen } from '../../../test/open_screen';
import { followOrders } from './follow_orders';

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

test('subscribes to account events again if the engine refuses the first request', async () => {
  app.exchange.control.refuse('SubscribeAccountEvents');
  const getMethods = await reconnect();
  const countRequests = () => getMethods().filter((method) => method === 'SubscribeAccountEvents').length;
  await waitFor(() => expect(tradingStore.latestOrders).toBeDefined());
  app.exchange.control.restore();
  await waitFor(() => expect(countRequests()).toBe(2), { timeout: 30_000 });
});

test('removes an order from the open orders on every screen when the user cancels it on another device', async () => {
  const place = { OMSId: 1, AccountId: userStore.accountId, InstrumentId: 1 };
  const order = { Side: 0, OrderType: 2, TimeInForce: 1, Quantity: '0.01', LimitPrice: '100000' };
  await WebSocketManager.request('SendOrder', { ...place, ...order });
  await waitFor(() => expect(tradingStore.openOrders).toHaveLength(1));
  app.exchange.control.cancelOrder('olivia');
  await waitFor(() => expect(tradingStore.openOrders).toEqual([]));
});
