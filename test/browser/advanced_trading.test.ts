import { type App, openApp } from './support/open_app';
import { openMarket } from './support/open_market';
import { signIn } from './support/sign_in';

let app: App;

const tab = (name: string) => app.page.getByRole('tab', { name }).last().click();

/** Uncovers the chart. */
async function lowerSheet() {
  const { mouse } = app.page;
  await app.page.getByLabel('Height of the sheet').hover();
  await mouse.down();
  await mouse.move(190, 500, { steps: 5 });
  await mouse.move(190, 780, { steps: 5 });
  await mouse.up();
}

test('a trader takes a price from the book, sees the order on the chart and cancels it, and changes the market', async () => {
  app = await openApp({ frozen: true });
  const { page, press, type, shown, gone } = app;
  await signIn(app, 'olivia'); // with no other order: the chart page knows no message for "none"
  await openMarket(app, 'Bitcoin');
  await tab('Book');
  await page
    .getByRole('button', { name: /^Buy 128,3/ })
    .first()
    .click();
  expect(await page.getByLabel('Limit Price (CAD)').inputValue()).toMatch(/^128,3/);
  await type('Order Size (BTC)', '0.02');
  await press('Place Order');
  await press('Confirm Buying');
  await shown('Order successfully placed');

  await press('Back');
  await lowerSheet();
  const line = page.frameLocator('iframe').getByText('Buy 0.02 Limit');
  await line.waitFor();
  await tab('Orders');
  await page.getByRole('button', { name: /0\.02 BTC/ }).click();
  await press('Cancel order');
  await press('Yes, cancel this order');
  await gone('0.02 BTC');
  await line.waitFor({ state: 'detached' });

  await press('BTC CAD');
  await type('Search crypto...', 'ether');
  await page.getByRole('button', { name: /^ETH · CAD/ }).click();
  await page.getByRole('button', { name: 'ETH CAD', exact: true }).waitFor();
});
