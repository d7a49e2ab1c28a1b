/*
 * Taps buttons faster than the app can respond, and checks that the extra taps neither repeat the
 * action nor press something on the screen that follows. Other tests check the opposite case, in
 * which quick input is deliberate and must count. The tests share `app`, which `open` reuses when
 * `returnToMarkets` succeeds and replaces otherwise. Where the timing of a reply matters, a test
 * delays it through `exchange.control` before it taps, and then compares the buttons hit or the
 * requests sent with the expected single action.
 */
import { type App, openApp } from './support/open_app';
import { openRoute } from './support/open_route';
import { returnToMarkets } from './support/return_to_markets';
import { signInWithCode } from './support/sign_in';

let app: App;

/** Taps five times on a button, and returns the labels of all buttons that the taps have hit. */
const tapImpatiently = (button: string) => app.tapRepeatedly(button, 5, 250);

/** Opens the app as Ruby, a user of the local exchange with saved contacts. */
async function open() {
  // In the first test, `app` is still undefined here. A true result keeps the session of the
  // previous test and skips the sign-in.
  if (await returnToMarkets(app)) return;
  app = await openApp({ frozen: true });
  await signInWithCode(app, 'ruby');
}

/**
 * Waits for a contact's name, so that the callers start with a loaded list.
 */
async function openContacts() {
  await open();
  await app.page.getByRole('tab', { name: 'Settings' }).click();
  await app.press('Contacts');
  await app.waitForText('Zoe');
}

// Each row holds a title, the number of taps, the pause between them and the delay of the reply in
// ms. In the second row, the reply comes after 700 ms and the second tap after 800 ms, so that tap
// meets a list that may already have moved.
test.each([
  ['quick taps', 5, 250, 0],
  ['slower taps, if the reply arrives between them', 3, 800, 700],
])('cancels only one withdrawal on %s, although the next one moves under the finger', async (_, ...taps) => {
  const [times, pauseMs, delay] = taps;
  await open();
  const { exchange, page, press, sent, waitForText } = app;
  // The twelve withdrawals have different amounts, and leave plenty of others to move up when the
  // first one is cancelled.
  for (let i = 1; i <= 12; i++) exchange.control.withdraw('ruby', 'XRP', i);
  await page.getByRole('tab', { name: 'Wallets' }).click();
  await press(/^XRP/);
  await press('Filter by');
  await page.getByRole('radio', { name: 'Withdrawals' }).click();
  await page.getByText('CONFIRM EMAIL').first().click();
  // The delay must be set before the first tap, because that tap already sends the request.
  exchange.control.delay('CancelWithdraw', delay);
  await app.tapRepeatedly('Cancel Withdrawal', times, pauseMs);
  await waitForText('CANCELLED');
  // Counts requests rather than cancelled rows, so a second cancellation would be noticed even if
  // the exchange turned it down.
  expect(sent.filter((name) => name === 'CancelWithdraw')).toHaveLength(1);
});

test('adds a favourite only once on repeated taps, and then accepts a tap on a different button immediately', async () => {
  await open();
  const { page, press, waitForText } = app;
  await page.getByRole('tab', { name: 'Wallets' }).click();
  await press(/^XRP/);
  // A successful tap turns the button into "Remove from favourites". If a later tap hit that one,
  // its label would appear in the list and the comparison would fail.
  expect(await tapImpatiently('Add to favourites')).toEqual(['Add to favourites']);
  await page.getByRole('button', { name: 'Remove from favourites' }).last().waitFor();
  // `force` clicks at once, instead of waiting until nothing covers the button.
  await page.getByRole('button', { name: 'Back' }).last().click({ force: true });
  await waitForText('Total Invested');
});

test('accepts a tap beside a sheet that is still closing', async () => {
  await open();
  const { page, press } = app;
  await page.getByRole('tab', { name: 'Wallets' }).click();
  await press(/^ETH/);
  await press('Filter by');
  await page.getByRole('radio', { name: 'Withdrawals' }).click();
  // `includeHidden` and `force` make Playwright click at once, instead of waiting until the sheet has disappeared.
  const star = page.getByRole('button', { name: 'Add to favourites', includeHidden: true });
  await star.last().click({ force: true });
  await page.getByRole('button', { name: 'Remove from favourites' }).last().waitFor();
});

test('leaves a page for each press on "Back", even if the presses follow each other quickly', async () => {
  await open();
  // Stacks three pages, with ChangePassword on top. Two presses on "Back" lead through Alerts to
  // Contacts, where Zoe is listed, and the third leads to the markets. If one press were
  // swallowed, Alerts would stay open and the wait for Zoe would fail.
  for (const name of ['Contacts', 'Alerts', 'ChangePassword'] as const) await openRoute(app, name, undefined);
  await app.tapRepeatedly('Back', 2);
  await app.waitForText('Zoe');
  await app.press('Back');
  await app.waitForText('Bitcoin');
});

test('accepts the Enter key after the second click of a double click was ignored', async () => {
  await open();
  const { page, waitForText } = app;
  await page.getByRole('tab', { name: 'Settings' }).click();
  await page.getByRole('button', { name: 'Alerts' }).last().dblclick();
  // Enter reaches the button without a pointer event, so a filter for repeated clicks must not
  // swallow it.
  await page.getByRole('button', { name: 'Create new' }).last().press('Enter');
  await waitForText('Set alert');
  await app.press('Close');
});

test('accepts a mouse click after the user has scrolled by touch', async () => {
  await open();
  const { page } = app;
  // Touch events go through the DevTools protocol, which works only in Chromium-based browsers.
  const browser = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
    browser.send('Input.dispatchTouchEvent', { type, touchPoints });
  await touch('touchStart', { x: 150, y: 500 });
  // The finger moves up by 150 pixels, from 500 to 350, in three steps, which makes the gesture a
  // scroll and not a tap.
  for (const y of [450, 400, 350]) await touch('touchMove', { x: 150, y });
  await touch('touchEnd');
  // Playwright sends the events of a mouse, not those of a touchscreen.
  await page.getByRole('tab', { name: 'Wallets' }).click();
  // The short timeout makes the test fail after 5 seconds if the click was ignored.
  await page.getByRole('tab', { name: 'Wallets', selected: true }).waitFor({ timeout: 5000 });
});

// In the second row, the taps come at about 0, 700, 1400 and 2100 ms and the reply after 1100 ms.
// The second tap therefore falls into the wait, and the third comes when the next screen may
// already be open.
test.each([
  ['quick taps', 'bc1qxy2kgdygjrsqtzq2n0yrf2493p83kkfjhx0wlh', 5, 250, 0],
  ['slower taps that start during the wait', '1BoatSLRHtKNngkdXEeobR76b53LETtpyT', 4, 700, 1100],
])(
  'creates a contact on %s on "Create new address", without pressing a button on the next screen',
  async (_, address, ...taps) => {
    const [times, pauseMs, delay] = taps;
    await openContacts();
    const { exchange, press, type, waitForText } = app;
    await press('Add new contact');
    await type('Name', 'Vault');
    await type('Address', address);
    exchange.control.delay('cryptoAddressesCreate', delay);
    expect(await app.tapRepeatedly('Create new address', times, pauseMs)).toEqual(['Create new address']);
    await waitForText('Send BTC');
    await press('Close');
  },
);

test('deletes only one contact on repeated taps, and does not open the next contact', async () => {
  await openContacts();
  const { page } = app;
  const name = page.getByText('Zoe');
  await name.hover();
  // `boundingBox` can return null, and the fallback satisfies the type checker. `hover` has
  // already waited for the name to be visible.
  const { x, y } = (await name.boundingBox()) ?? { x: 0, y: 0 };
  await page.mouse.down();
  // Drags to a point 100 pixels left of the name to uncover "Delete". The intermediate steps make
  // the movement a swipe instead of a single jump.
  await page.mouse.move(x - 100, y, { steps: 10 });
  await page.mouse.up();
  expect(await tapImpatiently('Delete')).toEqual(['Delete']);
  await app.waitUntilGone('Zoe');
  await app.waitForText('Étienne');
});

test('does not convert at an unread price on repeated taps on "Get conversion quote"', async () => {
  app = await openApp({ frozen: true });
  const { exchange, page, press, type } = app;
  await signInWithCode(app, 'henry');
  await openRoute(app, 'Convert', undefined);
  await type('USD amount', '100');
  // With taps every 700 ms, the third comes at about 1400 ms, just after the delayed price. That
  // is when a tap could accept a quote nobody has read.
  exchange.control.delay('reservePrice', 1350);
  expect(await app.tapRepeatedly('Get conversion quote', 5, 700)).toEqual(['Get conversion quote']);
  // After a pause, a press on "Convert" is deliberate and must find its button still there.
  await page.waitForTimeout(1000);
  await press('Convert');
});

test('sends a password email on repeated taps on "Continue", without pressing a button on the next screen', async () => {
  // Needs a new app, because the test starts on the screens for signed-out users.
  app = await openApp({ frozen: true });
  const { press, type, waitForText } = app;
  await press('Sign in');
  await type('Username', 'ruby');
  await press('Next');
  await press('Forgot Password?');
  await type(/email/i, 'ruby@example.com');
  expect(await tapImpatiently('Continue')).toEqual(['Continue']);
  await waitForText('Open your email app');
});
