import {
  createNavigationContainerRef,
  createNavigatorFactory,
  NavigationContainer,
  StackRouter,
  useNavigationBuilder,
} from '@react-navigation/native';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import type { UserProfile } from '@/api/records/user';
import { WebSocketManager } from '@/services/web_socket_manager';
import { appStore } from '@/stores';
import { StoresProvider } from '@/stores/context';
import { openScreen } from '../../../../test/open_screen';
import { SimpleTrading } from './simple_trading';

const OMSId = 1;

const app = openScreen({ as: 'olivia' });
let user: UserProfile | null;
/** The engine methods that were asked for, oldest first. */
let asked: string[] = [];

/** Shows the screen on top and nothing else. */
const { Navigator, Screen } = createNavigatorFactory((props: Parameters<typeof useNavigationBuilder>[1]) => {
  const { state, descriptors, NavigationContent } = useNavigationBuilder(StackRouter, props);
  const top = state.routes[state.index];
  return <NavigationContent>{top && descriptors[top.key]?.render()}</NavigationContent>;
})();
const navigation = createNavigationContainerRef();

const accountId = () => appStore.userStore.accountId;
const ask: typeof WebSocketManager.request = (...request) => act(() => WebSocketManager.request(...request));
const orders = () => ask('GetOrderHistory', { OMSId, AccountId: accountId() });

async function disconnect() {
  app.exchange.control.dropSockets();
  await waitFor(() => expect(appStore.authStore.isSocketSessionConnected).toBe(false));
}

beforeAll(() => {
  user = appStore.userStore.userData;
  const send = WebSocketManager.send.bind(WebSocketManager);
  jest.spyOn(WebSocketManager, 'send').mockImplementation((method, payload) => {
    asked.push(method);
    send(method, payload);
  });
});

async function start(disableTradeConfirmation = false, params = {}) {
  if (!appStore.authStore.isSocketSessionConnected) await app.connect();
  const { userStore, utilsStore } = appStore;
  if (user) userStore.setUserData({ ...user, disableTradeConfirmation });
  userStore.setAccountPosition(await ask('GetAccountPositions', { OMSId, accountId: accountId() }));
  utilsStore.setTopNotification(null);
  asked = [];
  const routes = [{ name: 'Markets' }, { name: 'SimpleTrading', params }];
  render(
    <StoresProvider appStore={appStore}>
      <NavigationContainer ref={navigation} initialState={{ routes }}>
        <Navigator>
          <Screen name="Markets">{() => null}</Screen>
          <Screen name="SimpleTrading" component={SimpleTrading} />
        </Navigator>
      </NavigationContainer>
    </StoresProvider>,
  );
}

async function open(...options: Parameters<typeof start>) {
  await start(...options);
  await waitFor(() => expect(appStore.tradingStore.lvl2Data.length).toBeGreaterThan(10));
}

const amount = (symbol: string): string => screen.getByLabelText(`Order size in ${symbol}`).props.value;
const type = (text: string, symbol = 'BTC') =>
  fireEvent.changeText(screen.getByLabelText(`Order size in ${symbol}`), text);
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const closed = () => waitFor(() => expect(navigation.getCurrentRoute()?.name).toBe('Markets'));
const unblocked = () => waitFor(() => expect(appStore.utilsStore.isAppBlocked).toBe(false));

test('two quick presses buy once, and the screen closes', async () => {
  await open();
  const before = await orders();
  type('0.01');
  const button = screen.getByRole('button', { name: 'Buy BTC' });
  fireEvent.press(button);
  fireEvent.press(button);
  expect(appStore.utilsStore.isAppBlocked).toBe(true);
  await closed();
  await unblocked();
  expect(await orders()).toHaveLength(before.length + 1);
  expect(app.alert).not.toHaveBeenCalled();
});

test('an order whose answer comes late takes nothing away that was typed since', async () => {
  await open();
  type('0.01');
  app.exchange.control.silence('SendOrder');
  press('Buy BTC');
  await waitFor(() => expect(asked).toContain('SendOrder'));
  await orders(); // the engine has it by then
  await disconnect();
  await waitFor(() => expect(app.alert.mock.lastCall?.[0]).toBe('Order status unknown'));
  await act(async () => app.alert.mock.lastCall?.[2]?.[0]?.onPress?.());
  type('0.02');
  press('Buy BTC');
  expect(app.alert.mock.lastCall?.[0]).toBe('No connection');
  await app.connect();
  await waitFor(() => expect(appStore.utilsStore.topNotification).toBeTruthy()); // it was placed
  await unblocked();
  expect(amount('BTC')).toBe('0.02');
});

test('a confirmation names fee and income, and is asked for until it is turned off', async () => {
  await open(true, { activeTabIndex: 1 });
  type('0.01');
  const total = Number(amount('CAD').replace(',', ''));
  press('Sell BTC');
  await screen.findByText('Confirm Selling');
  expect(asked).not.toContain('SendOrder');
  screen.getByText('0.01 BTC');
  const received = screen.getByText(/^~ .* CAD$/).props.children.replace(/[^\d.]/g, '');
  expect(Number(received)).toBeCloseTo(total * 0.998, 1);

  // "disable" asks for the confirmation: turning it off makes it false
  fireEvent.press(screen.getByRole('checkbox'));
  fireEvent.press(screen.getByText('Confirm Selling'));
  await closed();
  await waitFor(() => expect(appStore.userStore.userData?.disableTradeConfirmation).toBe(false));
});

test('an order whose fee the engine does not tell can be confirmed without it', async () => {
  await open(true);
  type('0.01');
  app.exchange.control.refuse('GetOrderFee');
  press('Buy BTC');
  await screen.findByText('Confirm Buying');
  expect(screen.getAllByText(/^--.-- BTC$/)).toHaveLength(2);
});

test('the confirmation opens without a late fee, for the amount that was pressed last', async () => {
  await open(true);
  app.exchange.control.silence('GetOrderFee');
  type('0.01');
  press('Buy BTC');
  await waitFor(() => expect(asked).toContain('GetOrderFee'));
  type('0.02');
  press('Buy BTC');
  await screen.findByText('Confirm Buying', {}, { timeout: 4000 });
  screen.getByText('0.02 BTC');
  expect(screen.getAllByText(/^--.-- BTC$/)).toHaveLength(2);
});

test('a confirmation that comes late does not open over the choice of another asset', async () => {
  await open(true, { active: 'ETH' });
  type('0.1', 'ETH');
  app.exchange.control.delay('GetOrderFee', 300);
  press('Buy ETH');
  press('Asset: ETH');
  await waitFor(() => expect(asked).toContain('GetOrderFee'));
  await act(() => new Promise((done) => setTimeout(done, 500)));
  expect(screen.queryByText('Confirm Buying')).not.toBeOnTheScreen();
});

test('a confirmation that stays open follows the market', async () => {
  await open(true, { active: 'SOL' });
  type('1', 'SOL');
  press('Buy SOL');
  await screen.findByText('Confirm Buying');
  app.exchange.control.publish('SOL/CAD', 500);
  const moved = await screen.findAllByText(/^5\d\d(\.\d+)? CAD$/);
  expect(moved).toHaveLength(2); // price and total
});

test('a book that can not be followed again has no price, and is no verdict', async () => {
  await open();
  type('0.01');
  app.exchange.control.refuse('SubscribeLevel2');
  await disconnect();
  await app.connect();
  await act(() => new Promise((done) => setTimeout(done, 100)));
  await waitFor(() => expect(screen.getByRole('button', { name: 'Buy BTC' })).toBeDisabled());
});

test('a buy beyond the investment limit is explained by its sheet alone', async () => {
  app.exchange.control.publish('DOGE/CAD', 8);
  await open(false, { active: 'DOGE' });
  app.exchange.control.refuse('SendOrder');
  type('100', 'DOGE');
  press('Buy DOGE');
  await screen.findByText('Investment limit exceeded');
  expect(app.alert).not.toHaveBeenCalled();
});

test("an amount typed before the book came gets its price, and another market's book changes nothing", async () => {
  app.exchange.control.delay('SubscribeLevel2', 300);
  await start();
  type('0.01');
  expect(amount('CAD')).toBe('');
  await waitFor(() => expect(amount('CAD')).toMatch(/^\d,\d{3}/));
  const book = appStore.tradingStore.lvl2Data;
  await act(() => ask('SubscribeLevel2', { OMSId, InstrumentId: 3, Depth: 50 }));
  expect(appStore.tradingStore.lvl2Data).toBe(book);
});

/** The newest prices differ from those that are drawn. */
const moved = () =>
  waitFor(() => {
    const { lvl2Data, lvl2DataHold } = appStore.tradingStore;
    expect(lvl2DataHold).not.toBe(lvl2Data);
  });

test('all of the money buys what it buys by the time of the press', async () => {
  await open(false, { active: 'ETH' });
  press('100%');
  const quantity = Number(amount('ETH'));
  app.exchange.control.publish('ETH/CAD', 9000);
  await moved();
  press('Buy ETH');
  await closed();
  const [order] = await orders();
  expect(order?.OrderState).toBe('FullyExecuted');
  expect(order?.OrigQuantity).toBeLessThan(quantity * 0.6);
});

test('what has become too dear can not be confirmed', async () => {
  await open(true, { active: 'LTC' });
  const { userStore } = appStore;
  act(() => userStore.setAccountPosition([{ ProductId: 5, ProductSymbol: 'CAD', Amount: 400, Hold: 0 }]));
  type('1', 'LTC');
  press('Buy LTC');
  await screen.findByText('Confirm Buying');
  app.exchange.control.publish('LTC/CAD', 500);
  await waitFor(() => expect(appStore.tradingStore.lvl2DataHold).not.toBe(appStore.tradingStore.lvl2Data));
  fireEvent.press(screen.getByText('Confirm Buying'));
  expect(screen.getAllByText('Insufficient funds').length).toBeGreaterThan(0);
  expect(asked).not.toContain('SendOrder');
});

test('the chooser opens on the asset in front, and to confirm that keeps the amounts', async () => {
  await open(false, { active: 'ETH' });
  type('0.5', 'ETH');
  press('Asset: ETH');
  fireEvent.press(await screen.findByText('Confirm'));
  await waitFor(() => expect(amount('ETH')).toBe('0.5')); // behind the sheet until that has left
});

test('an asset without a market in CAD says so, and is not kept as the default', async () => {
  await open();
  press('Asset: BTC');
  const [, wheel] = await screen.findAllByLabelText('Currency'); // the first is the sheet
  if (wheel) fireEvent(wheel, 'valueChange', 'ATOM');
  fireEvent.press(screen.getByText('Confirm'));
  await screen.findByText('ATOM isn’t traded against CAD.');
  expect(appStore.marketStore.defaultAssetQuickTrade).toBe('BTC');
});
