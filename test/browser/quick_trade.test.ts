/*
 * Buys ether through the quick trade, and checks the wallet, a rejection, an excessive size and a
 * lost reply. Each test starts with `openTrade`, which reuses the shared `app` if it can return to
 * the markets. The market is frozen, so amounts and balances are predictable.
 */
import { loseReply } from './support/lose_reply';
import { type App, openApp } from './support/open_app';
import { returnToMarkets } from './support/return_to_markets';
import { signIn } from './support/sign_in';

let app: App;

/** Signs in as Olivia and opens the quick trade for ether. */
async function openTrade() {
  if (!(await returnToMarkets(app))) {
    app = await openApp({ frozen: true, tradesQuickly: true });
    await signIn(app, 'olivia');
  }
  await app.type('Search crypto...', 'ether');
  await app.page.getByText('Ethereum').first().click();
  // Waits until the form has ETH selected, because the tests type into fields that are labelled
  // for this asset.
  await app.page.getByRole('button', { name: 'Asset: ETH' }).waitFor();
}

const countOrders = () => app.sent.filter((name) => name === 'SendOrder').length;

test('buys an asset from the market list and shows the new balance in the wallet', async () => {
  await openTrade();
  await app.type('Order size in ETH', '0.5');
  await app.press('Buy ETH');
  await app.press('Confirm Buying');
  await app.waitForText('Order successfully placed');
  expect(countOrders()).toBe(1);

  await app.page.getByRole('tab', { name: 'Wallets' }).click();
  await app.page.getByRole('tab', { name: 'Crypto' }).click();
  await app.waitForText('2.899'); // The previous balance of 2.4 ETH plus the bought amount, minus the fee.
});

test('explains why an order was rejected, and keeps the typed amount', async () => {
  await openTrade();
  // The refusal is set before the order is sent, so that the exchange answers it with an error.
  app.exchange.control.refuse('SendOrder', 'Not enough funds');
  await app.type('Order size in ETH', '0.5');
  await app.press('Buy ETH');
  await app.press('Confirm Buying');
  await app.waitForText('Rejected.');
  await app.press('OK');
  // Read after the message is closed, when the user would correct the amount and try again.
  expect(await app.page.getByLabel('Order size in ETH').inputValue()).toBe('0.5');
});

test('shows an error if the order is larger than the whole order book', async () => {
  await openTrade();
  await app.type('Order size in ETH', '1000000');
  await app.waitForText('Exceeds limit');
});

test('looks up an order after a lost reply instead of reporting a failure or sending the order again', async () => {
  await openTrade();
  await app.type('Order size in ETH', '0.5');
  await app.press('Buy ETH');
  // The double click adds a second chance to send the order twice, besides a retry after the lost
  // reply. The count below covers both.
  await loseReply(app, () => app.page.getByRole('button', { name: 'Confirm Buying' }).dblclick());
  expect(countOrders()).toBe(1);
});
