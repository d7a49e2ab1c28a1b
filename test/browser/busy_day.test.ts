/*
 * Plays a long day of trading in which connections drop, requests are refused and sessions end,
 * and checks that the customer still learns what became of an order or a conversion. Each test
 * reaches a pending request, cuts it off at a chosen moment, and then looks for the message that
 * settles it. The page's clock is under the test's control, so half an hour passes at once.
 * `app.sent` and `app.answered` record the traffic, and the tests wait on them instead of guessing
 * at delays.
 */
import { comesHome } from './support/comes_home';
import { type App, openApp } from './support/open_app';
import { PASSWORD, signIn } from './support/sign_in';
import { until } from './support/until';

const MINUTE = 60_000;

let app: App;

/** Olivia at the markets, with a clock that can be turned. */
async function open() {
  if (await comesHome(app)) return;
  app = await openApp({ frozen: true, tradesQuickly: true });
  // Installed before the sign-in, so that timers started from there on follow the test's clock.
  await app.page.clock.install();
  await signIn(app, 'olivia');
}

/** To the last press of an order for 0.5 ETH. */
async function prepareOrder() {
  const { page, press, type } = app;
  await type('Search crypto...', 'ether');
  await page.getByText('Ethereum').first().click();
  await type('Order size in ETH', '0.5');
  await press('Buy ETH');
  await app.shown('Confirm Buying');
}

const sendOrder = () => app.press('Confirm Buying');

const sessions = () => app.answered.filter((name) => name === 'WebAuthenticateUser').length;

/** A new line has its session. */
async function anew(loseLine: () => unknown) {
  // Counted before the line is lost, since the app may sign in again before `loseLine` has
  // returned.
  const before = sessions();
  await loseLine();
  await until(() => sessions() > before);
}

/** So long in another app, or in a pocket. */
async function away(ms: number) {
  await app.leave();
  // Moves the date without firing timers, unlike `fastForward`, so the app finds out about the
  // lost time only when it comes back. The starting point is the page's own time, which differs
  // from the test's once the clock has been turned.
  await app.page.clock.setSystemTime((await app.page.evaluate(() => Date.now())) + ms);
  await app.comeBack();
}

test('a busy person stays signed in, whatever the line and the engine do, and is told of an order that got no answer', async () => {
  await open();
  const { exchange, page, press, shown } = app;
  const { control } = exchange;

  // `fastForward` fires a due timer at most once per call. Steps of a minute therefore let
  // repeating timers run again and again, which a single jump of 31 minutes would not.
  for (let minute = 0; minute < 31; minute += 1) await page.clock.fastForward(MINUTE);
  await anew(() => control.dropSockets());
  await anew(() => away(2 * MINUTE));

  // the engine starts anew, and answers nobody for a while
  control.refuse('WebAuthenticateUser', 'Server Error');
  // A refused attempt has to count as answered as well, so this returns once the app has met the
  // refusal. Only then is the engine restored, and five seconds on the clock bring the next
  // attempt.
  await anew(() => control.dropSockets());
  control.restore();
  await anew(() => page.clock.fastForward(5000));

  await prepareOrder();
  control.silence('SendOrder');
  await sendOrder();
  // The line may drop only after the order has left the app; otherwise there would be no
  // unanswered order to ask about.
  await until(() => app.sent.includes('SendOrder'));
  control.dropSockets();
  await shown('Order status unknown');
  await press('Ok');
  await shown('Order successfully placed');
  // One `SendOrder` in the whole log shows that the app looked the order up after reconnecting and
  // did not send it again.
  expect(app.sent.filter((name) => name === 'SendOrder')).toHaveLength(1);
});

/** How far an order without an answer has come when its session ends. */
test.each<[string, () => Promise<void>]>([
  ['is still on its way', async () => undefined],
  [
    'is known to have got lost',
    async () => {
      app.exchange.control.dropSockets();
      await app.shown('Order status unknown');
    },
  ],
  [
    'is being looked up',
    async () => {
      app.exchange.control.silence('GetOrderHistory');
      app.exchange.control.dropSockets();
      await app.shown('Order status unknown');
      // Limits the search to requests sent after the press, so that an earlier look at the history
      // does not count.
      const before = app.sent.length;
      await app.press('Ok');
      await until(() => app.sent.slice(before).includes('GetOrderHistory'));
    },
  ],
])('an order that %s when its session ends is told after the next sign-in', async (_, goOn) => {
  await open();
  const { exchange, press, shown } = app;
  await prepareOrder();
  exchange.control.silence('SendOrder');
  await sendOrder();
  await until(() => app.sent.includes('SendOrder'));
  await goOn();

  // Long enough to end the session, unlike the two minutes in the first test. The engine answers
  // again only after that, so the order's fate comes out after the new sign-in.
  await away(31 * MINUTE);
  exchange.control.restore();
  await signInAgain();
  await shown('Order placed');
  await press('Ok');
  await shown('Markets');
});

/** Whatever was left to read is read first. */
async function signInAgain() {
  const unread = app.page.getByRole('alertdialog').getByRole('button', { name: 'Ok' });
  if (await unread.isVisible()) await unread.click();
  await app.shown('Sign in to continue');
  await app.press('Next');
  await app.type('Password', PASSWORD);
  await app.press('Sign in');
}

test.each([true, false])(
  'a conversion whose session ends is told after the next sign-in, its loss being known: %s',
  async (isKnown) => {
    await open();
    const { page, press, shown, type } = app;
    await page.getByRole('tab', { name: 'Wallets' }).click();
    await page.getByRole('tab', { name: 'Fiat' }).click();
    await page.getByRole('button', { name: 'USD' }).first().click();
    await press('Convert');
    await type('USD amount', '100');
    await press('Get conversion quote');
    await shown('Estimated total proceeds');

    let loseAnswer: (() => Promise<void>) | undefined;
    await page.route(/converter\/convert/, async (route) => {
      if (route.request().method() !== 'POST') return route.fallback();
      // The server carries out the conversion here, but the page gets no reply until the test
      // calls `loseAnswer`. Waiting for that variable to be set thus also waits for the conversion
      // itself.
      await route.fetch();
      loseAnswer = () => route.abort();
    });
    await press('Convert');
    await until(() => loseAnswer);
    if (isKnown) {
      await loseAnswer?.();
      await shown('Conversion status unknown');
    }
    await away(31 * MINUTE);
    // In this case the request is still open when the session ends, and fails only afterwards.
    if (!isKnown) await loseAnswer?.();
    await signInAgain();
    await shown('Converted');
    await press('Ok');
  },
);
