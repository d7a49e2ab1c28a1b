/*
 * Runs withdrawals and deposits in a browser against a simulated exchange. The tests share `app`,
 * so each starts with `openMarkets`, which goes back to the markets in the running session if it
 * can, and otherwise opens the app and signs in. `open` then leads to the page of one asset. The
 * tests make the exchange refuse or silence requests by name, and judge the outcome by the screen,
 * the requests sent and the mails to the user.
 */
import { type App, openApp } from './support/open_app';
import { returnToMarkets } from './support/return_to_markets';
import { PASSWORD, signInWithCode } from './support/sign_in';
import { waitUntil } from './support/wait_until';

const ADDRESS = '0x5aAeb6053F3E94C9b9A09f33669435E7Ef1BeAed';

let app: App;

/** Opens the app and signs in as Noah. */
async function openMarkets() {
  // `app` is still undefined before the first sign-in, so the helper must accept that.
  if (await returnToMarkets(app)) return;
  app = await openApp({ frozen: true });
  await signInWithCode(app, 'noah');
}

/** Opens the deposit or withdrawal page of an asset. Chooses a network if one is given. */
async function open(symbol: string, direction: 'Deposit' | 'Withdraw', network?: string) {
  const { page, press, type } = app;
  await page.getByRole('tab', { name: 'Wallets' }).click();
  // Clicks the search button, or the search field if it is already open.
  await page.getByLabel('Search', { exact: true }).last().click();
  await type('Search', symbol);
  await press(new RegExp(`^${symbol}`));
  // Clicks twice, to test that the second click presses nothing on the page that the first click opens.
  await page.getByRole('button', { name: direction }).last().dblclick();
  if (network) await press(new RegExp(`^${network}`));
}

test('sends XRP to a scanned address with a destination tag, and only once on a double tap', async () => {
  await openMarkets();
  const { exchange, page, press, sent, waitForText, type } = app;
  await open('XRP', 'Withdraw');
  expect(await page.getByLabel('Amount in XRP').inputValue()).toBe('');
  await type('Destination tag', '12345');
  await press('100%');
  await press('Scan a QR code');
  // The spaces around the address test that the app accepts a code with surrounding blanks.
  await type('QR code', ' rHb9CJAWyB4rj91VRWn96DkukG4bwdtyTh ');
  await page.keyboard.press('Enter');

  await waitForText('0.25 XRP');
  // 1,799.75 and the 0.25 XRP awaited above add up to 1,800. The field groups thousands with a
  // comma, but the mail checked below doesn't.
  expect(await page.getByLabel('Amount in XRP').inputValue()).toBe('1,799.75');
  await page.getByRole('button', { name: 'Confirm' }).dblclick();
  await type('Code', exchange.control.code('noah'));
  await press('Continue');
  await waitForText('You are almost done!');
  await press('Ok');
  await page.getByRole('tab', { name: 'Wallets' }).waitFor();
  expect(sent.filter((name) => name === 'CreateWithdrawTicket')).toHaveLength(1);
  expect(exchange.control.mails('noah@example.com')[0]?.text).toContain('1799.75 XRP');
});

test('shows a separate USDC deposit address for each network', async () => {
  await openMarkets();
  const { exchange, page, press, waitForText } = app;
  await open('USDC', 'Deposit', 'Ethereum');
  await waitForText('RECEIVE USDC');
  const address = page.getByText(/^0x/);
  const first = await address.textContent();
  await page.getByLabel('QR code').waitFor();

  exchange.control.refuse('GetDepositInfo', 'Please try later');
  await press(/^Network/i);
  await press(/^Polygon/);
  await waitForText('Please try later');
  // The Ethereum address must disappear when the request for Polygon fails, or the user could take
  // it for the Polygon address.
  expect(await address.count()).toBe(0);
  exchange.control.restore();
  await press('Try again');
  await page.getByLabel('QR code').waitFor();
  expect(await address.textContent()).not.toBe(first);
});

test('blocks new withdrawals after an interrupted one until the app knows whether the exchange has accepted it', async () => {
  await openMarkets();
  const { exchange, page, press, waitForText, type } = app;
  const mails = () => exchange.control.mails('noah@example.com').length;
  // Earlier tests may have caused mails in the same session, so the test counts from here.
  const before = mails();
  // Stops before the two-factor code, because the second call must be blocked at that point.
  const send = async () => {
    await open('ETH', 'Withdraw');
    await type('Amount in ETH', '0.5');
    await type('ETH Wallet Address...', ADDRESS);
    await press('Confirm');
  };
  await send();
  exchange.control.silence('CreateWithdrawTicket');
  await waitForText(`0.5 ETH to ${ADDRESS}`);
  await type('Code', exchange.control.code('noah'));
  await press('Continue');
  // The new mail shows that the exchange has processed the withdrawal, although the app gets no
  // reply. An earlier reload could stop the request itself.
  await waitUntil(() => mails() > before);

  await page.reload();
  exchange.control.restore();
  // Must follow `restore()`, which would otherwise lift this silence too.
  exchange.control.silence('GetWithdrawTickets');
  await press('Next'); // The phone has saved the user name, so the user can continue to the password.
  await type('Password', PASSWORD);
  await press('Sign in');
  await type('Code', exchange.control.code('noah'));
  await press('Cancel'); // Declines the offer to sign in with biometrics.
  await waitForText('Bitcoin');
  await send();
  await waitForText(/still looking up your last withdrawal/);
  await press('OK');
  exchange.control.restore();
  exchange.control.dropSockets();
  await waitForText(/it was accepted/);
  // Exactly one more mail proves that the blocked second attempt sent nothing.
  expect(mails()).toBe(before + 1);
});
