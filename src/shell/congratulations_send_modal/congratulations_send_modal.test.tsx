import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { followOrders } from '@/actions/orders/follow_orders';
import { WebSocketManager } from '@/services/web_socket_manager';
import { appStore } from '@/stores';
import { openScreen } from '../../../test/open_screen';
import { CongratulationsSendModal } from './congratulations_send_modal';

const OMSId = 1;
const PLACED = 'advanced_trading:orders.placed';

const app = openScreen({ as: 'olivia' });

const AccountId = () => appStore.userStore.accountId;
const order = <More extends object>(more: More) => ({
  ...{ OMSId, AccountId: AccountId(), InstrumentId: 1 },
  ...{ Side: 0, OrderType: 2, TimeInForce: 1, Quantity: '0.01' },
  ...more,
});
const ask: typeof WebSocketManager.request = (...request) => act(() => WebSocketManager.request(...request));
const openPrices = () => appStore.tradingStore.openOrders.map(({ Price }) => Price);
const announced = (text: string) =>
  waitFor(() => expect(appStore.utilsStore.topNotification?.messageKey).toBe(text));
const clear = () => act(() => appStore.utilsStore.setTopNotification(null));
const tapBanner = () => act(() => appStore.utilsStore.topNotification?.callback?.());

beforeAll(() => {
  followOrders(appStore);
  return ask('SubscribeAccountEvents', { OMSId, AccountId: AccountId() });
});
beforeEach(clear);

test('open orders follow the engine, and a banner leads to its order', async () => {
  app.show(<CongratulationsSendModal />);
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
  fireEvent.press(screen.getByText('Ok'));

  const last = appStore.tradingStore.openOrders[1];
  await ask('CancelOrder', { OMSId, AccountId: AccountId(), OrderId: last?.OrderId ?? 0 });
  await waitFor(() => expect(openPrices()).toEqual([60_000]));
});

test('the sheet shows what the whole order bought, at its average price', async () => {
  app.show(<CongratulationsSendModal />);
  await waitFor(() => expect(appStore.tradingStore.latestOrders).toBeDefined());
  const quantity = 1.5; // more than the best level holds
  await ask('SendOrder', order({ OrderType: 1, InstrumentId: 2, Quantity: String(quantity) }));
  await announced(PLACED);
  tapBanner();
  screen.getByText('1.5 ETH');
  const whole = (await ask('GetOrderHistory', { OMSId, AccountId: AccountId() })).at(-1);
  const cents = Math.floor(((whole?.GrossValueExecuted ?? 0) / quantity) * 100) / 100;
  screen.getByText(`${cents.toLocaleString('en')} CAD`);
});

test('the sheet of a stop order shows its stop price', async () => {
  app.show(<CongratulationsSendModal />);
  const { OrderId = 0 } = await ask('SendOrder', order({ Side: 1, OrderType: 3, StopPrice: '90000' }));
  await announced(PLACED);
  tapBanner();
  screen.getByText('90,000.00 CAD');
  fireEvent.press(screen.getByRole('button', { name: /^ok$/i }));
  await ask('CancelOrder', { OMSId, AccountId: AccountId(), OrderId });
});

test('an order that stood open and was filled is not called placed', async () => {
  app.show(<CongratulationsSendModal />);
  await ask('SendOrder', order({ LimitPrice: '128450' }));
  await announced(PLACED);
  clear();
  app.exchange.control.fillOrder('olivia');
  await announced('advanced_trading:orders.filled');
  tapBanner();
  screen.getByText('Order filled');
});

test('each connection reads the orders anew, and another account changes none of them', async () => {
  app.show(<CongratulationsSendModal />);
  await waitFor(() => expect(openPrices()).toEqual([60_000]));
  app.exchange.control.dropSockets();
  await waitFor(() => expect(appStore.authStore.isSocketSessionConnected).toBe(false));
  act(() => appStore.tradingStore.setOpenOrders([])); // as if the order had come in meanwhile
  await app.connect();
  await waitFor(() => expect(openPrices()).toEqual([60_000]));

  const here = AccountId();
  act(() => appStore.userStore.setAccountId(here + 1));
  clear();
  await ask('SendOrder', { ...order({ LimitPrice: '30000' }), AccountId: here });
  expect(openPrices()).toEqual([]);
  expect(appStore.utilsStore.topNotification).toBeNull();
});
