import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { loadOpenOrders } from '@/actions/orders/load_orders';
import type { UserProfile } from '@/api/records/user';
import { remoteFlags } from '@/platform/remote_flags';
import { WebSocketManager } from '@/services/web_socket_manager';
import { appStore } from '@/stores';
import { openScreen } from '../../../../test/open_screen';
import { pause } from '../../../../test/pause';
import { SetOrderDemo } from '../set_order_demo';
import { AdvancedTrading } from './advanced_trading';

const app = openScreen({ as: 'ethan' });
const BITCOIN = { instrumentId: 1 };
/** Bitcoin's ask price, shown on the buy button. */
const ASK = '128,489.18';
const press = (name: string | RegExp) => fireEvent.press(screen.getByRole('button', { name }));

beforeAll(() => {
  jest.spyOn(remoteFlags, 'isOn').mockReturnValue(true); // enables the order page `SetOrder`
});

async function open(params = {}) {
  const shown = app.show(<AdvancedTrading />, { ...BITCOIN, ...params });
  await screen.findByText(ASK);
  return shown;
}
const opened = () => app.navigation.navigate.mock.calls.map(([name, params]) => [name, params?.side]);

test('shows an introduction before the order page on the first visit', async () => {
  const addListener = jest.spyOn(app.navigation, 'addListener');
  const first = await open({ sellDefault: true });
  await waitFor(() => expect(opened()).toEqual([['SetOrderDemo', undefined]]));
  app.show(<SetOrderDemo />).unmount();
  const [, focus] = addListener.mock.lastCall as unknown as [string, () => void];
  focus();
  expect(opened().slice(1)).toEqual([['SetOrder', 1]]);
  first.unmount();

  app.navigation.navigate.mockClear();
  const second = await open({ buyDefault: true });
  await waitFor(() => expect(opened()).toEqual([['SetOrder', 0]]));
  second.unmount();

  app.navigation.navigate.mockClear();
  (await open({ buyDefault: true })).unmount();
  await pause(1100);
  expect(opened()).toEqual([]);
});

test('does not open the order page behind a dialog that the user has already opened', async () => {
  app.navigation.navigate.mockClear();
  await open({ buyDefault: true });
  press('Information');
  await pause(1100);
  expect(opened()).toEqual([]);
});

test("shows restricted users why they can't trade, but allows them to cancel orders", async () => {
  const { userStore, tradingStore } = appStore;
  await open();
  const user = userStore.userData as UserProfile;
  act(() => userStore.setUserData({ ...user, userInfoCheckedAt: '2020-01-01T00:00:00.000Z' }));
  expect(screen.queryByText(ASK)).toBeNull();
  await screen.findByText(/Your profile review is/);

  await waitFor(() => expect(tradingStore.openOrders.length).toBeGreaterThan(0));
  const choose = (title: string) => {
    fireEvent.press(screen.getByText('0.05 BTC'));
    const { data } = appStore.utilsStore.chooserData;
    act(() => data.find((row) => row.title === title)?.onPress());
  };
  choose('advanced_trading:orders.edit_order');
  expect(app.alert.mock.lastCall?.[1]).toMatch(/Your profile review is/);
  choose('advanced_trading:orders.cancel_order');
  press('Yes, cancel this order');
  await waitFor(async () => {
    await loadOpenOrders(appStore);
    expect(tradingStore.openOrders.some(({ Quantity }) => Quantity === 0.05)).toBe(false);
  });
  act(() => userStore.setUserData(user));
  await screen.findByText(ASK);
});

test('loads the history at most twice more for an order that is filled by many trades', async () => {
  const { accountId: AccountId } = appStore.userStore;
  const send = jest.spyOn(WebSocketManager, 'send');
  const countLoads = () => send.mock.calls.filter(([method]) => method === 'GetOrderHistory').length;
  let tradeCount = 0;
  WebSocketManager.subscribe('test', ({ data }) => {
    if (data.method === 'OrderTradeEvent') tradeCount += 1;
  });
  await WebSocketManager.request('SubscribeAccountEvents', { OMSId: 1, AccountId });
  await open();
  fireEvent.press(screen.getByText('History'));
  await waitFor(() => expect(countLoads()).toBe(1));
  const order = { InstrumentId: 2, Side: 0, OrderType: 1, TimeInForce: 0, Quantity: '3.21' };
  await act(() => WebSocketManager.request('SendOrder', { OMSId: 1, AccountId, ...order } as never));
  await screen.findByText('3.21 ETH');
  await pause(300);
  expect(tradeCount).toBeGreaterThan(5);
  expect(countLoads()).toBeLessThanOrEqual(3);
});
