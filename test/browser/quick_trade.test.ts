import { comesHome } from './support/comes_home';
import { loseReply } from './support/lose_reply';
import { type App, openApp } from './support/open_app';
import { signIn } from './support/sign_in';

let app: App;

/** Olivia before the screen on which she buys ether. */
async function openTrade() {
  if (!(await comesHome(app))) {
    app = await openApp({ frozen: true, tradesQuickly: true });
    await signIn(app, 'olivia');
  }
  await app.type('Search crypto...', 'ether');
  await app.page.getByText('Ethereum').first().click();
  await app.page.getByRole('button', { name: 'Asset: ETH' }).waitFor();
}

const ordersSent = () => app.sent.filter((name) => name === 'SendOrder').length;

test('a person finds a market, buys, and sees the coins in the wallet', async () => {
  await openTrade();
  await app.type('Order size in ETH', '0.5');
  await app.press('Buy ETH');
  await app.press('Confirm Buying');
  await app.shown('Order successfully placed');
  expect(ordersSent()).toBe(1);

  await app.page.getByRole('tab', { name: 'Wallets' }).click();
  await app.page.getByRole('tab', { name: 'Crypto' }).click();
  await app.shown('2.899'); // 2.4 before, and the fee
});

test('a refused order is explained, with what was typed still there', async () => {
  await openTrade();
  app.exchange.control.refuse('SendOrder', 'Not enough funds');
  await app.type('Order size in ETH', '0.5');
  await app.press('Buy ETH');
  await app.press('Confirm Buying');
  await app.shown('Rejected.');
  await app.press('OK');
  expect(await app.page.getByLabel('Order size in ETH').inputValue()).toBe('0.5');
});

test('an order beyond the book can not be sent', async () => {
  await openTrade();
  await app.type('Order size in ETH', '1000000');
  await app.shown('Exceeds limit');
});

test('an order whose reply was lost is looked up, neither called failed nor sent again', async () => {
  await openTrade();
  await app.type('Order size in ETH', '0.5');
  await app.press('Buy ETH');
  await loseReply(app, () => app.page.getByRole('button', { name: 'Confirm Buying' }).dblclick());
  expect(ordersSent()).toBe(1);
});
