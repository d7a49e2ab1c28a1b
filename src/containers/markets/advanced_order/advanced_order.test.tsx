import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openScreen } from '../../../../test/open_screen';

const app = openScreen(() => import('./advanced_order'), { as: 'olivia' });

async function open() {
  const { appStore } = app;
  const { accountId } = appStore.userStore;
  const positions = await app.WebSocketManager.request('GetAccountPositions', { OMSId: 1, accountId });
  act(() => appStore.userStore.setAccountPosition(positions));
  app.show(<app.AdvancedOrder />, { instrumentId: 1 });
  await waitFor(() => expect(appStore.tradingStore.lvl2Data.length).toBeGreaterThan(10));
  fireEvent.changeText(screen.getByLabelText('Order size in BTC'), '0.01');
}

test('the total of a market order follows the market', async () => {
  await open();
  screen.getByText(/^1,28\d\.\d\d CAD$/);
  app.exchange.control.publish('BTC/CAD', 150_000);
  await screen.findByText(/^1,50\d\.\d\d CAD$/, {}, { timeout: 4000 });
});

test('a confirmed order does not wait for what the back end keeps to itself', async () => {
  const { exchange } = app;
  await open();
  exchange.control.silence('getAccountComplianceAmount');
  exchange.control.silence('GetOrderHistory');
  fireEvent.press(screen.getByRole('button', { name: 'Place buy order' }));
  await waitFor(() => expect(app.navigation.goBack).toHaveBeenCalled(), { timeout: 8000 });
  expect(app.alert).not.toHaveBeenCalled();
});
