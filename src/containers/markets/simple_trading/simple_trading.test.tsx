/*
 * Drives the trading screen as a user would, by typing, pressing and reading labels, while the
 * test decides what the exchange at the other end of the socket does: publish a price, or refuse,
 * hold or silence a reply. The stores and the exchange are shared by the tests, so `start` first
 * restores connection, profile and balances, then renders the screen above a plain Markets route.
 * `open` additionally waits for the order book. Checks look at the screen, the stores, alerts and
 * the recorded request methods.
 */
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
import { pause } from '../../../../test/pause';
import { SimpleTrading } from './simple_trading';

/**
 * The name is spelled as the engine expects it, so that the shorthand `{ OMSId }` yields the right
 * key.
 */
const OMSId = 1;

const app = openScreen({ as: 'olivia' });
/**
 * The profile as it was before the first test. Each `start` copies it, so a test that changes the
 * confirmation setting doesn't affect the next one.
 */
let user: UserProfile | null;
/** Methods of the requests to the engine, oldest first. */
let requestedMethods: string[] = [];

/** A navigator that renders only the top screen. */
const { Navigator, Screen } = createNavigatorFactory((props: Parameters<typeof useNavigationBuilder>[1]) => {
  // The builder supplies the navigation state and a descriptor for each route. Rendering just the
  // descriptor at `state.index` keeps a covered screen out of the queries.
  const { state, descriptors, NavigationContent } = useNavigationBuilder(StackRouter, props);
  const top = state.routes[state.index];
  return <NavigationContent>{top && descriptors[top.key]?.render()}</NavigationContent>;
})();
/**
 * Lets a test read the current route from outside the component tree.
 */
const navigation = createNavigationContainerRef();

/**
 * A function, not a constant, so that the id is read from the store at the time of each request.
 */
const accountId = () => appStore.userStore.accountId;
/**
 * A reply can change stores that the screen observes. Wrapping the request in `act` has React
 * apply those updates before the test continues.
 */
const request: typeof WebSocketManager.request = (...request) =>
  act(() => WebSocketManager.request(...request));
/**
 * Tests compare the history before and after an order, because orders of earlier tests may be in
 * it too.
 */
const orders = () => request('GetOrderHistory', { OMSId, AccountId: accountId() });

/**
 * Dropping the sockets isn't noticed at once, so this waits until the store reports the loss.
 * Otherwise a following `connect` could run while the app still believes that it is connected.
 */
async function disconnect() {
  app.exchange.control.dropSockets();
  await waitFor(() => expect(appStore.authStore.isSocketSessionConnected).toBe(false));
}

beforeAll(() => {
  user = appStore.userStore.userData;
  // The original method has to be taken before the spy replaces it; looked up inside the mock, it
  // would be the mock itself and recurse endlessly.
  const send = WebSocketManager.send.bind(WebSocketManager);
  jest.spyOn(WebSocketManager, 'send').mockImplementation((method, payload) => {
    // Recorded before sending, so a request counts even if the exchange refuses it or stays
    // silent.
    requestedMethods.push(method);
    send(method, payload);
  });
});

/**
 * With the default `false`, pressing the button sends the order directly; tests of the order
 * confirmation pass `true`. The params select the asset (`active`) and the side
 * (`activeTabIndex`).
 */
async function start(disableTradeConfirmation = false, params = {}) {
  // An earlier test may have ended with its sockets dropped.
  if (!appStore.authStore.isSocketSessionConnected) await app.connect();
  const { userStore, utilsStore } = appStore;
  if (user) userStore.setUserData({ ...user, disableTradeConfirmation });
  // Loads the balances afresh, since earlier orders or a test that overwrites the positions may
  // have changed them.
  userStore.setAccountPosition(await request('GetAccountPositions', { OMSId, accountId: accountId() }));
  utilsStore.setTopNotification(null);
  // Cleared after the set-up requests, so that the list starts with what the screen itself asks
  // for.
  requestedMethods = [];
  // Markets lies below the trading screen, so closing the latter makes Markets the current route,
  // which is what `waitUntilClosed` looks for.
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

/**
 * Amounts can't be calculated without an order book, so most tests begin here. The one about a
 * late order book calls `start` instead.
 */
async function open(...options: Parameters<typeof start>) {
  await start(...options);
  await waitFor(() => expect(appStore.tradingStore.lvl2Data.length).toBeGreaterThan(10));
}

/**
 * Returns the text as the field shows it, with commas: a total may read "1,005.00".
 */
const amount = (symbol: string): string => screen.getByLabelText(`Order size in ${symbol}`).props.value;
const type = (text: string, symbol = 'BTC') =>
  fireEvent.changeText(screen.getByLabelText(`Order size in ${symbol}`), text);
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const waitUntilClosed = () => waitFor(() => expect(navigation.getCurrentRoute()?.name).toBe('Markets'));
const waitUntilUnblocked = () => waitFor(() => expect(appStore.utilsStore.isAppBlocked).toBe(false));

// The second press follows without waiting for a reply, so the app must block it by its own state.
// One press too many would show as two new entries in the order history.
test('buys only once on a double tap, and closes the screen', async () => {
  await open();
  const before = await orders();
  type('0.01');
  const button = screen.getByRole('button', { name: 'Buy BTC' });
  fireEvent.press(button);
  fireEvent.press(button);
  expect(appStore.utilsStore.isAppBlocked).toBe(true);
  await waitUntilClosed();
  await waitUntilUnblocked();
  expect(await orders()).toHaveLength(before.length + 1);
  expect(app.alert).not.toHaveBeenCalled();
});

test('keeps an amount that was typed while the outcome of the previous order was still unknown', async () => {
  await open();
  type('0.01');
  // Set before the press, so that the order arrives but its reply never does.
  app.exchange.control.silence('SendOrder');
  press('Buy BTC');
  await waitFor(() => expect(requestedMethods).toContain('SendOrder'));
  // The engine doesn't reply to the order. Its reply to a later request shows that it has received the order.
  await orders();
  // Losing the connection while the reply is outstanding is what makes the outcome unknown to the
  // app.
  await disconnect();
  await waitFor(() => expect(app.alert.mock.lastCall?.[0]).toBe('Order status unknown'));
  await app.pressAlert();
  // This amount belongs to a new order. When the outcome of the 0.01 order becomes known after the
  // reconnection, clearing the field would wipe out this newer input.
  type('0.02');
  press('Buy BTC');
  expect(app.alert.mock.lastCall?.[0]).toBe('No connection');
  await app.connect();
  await waitFor(() => expect(appStore.lostReplies.list).toEqual([])); // wait until the app knows the outcome
  expect(amount('BTC')).toBe('0.02');
});

test('shows the received amount, after fees, in the order confirmation', async () => {
  await open(true, { activeTabIndex: 1 });
  type('0.01');
  // Removing one comma is enough for totals below a million.
  const total = Number(amount('CAD').replace(',', ''));
  press('Sell BTC');
  await screen.findByText('Confirm Selling');
  expect(requestedMethods).not.toContain('SendOrder');
  screen.getByText('0.01 BTC');
  // Strips the "~", the commas and the currency, so that "~ 1,234.50 CAD" becomes "1234.50".
  const received = screen.getByText(/^~ .* CAD$/).props.children.replace(/[^\d.]/g, '');
  // Expects a fee of 0.2 %, deducted from the proceeds. A precision of 1 allows a difference of
  // less than 0.05.
  expect(Number(received)).toBeCloseTo(total * 0.998, 1);

  // The checkbox in the order confirmation turns off the confirmation of future orders. Despite its name,
  // `disableTradeConfirmation` is true if the user wants to confirm orders.
  fireEvent.press(screen.getByRole('checkbox'));
  fireEvent.press(screen.getByText('Confirm Selling'));
  await waitUntilClosed();
  await waitFor(() => expect(appStore.userStore.userData?.disableTradeConfirmation).toBe(false));
});

// The fee only informs the user, so a refused request must not block the order. The two
// placeholders are the fee and the received amount, both in BTC because the fee of a purchase is
// taken from the bought asset.
test('opens the order confirmation without a fee if the fee request fails', async () => {
  await open(true);
  type('0.01');
  app.exchange.control.refuse('GetOrderFee');
  press('Buy BTC');
  await screen.findByText('Confirm Buying');
  expect(screen.getAllByText(/^--.-- BTC$/)).toHaveLength(2);
});

test('opens the order confirmation with the latest amount and without a fee if the fee request takes too long', async () => {
  await open(true);
  app.exchange.control.silence('GetOrderFee');
  type('0.01');
  press('Buy BTC');
  await waitFor(() => expect(requestedMethods).toContain('GetOrderFee'));
  // The amount changes while the fee request for 0.01 is still pending. The confirmation must show
  // this amount, not the one that was current at the first press.
  type('0.02');
  press('Buy BTC');
  // The app gives up on the fee only after a while, longer than the default timeout of one second
  // for `findBy` queries may allow.
  await screen.findByText('Confirm Buying', {}, { timeout: 4000 });
  screen.getByText('0.02 BTC');
  expect(screen.getAllByText(/^--.-- BTC$/)).toHaveLength(2);
});

test('does not open the order confirmation while the user is choosing another asset to buy', async () => {
  await open(true, { active: 'ETH' });
  type('0.1', 'ETH');
  // The promise resolves to a function that lets the held reply go. This way the reply arrives
  // exactly while the asset chooser is open.
  const held = app.exchange.control.hold('GetOrderFee');
  press('Buy ETH');
  press('Asset: ETH');
  (await held)();
  // Gives the late reply time to take effect. Without the pauses, the test could pass merely
  // because it looked too early.
  await pause(50);
  fireEvent.press(screen.getByText('Confirm')); // closes the asset chooser
  await pause(50);
  expect(screen.queryByText('Confirm Buying')).not.toBeOnTheScreen();
});

test('updates price and total in the order confirmation when the market price changes', async () => {
  await open(true, { active: 'SOL' });
  type('1', 'SOL');
  press('Buy SOL');
  await screen.findByText('Confirm Buying');
  // One SOL is ordered, so price and total are the same figure and both match the pattern below.
  app.exchange.control.publish('SOL/CAD', 500);
  const moved = await screen.findAllByText(/^5\d\d(\.\d+)? CAD$/);
  expect(moved).toHaveLength(2); // the confirmation shows a new price and a new total
});

test.each([
  ['follows the market price', 'off', /^1,20\d\.\d\d$/],
  ['stays as calculated', 'on', /^1,00\d\.\d\d$/],
])('the total of a trade %s if order confirmations are switched %s', async (_, confirmations, total) => {
  // Published before the screen opens, so that 2 SOL start at about 1,000 CAD and cost about 1,200
  // after the rise to 600.
  app.exchange.control.publish('SOL/CAD', 500);
  await open(confirmations === 'on', { active: 'SOL' });
  type('2', 'SOL');
  expect(amount('CAD')).toMatch(/^1,00\d/);
  app.exchange.control.publish('SOL/CAD', 600);
  // A fixed pause, because the row in which the total stays as it is offers no change to wait for.
  await pause(2000);
  expect(amount('CAD')).toMatch(total);
});

test("disables the buy button if the order book can't be loaded after a reconnection", async () => {
  await open();
  type('0.01');
  // Set while still connected, so that it already applies to the subscription that follows the
  // reconnection.
  app.exchange.control.refuse('SubscribeLevel2');
  await disconnect();
  await app.connect();
  await pause(100);
  expect(screen.getByRole('button', { name: 'Buy BTC' })).toBeDisabled();
});

test('shows a sheet instead of an alert if a buy order exceeds the investment limit', async () => {
  // At 8 CAD each, the 100 DOGE below cost about 800 CAD.
  app.exchange.control.publish('DOGE/CAD', 8);
  await open(false, { active: 'DOGE' });
  app.exchange.control.refuse('SendOrder');
  type('100', 'DOGE');
  press('Buy DOGE');
  await screen.findByText('Investment limit exceeded');
  expect(app.alert).not.toHaveBeenCalled();
});

test('calculates the total as soon as the order book of the selected market has loaded', async () => {
  // Held before the screen starts, so that the amount is typed while no order book is there.
  const held = app.exchange.control.hold('SubscribeLevel2');
  await start();
  type('0.01');
  expect(amount('CAD')).toBe('');
  (await act(() => held))();
  await waitFor(() => expect(amount('CAD')).toMatch(/^\d,\d{3}/));
  // `toBe` compares identity: the list must be the very same object after the foreign order book
  // arrives, not just one with equal rows.
  const book = appStore.tradingStore.lvl2Data;
  // The order book of a different market must be ignored.
  await act(() => request('SubscribeLevel2', { OMSId, InstrumentId: 3, Depth: 50 }));
  expect(appStore.tradingStore.lvl2Data).toBe(book);
});

/** Waits until the latest prices differ from those on the screen. */
const waitForNewPrices = () =>
  waitFor(() => {
    // Compares identity, not content: the two refer to the same list until newer prices arrive.
    const { lvl2Data, lvl2DataHold } = appStore.tradingStore;
    expect(lvl2DataHold).not.toBe(lvl2Data);
  });

test('spends the whole balance at the latest price, even if the screen still shows an outdated price', async () => {
  await open(false, { active: 'ETH' });
  press('100%');
  // The quantity at the old price, kept for comparison with what is really ordered.
  const quantity = Number(amount('ETH'));
  app.exchange.control.publish('ETH/CAD', 9000);
  await waitForNewPrices();
  press('Buy ETH');
  await waitUntilClosed();
  // Relies on the history listing the newest order first.
  const [order] = await orders();
  expect(order?.OrderState).toBe('FullyExecuted');
  // At 9000 the same money buys much less. A quantity near the old one would mean that the order
  // was built from the outdated price on the screen.
  expect(order?.OrigQuantity).toBeLessThan(quantity * 0.6);
});

test('does not send an order if its cost rises above the balance while the confirmation is open', async () => {
  await open(true, { active: 'LTC' });
  const { userStore } = appStore;
  // 400 CAD are enough for one LTC at first, but not after the price rises to 500.
  act(() => userStore.setAccountPosition([{ ProductId: 5, ProductSymbol: 'CAD', Amount: 400, Hold: 0 }]));
  type('1', 'LTC');
  press('Buy LTC');
  await screen.findByText('Confirm Buying');
  app.exchange.control.publish('LTC/CAD', 500);
  await waitFor(() => expect(appStore.tradingStore.lvl2DataHold).not.toBe(appStore.tradingStore.lvl2Data));
  fireEvent.press(screen.getByText('Confirm Buying'));
  // The message may appear in several places, so one occurrence is enough.
  expect(screen.getAllByText('Insufficient funds').length).toBeGreaterThan(0);
  expect(requestedMethods).not.toContain('SendOrder');
});

// Confirming the same asset isn't a change of asset, so it mustn't empty the form.
test('keeps the entered amounts if the user confirms the preselected asset in the asset chooser', async () => {
  await open(false, { active: 'ETH' });
  type('0.5', 'ETH');
  press('Asset: ETH');
  fireEvent.press(await screen.findByText('Confirm'));
  await waitFor(() => expect(amount('ETH')).toBe('0.5')); // wait until the asset chooser has closed
});

/** Opens the trading screen, chooses ATOM, and waits for the message that ATOM isn't traded against CAD. */
async function openAndChooseAtom() {
  await open();
  press('Asset: BTC');
  // The asset chooser and its wheel are both labelled "Currency". The wheel comes second.
  const [, wheel] = await screen.findAllByLabelText('Currency');
  if (wheel) fireEvent(wheel, 'valueChange', 'ATOM');
  fireEvent.press(screen.getByText('Confirm'));
  await screen.findByText('ATOM isn’t traded against CAD.');
}

// The helper is the whole test: its last step fails if the message doesn't appear.
test("explains that the chosen asset isn't traded against CAD", openAndChooseAtom);

test("doesn't remember the chosen asset as the default if the asset isn't traded against CAD", async () => {
  await openAndChooseAtom();
  // The choice applies to the open screen, but a later visit should start with an asset that can
  // be traded.
  expect(appStore.marketStore.defaultAssetQuickTrade).toBe('BTC');
});
