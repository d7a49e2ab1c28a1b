/*
 * Checks the list of open orders together with the loading that fills it: the list must show all
 * rows, and a reload without changes must leave the store's array as it is.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { loadOpenOrders } from '@/actions/orders/load_orders';
import { WebSocketManager } from '@/services/web_socket_manager';
import { appStore } from '@/stores';
import { openScreen } from '../../../../../test/open_screen';
import { Orders } from './orders';

const app = openScreen({ as: 'olivia' });

/**
 * Must exceed the 10 rows that `RowList` draws first, so that the test also covers the rows that
 * follow later.
 */
const COUNT = 60;

test('lists all open orders, even if there are many, and allows the user to cancel the oldest', async () => {
  const { userStore, utilsStore } = appStore;
  const order = { OMSId: 1, AccountId: userStore.accountId, InstrumentId: 1, Side: 0, Quantity: '0.0001' };
  // Sends the orders one after another, so that the one at 1001 is the oldest and comes last in
  // the list.
  for (let cents = 1; cents <= COUNT; cents++)
    await WebSocketManager.request('SendOrder', {
      ...order,
      OrderType: 2,
      TimeInForce: 1,
      LimitPrice: String(1000 + cents),
    });
  await loadOpenOrders(appStore);
  const oldest = appStore.tradingStore.openOrders.find(({ Price }) => Price === 1001);
  const cancel = jest.fn();
  app.show(<Orders simpleView editOrder={jest.fn()} setCancelOrderVisible={cancel} />);
  expect(await screen.findAllByText(/^\$1,0\d\d\.00 CAD$/)).toHaveLength(COUNT);
  fireEvent.press(screen.getByText('$1,001.00 CAD'));
  utilsStore.chooserData.data
    .find(({ title }) => title === 'advanced_trading:orders.cancel_order')
    ?.onPress();
  expect(cancel).toHaveBeenCalledWith(oldest?.OrderId);
});

test('reuses the objects of unchanged open orders after a reload, so that their rows do not re-render', async () => {
  const { tradingStore } = appStore;
  const before = tradingStore.openOrders;
  await loadOpenOrders(appStore);
  // `toBe` compares identity: even a new array with equal orders would fail.
  expect(tradingStore.openOrders).toBe(before);

  // Removes one order from the store only. The reload must bring it back, which shows that reuse
  // doesn't hide real differences.
  const [order] = before;
  tradingStore.setOpenOrders(before.slice(1));
  await loadOpenOrders(appStore);
  expect(tradingStore.openOrders).toContainEqual(order);
});
