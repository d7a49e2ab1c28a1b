import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openScreen } from '../../../test/open_screen';

const OMSId = 1;
const PLACED = 'advanced_trading:orders.placed';

const app = openScreen(
  async () => ({
    ...(await import('./congratulations_send_modal')),
    ...(await import('@/actions/orders/follow_orders')),
  }),
  { as: 'olivia' },
);

const AccountId = () => app.appStore.userStore.accountId;
const order = <More extends object>(more: More) => ({
  ...{ OMSId, AccountId: AccountId(), InstrumentId: 1 },
  ...{ Side: 0, OrderType: 2, TimeInForce: 1, Quantity: '0.01' },
  ...more,
});
const ask: typeof app.WebSocketManager.request = (...request) =>
  act(() => app.WebSocketManager.request(...request));
const openPrices = () => app.appStore.tradingStore.openOrders.map(({ Price }) => Price);
const announced = (text: string) =>
  waitFor(() => expect(app.appStore.utilsStore.topNotification?.messageKey).toBe(text));
const clear = () => act(() => app.appStore.utilsStore.setTopNotification(null));
const tapBanner = () => act(() => app.appStore.utilsStore.topNotification?.callback?.());

beforeAll(() => {
  app.followOrders(app.appStore);
  return ask('SubscribeAccountEvents', { OMSId, AccountId: AccountId() });
});
beforeEach(clear);

test('open orders follow the engine, and a banner leads to its order', async () => {
  app.show(<app.CongratulationsSendModal />);
  const first = await ask('SendOrder', order({ LimitPrice: '50000' }));
  await ask('SendOrder', order({ LimitPrice: '40000' }));
  await announced(PLACED);
  expect(openPrices()).toEqual([40_000, 50_000]);

  clear();
  await ask('CancelReplaceOrder', order({ LimitPrice: '60000', OrderIdToReplace: first.OrderId ?? 0 }));
  await announced('advanced_trading:orders.edited');
  expect(openPrices()).toEqual([60_000, 40_000]);
  tapBanner();
  screen.getByText('Order successfully edited');
  screen.getByText('Limit Buy');
  fireEvent.press(screen.getByText('OK'));

  const last = app.appStore.tradingStore.openOrders[1];
  await ask('CancelOrder', { OMSId, AccountId: AccountId(), OrderId: last?.OrderId ?? 0 });
  await waitFor(() => expect(openPrices()).toEqual([60_000]));
});

test('the sheet shows what the whole order bought, at its average price', async () => {
  app.show(<app.CongratulationsSendModal />);
  await waitFor(() => expect(app.appStore.tradingStore.latestOrders).toBeDefined());
  const quantity = 1.5; // more than the best level holds
  await ask('SendOrder', order({ OrderType: 1, InstrumentId: 2, Quantity: String(quantity) }));
  await announced(PLACED);
  tapBanner();
  screen.getByText('1.5 ETH');
  const whole = (await ask('GetOrderHistory', { OMSId, AccountId: AccountId() })).at(-1);
  const cents = Math.floor(((whole?.GrossValueExecuted ?? 0) / quantity) * 100) / 100;
  screen.getByText(`${cents.toLocaleString('en')} CAD`);
});

test('an order that stood open and was filled is not called placed', async () => {
  app.show(<app.CongratulationsSendModal />);
  await ask('SendOrder', order({ LimitPrice: '128450' }));
  await announced(PLACED);
  clear();
  app.exchange.control.fillOrder('olivia');
  await announced('advanced_trading:orders.filled');
  tapBanner();
  screen.getByText('Order filled');
});

test('each connection reads the orders anew, and another account changes none of them', async () => {
  app.show(<app.CongratulationsSendModal />);
  await waitFor(() => expect(openPrices()).toEqual([60_000]));
  app.exchange.control.dropSockets();
  await waitFor(() => expect(app.appStore.authStore.isSocketSessionConnected).toBe(false));
  act(() => app.appStore.tradingStore.setOpenOrders([])); // as if the order had come in meanwhile
  await app.connect();
  await waitFor(() => expect(openPrices()).toEqual([60_000]));

  const here = AccountId();
  act(() => app.appStore.userStore.setAccountId(here + 1));
  clear();
  await ask('SendOrder', { ...order({ LimitPrice: '30000' }), AccountId: here });
  expect(openPrices()).toEqual([]);
  expect(app.appStore.utilsStore.topNotification).toBeNull();
});
