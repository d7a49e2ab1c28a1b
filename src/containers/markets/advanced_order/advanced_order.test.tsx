/*
 * Tests the order page as a whole, against an exchange that the tests control. Most tests begin
 * with `open`, which leaves the page with a loaded order book and a typed size; they then type,
 * press or change the exchange, and check the texts, the navigation or the alert. Prices and
 * balances live in the shared `appStore`, so tests that need certain values put them there
 * themselves.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import * as confirmation from '@/actions/orders/confirm_order';
import type { MarketRow } from '@/services/market_row';
import { OrderType } from '@/services/trading/order_vocabulary';
import type { TradeRow } from '@/services/trading/trade_rows';
import { WebSocketManager } from '@/services/web_socket_manager';
import { appStore } from '@/stores';
import { openScreen } from '../../../../test/open_screen';
import { AdvancedOrder } from './advanced_order';

const app = openScreen({ as: 'olivia' });

/**
 * Positions go into the store before the page is shown. The wait for the order book comes before
 * typing, because a market order gets its total from the levels.
 */
async function open() {
  const { accountId } = appStore.userStore;
  const positions = await WebSocketManager.request('GetAccountPositions', { OMSId: 1, accountId });
  act(() => appStore.userStore.setAccountPosition(positions));
  app.show(<AdvancedOrder />, { instrumentId: 1 });
  await waitFor(() => expect(appStore.tradingStore.lvl2Data.length).toBeGreaterThan(10));
  fireEvent.changeText(screen.getByLabelText('Order size in BTC'), '0.01');
}

test('updates the total of a market order when the market price changes', async () => {
  await open();
  // The size of 0.01 makes the total a hundredth of the price, so a price of 150,000 must bring it
  // to about 1,500.
  screen.getByText(/^1,28\d\.\d\d CAD$/);
  app.exchange.control.publish('BTC/CAD', 150_000);
  await screen.findByText(/^1,50\d\.\d\d CAD$/, {}, { timeout: 4000 });
});

// The summary shows what the size really costs, a little under the typed 30, and that result must
// not be written back into the field.
test('shows the exact total of a market order in the summary, and keeps the typed total in its field', async () => {
  await open();
  fireEvent.changeText(screen.getByLabelText('Order size in CAD'), '30');
  await screen.findByText(/^29\.\d\d CAD$/);
  expect(screen.getByLabelText('Order size in CAD').props.value).toBe('30');
});

test("places an order even if the investment limit and the order history can't be loaded", async () => {
  const { exchange } = app;
  await open();
  exchange.control.silence('getAccountComplianceAmount');
  exchange.control.silence('GetOrderHistory');
  fireEvent.press(screen.getByRole('button', { name: 'Place buy order' }));
  await waitFor(() => expect(app.navigation.goBack).toHaveBeenCalled(), { timeout: 8000 });
  expect(app.alert).not.toHaveBeenCalled();
});

// The expected total is (100,000 + 500) × 0.01 = 1,005.00. Starting from the latest trade at
// 50,000, it would be 505.00.
test('calculates the total of a trailing order from the current market price, not from the latest trade', async () => {
  const { marketStore, tradingStore } = appStore;
  act(() => marketStore.setMarketsMobile([{ instrumentId: 1, price: 100_000 } as MarketRow]));
  act(() => tradingStore.setTrades([{ Price: 50_000 } as TradeRow]));
  await open();
  fireEvent.press(screen.getByText('Trailing Stop Market'));
  fireEvent.changeText(screen.getByLabelText('Order size in BTC'), '0.01');
  fireEvent.changeText(screen.getByLabelText('Trailing amount in CAD'), '500');
  screen.getByText('1,005.00 CAD');
});

test('fills in the price from the pressed row of the order book', () => {
  app.show(<AdvancedOrder />, { instrumentId: 1, orderType: OrderType.Limit, price: '128,489.18' });
  expect(screen.getByLabelText('Limit price in CAD').props.value).toBe('128,489.18');
});

test("explains that an order can't be sent if the connection was lost while the user was confirming it", async () => {
  await open();
  // The connection drops inside the confirmation, and the mock waits until the store has noticed
  // before it answers yes. Otherwise sending could begin while the session still counts as
  // connected.
  jest.spyOn(confirmation, 'confirmOrder').mockImplementationOnce(async () => {
    app.exchange.control.dropSockets();
    await waitFor(() => expect(appStore.authStore.isSocketSessionConnected).toBe(false));
    return true;
  });
  fireEvent.press(screen.getByRole('button', { name: 'Place buy order' }));
  await waitFor(() => expect(app.alert.mock.lastCall?.[0]).toBe('No connection'));
});
