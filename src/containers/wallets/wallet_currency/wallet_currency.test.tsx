/*
 * Tests the wallet page as a whole against a simulated exchange: navigation from its buttons,
 * missing markets, full staking pools, incoming deposits and failed requests. The account is
 * loaded once, and each test then opens the page for one symbol and presses buttons by their
 * accessible names. The app store is shared by the tests, so settings such as the wallet mode
 * carry over from one test to the next, and their order matters.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { loadAccount, loadVerificationLevel } from '@/actions/account/load_account';
import { followOrders } from '@/actions/orders/follow_orders';
import { QOVA_CONFIG } from '@/config/qova_config';
import { OmsService } from '@/services/oms_service';
import { appStore } from '@/stores';
import { openScreen } from '../../../../test/open_screen';
import { WalletCurrency } from './wallet_currency';

const app = openScreen({ as: 'noah' });
/**
 * Looks up the number at run time, so the tests can name products by symbol. An unknown symbol
 * gives 0.
 */
const getProductId = (symbol: string) => OmsService.getProduct(symbol)?.productId ?? 0;

beforeAll(async () => {
  const { accountId } = appStore.userStore;
  followOrders(appStore);
  await act(async () => {
    await Promise.all([
      loadAccount(appStore),
      loadVerificationLevel(appStore),
      appStore.stakingStore.updateStakingData(accountId),
    ]);
  });
  // The action bar checks the user's scopes, so no test may start before the permissions are
  // there.
  await waitFor(() => expect(appStore.userStore.userData?.permissions).toBeTruthy());
});

/**
 * Waits for the label "Available", so that callers can press buttons right after this resolves.
 */
async function open(symbol: string) {
  app.show(<WalletCurrency />, { wallet: { productId: getProductId(symbol) } });
  await screen.findByText('Available');
}
/**
 * Presses the last button with the given name. Buttons of the action bar come last on the page, after rows of the
 * activity list that can have the same name.
 */
const press = (name: string) =>
  fireEvent.press(screen.getAllByRole('button', { name }).at(-1) as ReturnType<typeof screen.getByRole>);

// Each row holds a symbol, the buttons to press in order, and the expected route with some of its
// parameters. The third row opens the menu of the ETH wallet, presses "Sell ETH", and expects
// `AdvancedTrading` with instrument 2 and `sellDefault`.
test.each([
  ['ETH', ['Deposit'], 'SendReceive', { active: 'ETH', activeTabIndex: 0, balance: 2.4, providerId: 20 }],
  ['ETH', ['Withdraw'], 'SendReceive', { active: 'ETH', activeTabIndex: 1, providerId: 20 }],
  ['ETH', ['Menu', 'Sell ETH'], 'AdvancedTrading', { instrumentId: 2, sellDefault: true }],
  ['ETH', ['Menu', 'Buy ETH'], 'AdvancedTrading', { instrumentId: 2, buyDefault: true }],
  ['ETH', ['Menu', 'Stake ETH'], 'WalletStaking', { wallet: { productId: 2 }, stakingDefault: true }],
  ['ETH', ['Menu', 'Recurring Purchase'], 'RecurringPurchase', { productId: 2 }],
  ['ETH', ['Stake'], 'WalletStaking', { wallet: { productId: 2 } }],
  ['ETH', ['Set a price alert'], 'SetAlert', { defaultAsset: 'ETH', defaultFiatAsset: 'CAD' }],
  ['CAD', ['Set a price alert'], 'SetAlert', { defaultAsset: undefined }],
  ['CAD', ['Deposit'], 'DepositEntering', { productId: 5 }],
])('opens the right screen from the %s wallet: %p opens "%s"', async (symbol, names, route, params) => {
  // Mode 1 is the tab with the total balance. It stays selected for the tests below.
  appStore.utilsStore.setWalletMode(1);
  await open(symbol);
  // Each press searches the screen again, so the second name can be a button that appears only
  // after the first press.
  names.forEach(press);
  expect(app.navigation.navigate.mock.lastCall).toMatchObject([route, params]);
});

test.each([
  ['ETH', 'CAD'],
  ['ATOM', 'USD'],
])(
  'sells %s for %s on the simple trading screen if advanced trading is turned off',
  async (active, activeFiat) => {
    // Stays off for the tests below. The table above expects the advanced trading screen, so it
    // has to run before this.
    appStore.marketStore.setIsAdvancedTradingOn(false);
    await open(active);
    ['Menu', `Sell ${active}`].forEach(press);
    const params = { active, activeFiat, activeTabIndex: 1, isModalType: true };
    // `toEqual` also fails on additional parameters, unlike the partial match in the table above.
    expect(app.navigation.navigate.mock.lastCall).toEqual(['SimpleTrading', params]);
  },
);

test('offers staking and deposits for an asset without a market, but shows no price and offers no trading', async () => {
  const instruments = QOVA_CONFIG.getInstruments();
  // Without instruments that have ETH as their first product, the page finds no main market for
  // it.
  QOVA_CONFIG.setInstruments(instruments.filter(({ product1Symbol }) => product1Symbol !== 'ETH'));
  await open('ETH');
  // Restored before the checks, so that a failed expectation can't leave later tests without the
  // ETH market.
  QOVA_CONFIG.setInstruments(instruments);
  expect(screen.getAllByText('-')).toHaveLength(1);
  press('Menu');
  expect(screen.queryByText('Sell ETH')).toBeNull();
  expect(screen.getByText('Stake ETH')).toBeTruthy();
  press('Close');
  press('Deposit');
  expect(app.navigation.navigate.mock.lastCall?.[0]).toBe('SendReceive');
});

test('shows a message if a staking pool is full, and offers a notification for when the pool reopens', async () => {
  const { exchange } = app;
  exchange.control.fillPool('ETH');
  // The page reads the pool's state from the store, so the store has to load it again after the
  // pool fills up.
  await act(() => appStore.stakingStore.updateStakingData(appStore.userStore.accountId));
  await open('ETH');
  ['Menu', 'Stake ETH'].forEach(press);
  expect(screen.getByText(/^The staking pool for ETH is temporarily full/)).toBeTruthy();
  press('Yes, Notify Me');
  // The button doesn't wait for the subscription, so the message can arrive after the press has
  // returned.
  await waitFor(() => expect(appStore.utilsStore.topMessageKey).toBe('wallet:successfully_subscribed'));
});

test('updates the balance and the history when a deposit arrives, but keeps the selected chart range', async () => {
  if (!appStore.authStore.isSocketSessionConnected) await app.connect();
  await open('SOL');
  // Switched only after opening, and set back to 1 at the end, because `open` waits for a label of
  // the balance view.
  act(() => appStore.utilsStore.setWalletMode(0));
  fireEvent.press(screen.getByRole('tab', { name: '1M' }));
  act(() => void app.exchange.control.deposit('noah', 'SOL', 8.5));
  await waitFor(() => expect(screen.getAllByText('40').length).toBeGreaterThan(0));
  expect(await screen.findByText('+ 8.5 SOL')).toBeTruthy();
  // `getByRole` throws if no such tab exists, so this line is a check in itself. The range must
  // survive the reload that the deposit causes.
  screen.getByRole('tab', { name: '1M', selected: true });
  act(() => appStore.utilsStore.setWalletMode(1));
});

test('shows the error and a retry button if the transaction history fails to load', async () => {
  app.exchange.control.refuse('GetAccountTransactions', 'Busy');
  await open('LTC');
  expect(await screen.findByText('Busy')).toBeTruthy();
  expect(screen.queryByText('Transactions not found')).toBeNull();
  // Requests must work again before the retry. The text for an empty list then proves that the
  // history has loaded, which the error state must not claim.
  app.exchange.control.restore();
  press('Try again');
  expect(await screen.findByText('Transactions not found')).toBeTruthy();
});
