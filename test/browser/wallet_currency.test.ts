import type { Exchange } from 'local_exchange/server';
import { type App, openApp } from './support/open_app';
import { openMarket } from './support/open_market';
import { returnToMarkets } from './support/return_to_markets';
import { signIn, signInWithCode } from './support/sign_in';
import { waitUntil } from './support/wait_until';

/** Size of the phone's screen, in points. */
const SIZE = { width: 375, height: 812 };

let app: App;

/** Opens Mia's ether wallet, and drags up the sheet with the wallet's history. */
async function openHistory() {
  if (!(await returnToMarkets(app))) {
    app = await openApp({ frozen: true, ...SIZE });
    await signInWithCode(app, 'mia');
  }
  const { page, waitForText } = app;
  await page.getByRole('tab', { name: 'Wallets' }).click();
  await page.getByRole('tab', { name: 'Crypto' }).click();
  await page.getByRole('button', { name: 'ETH' }).first().click();
  await page.getByRole('tab', { name: 'Balance' }).last().click();
  await waitForText('On Hold');

  const getTop = async () => (await page.getByLabel('Height of the sheet').boundingBox())?.y ?? 0;
  let top = await getTop();
  // The sheet slides in from below the screen. Wait until it has stopped on the screen.
  await waitUntil(async () => {
    const previous = top;
    top = await getTop();
    return top === previous && top < SIZE.height;
  });
  const x = SIZE.width / 2;
  await page.mouse.move(x, top + 10);
  await page.mouse.down();
  await page.mouse.move(x, top - 100, { steps: 5 });
  await page.mouse.move(x, 100, { steps: 5 });
  await page.mouse.up();
  await page.mouse.move(x, 400);
}

test('loads a long history while the user scrolls, and renders only its visible part', async () => {
  await openHistory();
  const { page, sent } = app;
  const pages = () => sent.filter((name) => name === 'GetAccountTransactions').length;
  let most = 0;
  while (pages() < 16) {
    await page.mouse.wheel(0, 2000);
    most = Math.max(most, await page.getByText('TxID:').count());
  }
  expect(most).toBeLessThan(100);
});

test('cancels a withdrawal and updates the balances, even if the exchange refuses the first attempt', async () => {
  await openHistory();
  const { exchange, page, press, waitForText } = app;
  await press('Filter by');
  await page.getByRole('radio', { name: 'Withdrawals' }).click();
  await waitForText('0.636'); // The amount that is on hold for pending withdrawals.

  exchange.control.refuse('CancelWithdraw', 'Too late');
  await page.getByText('CONFIRM EMAIL').first().click();
  await press('Cancel Withdrawal');
  await waitForText('Too late');
  await press('OK');

  exchange.control.restore();
  await page.getByText('CONFIRM EMAIL').first().click();
  await press('Cancel Withdrawal');
  await waitForText('0.624');
  await page.getByText('CANCELLED').first().waitFor();
});

test('shows that a withdrawal is confirmed when the user returns from the mail app', async () => {
  await openHistory();
  const { exchange, page, press, waitForText } = app;
  exchange.control.withdraw('mia', 'ETH', 0.0123);
  await press('Filter by');
  await page.getByRole('radio', { name: 'Withdrawals' }).click();
  await waitForText('0.0123 ETH');
  const unconfirmed = page.getByText('CONFIRM EMAIL');
  const count = await unconfirmed.count();

  // A changed balance also reloads the list. Suppress its event, so that only the return to the app can do so.
  exchange.control.silence('AccountPositionEvent');
  await app.moveToBackground();
  exchange.control.confirmWithdrawal('mia');
  await app.moveToForeground();
  await waitUntil(async () => (await unconfirmed.count()) === count - 1);
});

test('shows the price of an asset and the value of a large balance in full, even on a small phone', async () => {
  const prepare = ({ control }: Exchange) => control.deposit('olivia', 'BTC', '123456.78901234');
  app = await openApp({ frozen: true, width: 320, height: 568, prepare });
  const { page, press } = app;
  await signIn(app, 'olivia');
  const checkText = async (pattern: RegExp) => {
    const shape = await page
      .getByText(pattern)
      .locator('visible=true')
      .first()
      .evaluate((text) => ({
        lines: Math.round(text.clientHeight / Number.parseFloat(getComputedStyle(text).lineHeight)),
        isCut: text.scrollWidth > text.clientWidth,
      }));
    expect(shape).toEqual({ lines: 1, isCut: false });
  };
  const checkPrice = () => checkText(/^\$128,\d{3}\.\d\d$/);

  await openMarket(app, 'Bitcoin');
  await press(/Buy$/);
  await page.getByText('BTC available').waitFor();
  await checkPrice();

  await press('Back');
  await press('Back');
  await page.getByRole('tab', { name: 'Wallets' }).click();
  await page.getByRole('button', { name: 'BTC' }).first().click();
  await page.getByRole('tab', { name: 'Price' }).last().click();
  await page.getByText('Avg Buy').waitFor();
  await checkPrice();
  await page.getByRole('tab', { name: 'Balance' }).last().click();
  await checkText(/^\$15,\d{3},\d{3},\d{3}\.\d\d$/);
});
