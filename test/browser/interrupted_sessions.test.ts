/*
 * Cuts off sessions in several ways, and checks that the app resumes them or, after a new sign-in,
 * reports what became of an order or a conversion. The tests drop sockets, move the app to the
 * background, reload the page, or hold back a reply while the request itself goes through. Time
 * passes on the page's fake clock, so half an hour takes moments. Requests are recorded in
 * `app.sent` and replies in `app.answered`, and the tests wait on these lists before they
 * interrupt anything. Faults set through `control` last until `restore`, which therefore comes
 * before the step that needs a reply.
 */
import { silenceOrders } from '../silence_orders';
import { type App, openApp } from './support/open_app';
import { returnToMarkets } from './support/return_to_markets';
import { PASSWORD, signIn } from './support/sign_in';
import { waitUntil } from './support/wait_until';

const MINUTE = 60_000;

let app: App;

/** Opens the app with a clock that the tests can advance, and signs in as Olivia. */
async function open() {
  if (await returnToMarkets(app)) return;
  app = await openApp({ frozen: true, tradesQuickly: true });
  // Installed once for each new app, and before the sign-in, so that timers started from then on
  // follow the fake clock.
  await app.page.clock.install();
  await signIn(app, 'olivia');
}

/** Opens the confirmation sheet of an order for 0.5 ETH. */
async function prepareOrder() {
  const { page, press, type } = app;
  await type('Search crypto...', 'ether');
  await page.getByText('Ethereum').first().click();
  await type('Order size in ETH', '0.5');
  await press('Buy ETH');
  await app.waitForText('Confirm Buying');
}

const sendOrder = () => app.press('Confirm Buying');

/**
 * Counts replies instead of requests, so an attempt that got no answer doesn't count.
 */
const countSessions = () => app.answered.filter((name) => name === 'WebAuthenticateUser').length;

/** Interrupts the connection, and waits until the app has resumed its session. */
async function waitForNewSession(interrupt: () => unknown) {
  // The count is taken before the interruption. Otherwise a quick reconnection could be included
  // in it, and the wait would never end.
  const before = countSessions();
  await interrupt();
  await waitUntil(() => countSessions() > before);
}

/** Puts the app into the background for the given time. */
async function leaveAppFor(ms: number) {
  await app.moveToBackground();
  // `setSystemTime` moves the clock without firing timers, as if the device had slept. The current
  // time comes from the page, because its fake clock differs from the clock of the test process.
  await app.page.clock.setSystemTime((await app.page.evaluate(() => Date.now())) + ms);
  await app.moveToForeground();
}

test('stays signed in when the connection is lost or the engine restarts', async () => {
  await open();
  const { page } = app;
  const { control } = app.exchange;

  // `fastForward` fires a due timer at most once per call. Steps of one minute let recurring
  // timers run throughout the 31 minutes, whereas a single jump would fire them once.
  for (let minute = 0; minute < 31; minute += 1) await page.clock.fastForward(MINUTE);
  await waitForNewSession(() => control.dropSockets());
  await waitForNewSession(() => leaveAppFor(2 * MINUTE));

  // A restarting engine rejects all sessions for a moment.
  control.refuse('WebAuthenticateUser', 'Server Error');
  // A refusal is a reply too, so this wait ends with the rejected attempt. The next wait needs
  // another attempt, which the app makes within 5 seconds on the fake clock.
  await waitForNewSession(() => control.dropSockets());
  control.restore();
  await waitForNewSession(() => page.clock.fastForward(5000));
});

test('looks up an order after a lost reply instead of sending it again', async () => {
  await open();
  const { press, waitForText } = app;
  const { control } = app.exchange;
  await prepareOrder();
  silenceOrders(app.exchange);
  await sendOrder();
  // The order must have left before the sockets drop. Otherwise the test would cover an order that
  // was never sent.
  await waitUntil(() => app.sent.includes('SendOrder'));
  control.dropSockets();
  await waitForText('Order status unknown');
  await press('Ok');
  await waitForText('Order successfully placed');
  expect(app.sent.filter((name) => name === 'SendOrder')).toHaveLength(1);
});

/** Situations in which the session can end while the app is still waiting for the reply to an order. */
test.each<[string, () => Promise<void>]>([
  ['the order request is pending', async () => undefined],
  [
    'the app shows that the order status is unknown',
    async () => {
      app.exchange.control.dropSockets();
      await app.waitForText('Order status unknown');
    },
  ],
  [
    'the app is looking up the order',
    async () => {
      app.exchange.control.silence('GetOrderHistory');
      app.exchange.control.dropSockets();
      await app.waitForText('Order status unknown');
      // Remembers the length of the list, so that an earlier request for the order history can't
      // end the wait below.
      const before = app.sent.length;
      await app.press('Ok');
      await waitUntil(() => app.sent.slice(before).includes('GetOrderHistory'));
    },
  ],
])(
  'shows the outcome of an order after the next sign-in if the session ends while %s',
  async (_, interrupt) => {
    await open();
    const { exchange, press, waitForText } = app;
    await prepareOrder();
    silenceOrders(exchange);
    await sendOrder();
    await waitUntil(() => app.sent.includes('SendOrder'));
    await interrupt();

    // The same 31 minutes that a session survives in the foreground end it in the background.
    await leaveAppFor(31 * MINUTE);
    exchange.control.restore();
    await signInAgain();
    await waitForText('Order placed');
    await press('Ok');
    await waitForText('Markets');
  },
);

/** Closes the open dialog, if there is one, and signs in. */
async function signInAgain() {
  // The dialog is open only if the session ended while a message was showing. `isVisible` answers
  // at once instead of waiting for a dialog that may never come.
  const unread = app.page.getByRole('alertdialog').getByRole('button', { name: 'Ok' });
  if (await unread.isVisible()) await unread.click();
  await app.waitForText('Sign in to continue');
  await app.press('Next');
  await app.type('Password', PASSWORD);
  await app.press('Sign in');
}

/**
 * Converts 100 US dollars, but holds back the response. Returns a function that drops the response, as a lost
 * connection would.
 */
async function convertWithoutResponse(): Promise<() => Promise<void>> {
  const { page, press, waitForText, type } = app;
  await page.getByRole('tab', { name: 'Wallets' }).click();
  await page.getByRole('tab', { name: 'Fiat' }).click();
  await page.getByRole('button', { name: 'USD' }).first().click();
  await press('Convert');
  await type('USD amount', '100');
  await press('Get conversion quote');
  await waitForText('Estimated total proceeds');

  let dropResponse: (() => Promise<void>) | undefined;
  await page.route(/converter\/convert/, async (route) => {
    // Lets requests with other methods through, such as a preflight request.
    if (route.request().method() !== 'POST') return route.fallback();
    // The request really reaches the back end, so the conversion takes place. The page gets no
    // response, because the route is neither fulfilled nor aborted until `dropResponse` runs.
    await route.fetch();
    dropResponse = () => route.abort();
  });
  await press('Convert');
  // `dropResponse` is set after the back end has answered, so the conversion has been processed
  // when this function returns.
  await waitUntil(() => dropResponse);
  return () => dropResponse?.() ?? Promise.resolve();
}

test.each([
  ['before', true],
  ['after', false],
])(
  'shows the outcome of a conversion after the next sign-in if the response is lost %s the session ends',
  async (_, isNoticed) => {
    await open();
    const dropResponse = await convertWithoutResponse();
    if (isNoticed) {
      await dropResponse();
      await app.waitForText('Conversion status unknown');
    }
    await leaveAppFor(31 * MINUTE);
    // Here the request is still pending when the session ends, so the app hasn't yet told the user
    // that anything is wrong.
    if (!isNoticed) await dropResponse();
    await signInAgain();
    await app.waitForText('Converted');
    await app.press('Ok');
  },
);

test.each<[string, () => Promise<unknown>, string]>([
  ['a conversion', convertWithoutResponse, 'Converted'],
  [
    'an order',
    async () => {
      await prepareOrder();
      silenceOrders(app.exchange);
      await sendOrder();
      await waitUntil(() => app.sent.includes('SendOrder'));
    },
    'Order placed',
  ],
])(
  'shows the outcome of %s after the next sign-in if the user restarts the app before the reply arrives',
  async (_, sendRequest, outcome) => {
    await open();
    await sendRequest();
    // The reload discards whatever the page held in memory, including the pending request. The
    // outcome can appear later only if the app can still find out about the request.
    await app.page.reload();
    app.exchange.control.restore();
    await signInAgain();
    await app.waitForText(outcome);
    await app.press('Ok');
  },
);
