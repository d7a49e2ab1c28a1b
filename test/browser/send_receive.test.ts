import { comesHome } from './support/comes_home';
import { type App, openApp } from './support/open_app';
import { PASSWORD, signInWithCode } from './support/sign_in';
import { until } from './support/until';

const ADDRESS = '0x5aAeb6053F3E94C9b9A09f33669435E7Ef1BeAed';

let app: App;

/** Noah at the markets. */
async function openMarkets() {
  if (await comesHome(app)) return;
  app = await openApp({ frozen: true });
  await signInWithCode(app, 'noah');
}

/** From the markets to an asset's wallet, and into it or out of it over one of its networks. */
async function open(symbol: string, way: 'Deposit' | 'Withdraw', network?: string) {
  const { page, press, type } = app;
  await page.getByRole('tab', { name: 'Wallets' }).click();
  await page.getByLabel('Search', { exact: true }).last().click(); // the button, or the field that it has opened
  await type('Search', symbol);
  await press(new RegExp(`^${symbol}`));
  await page.getByRole('button', { name: way }).last().dblclick(); // the second tap presses nothing on the next page
  if (network) await press(new RegExp(`^${network}`));
}

test('XRP is sent to a scanned address, with a tag and a code, and two presses send it once', async () => {
  await openMarkets();
  const { exchange, page, press, sent, shown, type } = app;
  await open('XRP', 'Withdraw');
  expect(await page.getByLabel('Amount in XRP').inputValue()).toBe('');
  await type('Destination tag', '12345');
  await press('100%');
  await press('Scan a QR code');
  await type('QR code', ' rHb9CJAWyB4rj91VRWn96DkukG4bwdtyTh ');
  await page.keyboard.press('Enter');

  await shown('0.25 XRP');
  expect(await page.getByLabel('Amount in XRP').inputValue()).toBe('1,799.75');
  await page.getByRole('button', { name: 'Confirm' }).dblclick();
  await type('Code', exchange.control.code('noah'));
  await press('Continue');
  await shown('You are almost done!');
  await press('Ok');
  await page.getByRole('tab', { name: 'Wallets' }).waitFor();
  expect(sent.filter((name) => name === 'CreateWithdrawTicket')).toHaveLength(1);
  expect(exchange.control.mails('noah@example.com')[0]?.text).toContain('1799.75 XRP');
});

test('USDC is received over either of two networks, each with its own address', async () => {
  await openMarkets();
  const { exchange, page, press, shown } = app;
  await open('USDC', 'Deposit', 'Ethereum');
  await shown('RECEIVE USDC');
  const address = page.getByText(/^0x/);
  const first = await address.textContent();
  await page.getByLabel('QR code').waitFor();

  exchange.control.refuse('GetDepositInfo', 'Please try later');
  await press(/^Network/i);
  await press(/^Polygon/);
  await shown('Please try later');
  expect(await address.count()).toBe(0);
  exchange.control.restore();
  await press('Try again');
  await page.getByLabel('QR code').waitFor();
  expect(await address.textContent()).not.toBe(first);
});

test('a withdrawal upon which the app was closed is looked up after the next sign-in, before another one goes', async () => {
  await openMarkets();
  const { exchange, page, press, shown, type } = app;
  const mails = () => exchange.control.mails('noah@example.com').length;
  const before = mails();
  const send = async () => {
    await open('ETH', 'Withdraw');
    await type('Amount in ETH', '0.5');
    await type('ETH Wallet Address...', ADDRESS);
    await press('Confirm');
  };
  await send();
  exchange.control.silence('CreateWithdrawTicket');
  await shown(`0.5 ETH to ${ADDRESS}`);
  await type('Code', exchange.control.code('noah'));
  await press('Continue');
  await until(() => mails() > before);

  await page.reload();
  exchange.control.restore();
  exchange.control.silence('GetWithdrawTickets');
  await press('Next'); // the phone remembers the name
  await type('Password', PASSWORD);
  await press('Sign in');
  await type('Code', exchange.control.code('noah'));
  await press('Cancel'); // biometrics
  await shown('Bitcoin');
  await send();
  await shown(/still looking up your last withdrawal/);
  await press('OK');
  exchange.control.restore();
  exchange.control.dropSockets();
  await shown(/it was accepted/);
  expect(mails()).toBe(before + 1);
});
