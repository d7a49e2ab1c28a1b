import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { loadOpenOrders } from '@/actions/orders/load_orders';
import { appStore } from '@/stores';
import { openScreen } from '../../../../../test/open_screen';
import { pause } from '../../../../../test/pause';
import { AdvancedTrading } from '../../advanced_trading/advanced_trading';

const app = openScreen({ as: 'ethan' });

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
/** Opens the edit panel for the order whose row contains `text`. */
const edit = async (text: string) => {
  fireEvent.press(await screen.findByText(text));
  const { data } = appStore.utilsStore.chooserData;
  act(() => data.find(({ title }) => title === 'advanced_trading:orders.edit_order')?.onPress());
};

test('calculates the total of an edited stop order at the prices of its own market, not of the market on the screen', async () => {
  const { userStore } = appStore;
  await act(() => userStore.loadPositions(userStore.accountId));
  app.show(<AdvancedTrading />, { instrumentId: 3 });
  await edit('Stop');
  // With a stop price above the market price, the sell order would be filled at once, at the market price.
  fireEvent.changeText(screen.getByLabelText('Stop Price (CAD)'), '200000');
  await screen.findByText(/^12,8\d\d\.\d+ CAD$/);
});

test('keeps the form for changing an order open when the app learns the outcome of an earlier change to a different order', async () => {
  const { lostReplies, tradingStore, userStore, utilsStore } = appStore;
  userStore.getAccountPosition(userStore.accountId);
  await waitFor(() => expect(userStore.accountPositions).not.toHaveLength(0));
  app.show(<AdvancedTrading />, { instrumentId: 1 });
  await screen.findByText('128,489.18'); // a price that appears once the order book has loaded
  await edit('0.05 BTC');
  fireEvent.changeText(screen.getByLabelText('Order Size (BTC)'), '0.04');
  app.exchange.control.silence('CancelReplaceOrder');
  press('Edit Order');
  await waitFor(async () => {
    await loadOpenOrders(appStore);
    expect(tradingStore.openOrders.some(({ Quantity }) => Quantity === 0.04)).toBe(true);
  });
  app.exchange.control.dropSockets();
  await waitFor(() => expect(app.alert.mock.lastCall?.[0]).toBe('Order status unknown'));
  await app.pressAlert();

  press('Close');
  await edit('2 ETH');
  await app.connect();
  // Wait for the banner that reports the change to the BTC order.
  await waitFor(() => expect(utilsStore.topNotification).toBeTruthy());
  await waitFor(() => expect(lostReplies.list).toHaveLength(0));
  // The app now knows that the BTC order has changed. Wait a moment, and check that the form for changing the ETH order
  // is still open.
  await pause(500);
  expect(screen.getByRole('button', { name: 'Close' })).toBeTruthy();
  expect(screen.getByLabelText('Order Size (ETH)')).toBeTruthy();
});
