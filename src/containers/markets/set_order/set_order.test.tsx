import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { UserProfile } from '@/api/records/user';
import { OrderSide, OrderType } from '@/services/trading/order_vocabulary';
import { WebSocketManager } from '@/services/web_socket_manager';
import { appStore } from '@/stores';
import { openScreen } from '../../../../test/open_screen';
import { silenceOrders } from '../../../../test/silence_orders';
import { SetOrder } from './set_order';

const app = openScreen({ as: 'olivia' });

const type = (name: string, text: string) => fireEvent.changeText(screen.getByLabelText(name), text);
const amount = (name: string) => screen.getByLabelText(name).props.value;
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

async function open(orderType: OrderType, needsConfirmation: boolean) {
  const { tradingStore, userStore } = appStore;
  const user = userStore.userData as UserProfile;
  // Despite its name, `disableTradeConfirmation` is true if the user wants to confirm orders.
  act(() => userStore.setUserData({ ...user, disableTradeConfirmation: needsConfirmation }));
  await act(() => userStore.loadPositions(userStore.accountId));
  app.show(<SetOrder />, { instrumentId: 1, side: OrderSide.Buy, orderType });
  await waitFor(() => expect(tradingStore.lvl2Data.length).toBeGreaterThan(10));
}

test("shows the fee in the confirmation of a limit order that the order book can't fill", async () => {
  await open(OrderType.Limit, true);
  type('Order Size (BTC)', '900');
  type('Limit Price (CAD)', '10');
  await screen.findByText('1.8 BTC');
  press('Place Order');
  await screen.findByText('Confirm Buying');
  screen.getByText('1.8 BTC');
});

test('fills in the size of a market order by total as soon as the order book has enough offers', async () => {
  await open(OrderType.Market, true);
  type('Order Value (CAD)', '90000000');
  expect(amount('Order Size (BTC)')).toBe('');
  const { book } = appStore.tradingStore;
  act(() => book.setLvl2Data(book.lvl2Data.map((row) => ({ ...row, Quantity: 1000 }))));
  expect(amount('Order Size (BTC)')).toMatch(/^\d{3}\.\d+$/);
});

test('allows a market order again, and shows its fee, after the order book was empty for a while', async () => {
  await open(OrderType.Market, true);
  type('Order Size (BTC)', '0.001');
  await screen.findByText('0.000002 BTC');
  const { book } = appStore.tradingStore;
  const offers = book.lvl2Data;
  act(() => book.setLvl2Data([]));
  await screen.findByText('Exceeds limit', {}, { timeout: 3000 });
  expect(screen.queryByText('0.000002 BTC')).not.toBeOnTheScreen();
  act(() => book.setLvl2Data(offers));
  await screen.findByText('0.000002 BTC', {}, { timeout: 3000 });
  expect(screen.getByRole('button', { name: 'Buy BTC' })).toBeEnabled();
});

test('keeps the amounts of a market order up to date without new fee requests if the user has switched off confirmations', async () => {
  app.exchange.control.publish('BTC/CAD', 100_000);
  await open(OrderType.Market, false);
  type('Order Value (CAD)', '1000');
  await screen.findByText(/^~ 0\.0099\d* BTC$/);
  const request = jest.spyOn(WebSocketManager, 'request');
  app.exchange.control.publish('BTC/CAD', 200_000);
  await waitFor(() => expect(amount('Order Size (BTC)')).toMatch(/^0\.0049/), { timeout: 3000 });
  screen.getByText(/^~ 0\.0049\d* BTC$/); // the received amount
  expect(amount('Order Value (CAD)')).toBe('1,000');
  expect(request.mock.calls.some(([method]) => method === 'GetOrderFee')).toBe(false);
});

test.each([
  ['Buy BTC', OrderType.Market, false],
  ['Place Order', OrderType.Limit, false],
  ['Place Order', OrderType.Limit, true],
])(
  "empties the form after the user has pressed %s, so that the order can't be sent again",
  async (button, orderType, needsConfirmation) => {
    await open(orderType, needsConfirmation);
    const request = jest.spyOn(WebSocketManager, 'request');
    const sent = () => request.mock.calls.filter(([method]) => method === 'SendOrder');
    type('Order Size (BTC)', '0.001');
    if (orderType === OrderType.Limit) type('Limit Price (CAD)', '100000');
    app.exchange.control.delay('SendOrder', 1200); // lets prices change before the engine replies to the order
    press(button);
    if (needsConfirmation) fireEvent.press(await screen.findByText('Confirm Buying'));
    await waitFor(() => expect(amount('Order Size (BTC)')).toBe(''), { timeout: 4000 });
    press(button);
    expect(sent()).toHaveLength(1);
  },
);

test.each([
  ['without', false],
  ['with', true],
])(
  'empties the form when an order whose reply was lost turns out to be placed, even if the user has pressed "Place Order" again: %s confirmation',
  async (_, needsConfirmation) => {
    await open(OrderType.Limit, needsConfirmation);
    type('Order Size (BTC)', '0.002');
    type('Limit Price (CAD)', '100000');
    silenceOrders(app.exchange);
    const request = jest.spyOn(WebSocketManager, 'request');
    press('Place Order');
    if (needsConfirmation) fireEvent.press(await screen.findByText('Confirm Buying'));
    await waitFor(() => expect(request.mock.calls.some(([method]) => method === 'SendOrder')).toBe(true));
    // The exchange handles one request after the other. Once it has sent the balances, it has also received the order.
    await act(() => appStore.userStore.loadPositions(appStore.userStore.accountId));
    app.exchange.control.dropSockets();
    await waitFor(() => expect(app.alert.mock.lastCall?.[0]).toBe('Order status unknown'));
    // Delay the reply with which the app finds out whether the order was placed.
    app.exchange.control.delay('GetOrderHistory', 1000);
    await app.pressAlert();
    await app.connect();
    await waitFor(() => expect(screen.queryByText('Confirm Buying')).not.toBeOnTheScreen());
    press('Place Order');
    await waitFor(() =>
      expect(app.alert.mock.lastCall?.[1]).toMatch(/^We are still looking up your last order/),
    );
    expect(screen.queryByText('Confirm Buying')).not.toBeOnTheScreen();
    await waitFor(() => expect(amount('Order Size (BTC)')).toBe(''), { timeout: 4000 });
  },
);

test('keeps an amount that was typed while the outcome of the previous order was still unknown', async () => {
  await open(OrderType.Limit, false);
  type('Order Size (BTC)', '0.003');
  type('Limit Price (CAD)', '100000');
  app.exchange.control.garble('SendOrder');
  app.exchange.control.silence('OrderStateEvent');
  press('Place Order');
  await app.waitForAlert('Order status unknown');
  type('Order Size (BTC)', '0.004');
  await app.pressAlert();
  await waitFor(() => expect(appStore.lostReplies.list).toEqual([])); // wait until the app knows the outcome
  expect(amount('Order Size (BTC)')).toBe('0.004');
});

test('says in the confirmation that an order has become too small because the market price has risen', async () => {
  app.exchange.control.publish('BTC/CAD', 100_000);
  await open(OrderType.Market, true);
  type('Order Value (CAD)', '12');
  press('Buy BTC');
  await screen.findByRole('button', { name: 'Confirm Buying' });
  app.exchange.control.publish('BTC/CAD', 200_000);
  await screen.findByRole('button', { name: 'Minimum quantity: 0.0001' }, { timeout: 3000 });
});

test("explains that an order can't be sent if the connection is lost while the confirmation is open", async () => {
  await open(OrderType.Market, true);
  type('Order Size (BTC)', '0.001');
  press('Buy BTC');
  await screen.findByText('Confirm Buying');
  app.exchange.control.dropSockets();
  await waitFor(() => expect(appStore.authStore.isSocketSessionConnected).toBe(false));
  fireEvent.press(screen.getByText('Confirm Buying'));
  expect(app.alert.mock.lastCall?.[0]).toBe('No connection');
});
