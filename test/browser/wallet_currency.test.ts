import { comesHome } from './support/comes_home';
import { type App, openApp } from './support/open_app';
import { signInWithCode } from './support/sign_in';

let app: App;

/** Mia before her wallet of ether, with the sheet of its history raised. */
async function openHistory() {
  if (!(await comesHome(app))) {
    app = await openApp({ frozen: true });
    await signInWithCode(app, 'mia');
  }
  const { page, shown } = app;
  await page.getByRole('tab', { name: 'Wallets' }).click();
  await page.getByRole('tab', { name: 'Crypto' }).click();
  await page.getByRole('button', { name: 'ETH' }).first().click();
  await page.getByRole('tab', { name: 'Balance' }).last().click();
  await shown('On Hold');

  const bar = await page.getByLabel('Height of the sheet').boundingBox();
  if (!bar) throw new Error('There is no sheet');
  const x = bar.x + bar.width / 2;
  await page.mouse.move(x, bar.y + 10);
  await page.mouse.down();
  await page.mouse.move(x, bar.y - 100, { steps: 5 });
  await page.mouse.move(x, 100, { steps: 5 });
  await page.mouse.up();
  await page.mouse.move(x, 400);
}

test('a long history is read as it scrolls by, and only what is near the window is drawn', async () => {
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

test('a withdrawal is cancelled: its list and the balances say so, and a refusal is told', async () => {
  await openHistory();
  const { exchange, page, press, shown } = app;
  await press('Filter by');
  await page.getByRole('radio', { name: 'Withdrawals' }).click();
  await shown('0.636'); // on hold

  exchange.control.refuse('CancelWithdraw', 'Too late');
  await page.getByText('CONFIRM EMAIL').first().click();
  await press('Cancel Withdrawal');
  await shown('Too late');
  await press('OK');

  exchange.control.restore();
  await page.getByText('CONFIRM EMAIL').first().click();
  await press('Cancel Withdrawal');
  await shown('0.624');
  await page.getByText('CANCELLED').first().waitFor();
});
