/*
 * Runs quotes and conversions of US dollars against a simulated exchange, signed in as one user.
 * Most tests fetch a quote, interfere with the exchange or the reply, convert, and then compare
 * the result, the alerts and the dollars that left the account. The tests share one account, so
 * amounts are measured against a balance read before each test, not against fixed numbers.
 */
import { RestApiService } from '@/services/rest_api_service';
import type { Quote } from '@/services/trading/quote';
import { appStore } from '@/stores';
import { openScreen } from '../../../test/open_screen';
import { getConversionPair } from './conversion_pair';
import { convert } from './convert';
import { requestQuote } from './request_quote';

const app = openScreen({ as: 'henry' });

const pair = () => getConversionPair() as NonNullable<ReturnType<typeof getConversionPair>>;
const fetchQuote = async () => (await requestQuote(appStore, pair(), '100')) as Quote;
const convertQuote = async (quote: Quote) => convert(appStore, pair(), quote);

/**
 * Gives NaN if the account holds no USD position, and then the comparisons with expected amounts
 * fail.
 */
const dollars = () =>
  Number(appStore.userStore.accountPositions.find((held) => held.ProductSymbol === 'USD')?.Amount);

let before = 0;
beforeEach(async () => {
  // A test may leave the connection down after dropping the sockets, and the positions can't be
  // loaded without a session.
  if (!appStore.authStore.isSocketSessionConnected) await app.connect();
  await appStore.userStore.loadPositions(appStore.userStore.accountId);
  before = dollars();
});
// Applies to failed and refused conversions too: whatever a test did, it must not leave the loader
// on the screen.
afterEach(() => expect(appStore.utilsStore.isLoaderVisible).toBe(false));

/**
 * Loads the positions again, because the store may still hold the balance from before the
 * conversion. Rounding to cents removes floating-point noise from the subtraction.
 */
const countSoldDollars = async () => {
  await appStore.userStore.loadPositions(appStore.userStore.accountId);
  return Number((before - dollars()).toFixed(2));
};

// Both calls start before either finishes. They share the key of the account in `oneAtATime`, so
// the second sends nothing and returns false without an alert.
test('converts money only once on a double tap', async () => {
  const quote = await fetchQuote();
  expect(await Promise.all([convertQuote(quote), convertQuote(quote)])).toEqual([true, false]);
  expect(await countSoldDollars()).toBe(100);
  expect(app.getAlerts()).toEqual([]);
});

// A quote takes two requests, one for the price and one for the fee. Refusing either must leave no
// quote at all.
test.each([['reservePrice'], ['GetOrderFee']])(
  'shows no quote for a conversion if %s is refused',
  async (name) => {
    app.exchange.control.refuse(name, 'Not now');
    expect(await fetchQuote()).toBeUndefined();
    await app.waitForAlert('Not now');
  },
);

test('shows why a conversion was refused, and changes no balance', async () => {
  const quote = await fetchQuote();
  app.exchange.control.refuse('convertAssets', 'Not now');
  expect(await convertQuote(quote)).toBe(false);
  await app.waitForAlert('Not now');
  expect(await countSoldDollars()).toBe(0);
});

/**
 * Simulates a lost connection during the next conversion. If `isCarriedOut` is true, the exchange still converts the
 * money.
 */
function loseReply(isCarriedOut: boolean) {
  const api = RestApiService.assetConverterApi;
  // Taken before the spy replaces the method, so that the mock can still pass the conversion on to
  // the exchange.
  const send = api.convertAssets.bind(api);
  jest.spyOn(api, 'convertAssets').mockImplementationOnce(async (...call) => {
    if (isCarriedOut) await send(...call);
    // With the sockets down, the lookup can't read the balances until the test connects again.
    app.exchange.control.dropSockets();
    throw new Error('Network Error');
  });
}

test.each([
  [true, 'Converted', 100],
  [false, 'Conversion status unknown', 0],
])(
  'checks the balances after a lost reply to find out whether the money was converted: %p',
  async (isCarriedOut, outcome, amount) => {
    const quote = await fetchQuote();
    loseReply(isCarriedOut);
    // Not awaited, because the promise settles only after the dialogs are closed and the balances
    // have been read.
    const converted = convertQuote(quote);
    await app.waitForAlert('Conversion status unknown');
    await app.pressAlert();
    // In the second case the outcome has the same title as this first alert, so the first must be
    // forgotten before waiting for the outcome.
    app.alert.mockClear();
    expect(await convertQuote(quote)).toBe(false);
    expect(app.getAlerts()).toEqual([expect.stringContaining('still looking up')]);
    await app.connect();
    await app.waitForAlert(outcome);
    await app.pressAlert();
    expect(await converted).toBe(isCarriedOut);
    expect(await countSoldDollars()).toBe(amount);
  },
);

test('says that the outcome of a conversion is unclear if a deposit has changed the balances as well', async () => {
  const quote = await fetchQuote();
  loseReply(true);
  const converted = convertQuote(quote);
  await app.waitForAlert('Conversion status unknown');
  // The dollars have fallen by 100, but the Canadian balance is now 50 higher than the quote
  // explains. The balances no longer match the quote, and changed dollars lead to the "unclear"
  // text.
  app.exchange.control.deposit('henry', 'CAD', 50);
  await app.pressAlert();
  app.alert.mockClear();
  await app.connect();
  await app.waitForAlert('Conversion status unknown');
  expect(app.alert.mock.lastCall?.[1]).toMatch(/^Your balances have changed/);
  await app.pressAlert();
  expect(await converted).toBe(false);
});

test("lets the next user convert money while the outcome of the previous user's conversion is unknown", async () => {
  const quote = await fetchQuote();
  loseReply(false);
  const converted = convertQuote(quote);
  await app.waitForAlert('Conversion status unknown');
  await app.pressAlert();
  // Signing out ends the pending lookup with false, so `converted` settles although its outcome
  // was never found.
  app.signOut();
  expect(await converted).toBe(false);
  app.alert.mockClear();
  await app.signIn('noah');
  expect(await convertQuote(await fetchQuote())).toBe(true);
  expect(app.getAlerts()).toEqual([]);
});
