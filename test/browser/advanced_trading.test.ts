import { type App, openApp } from './support/open_app';
import { openMarket } from './support/open_market';
import { signIn } from './support/sign_in';
import { waitUntil } from './support/wait_until';

let app: App;

const openTab = (name: string) => app.page.getByRole('tab', { name }).last().click();

/**
 * Drags the top edge of the sheet that lies below the chart. `y` is the new distance between this edge and the top of
 * the page, in px.
 */
async function dragSheet(y: number) {
  const { mouse } = app.page;
  await app.page.getByLabel('Height of the sheet').hover();
  await mouse.down();
  await mouse.move(190, 500, { steps: 5 });
  await mouse.move(190, y, { steps: 5 });
  await mouse.up();
}

const lowerSheet = () => dragSheet(780);

test('places an order from the order book, shows it on the chart, cancels it and switches to another market', async () => {
  app = await openApp({ frozen: true });
  const { page, press, type, waitForText, waitUntilGone } = app;
  // The user's only open order is the one that this test places. The test therefore also checks that the chart removes
  // its last order.
  await signIn(app, 'olivia');
  await openMarket(app, 'Bitcoin');
  await openTab('Book');
  await page
    .getByRole('button', { name: /^Buy 128,3/ })
    .first()
    .click();
  expect(await page.getByLabel('Limit Price (CAD)').inputValue()).toMatch(/^128,3/);
  await type('Order Size (BTC)', '0.02');
  await press('Place Order');
  await press('Confirm Buying');
  await waitForText('Order successfully placed');

  await press('Back');
  await lowerSheet();
  const orderLine = page.frameLocator('iframe').getByText('Buy 0.02 Limit');
  await orderLine.waitFor();
  await openTab('Orders');
  await page.getByRole('button', { name: /0\.02 BTC/ }).click();
  await press('Cancel order');
  await press('Yes, cancel this order');
  await waitUntilGone('0.02 BTC');
  await orderLine.waitFor({ state: 'detached' });

  await press('BTC CAD');
  await type('Search crypto...', 'ether');
  await page.getByRole('button', { name: /^ETH · CAD/ }).click();
  await page.getByRole('button', { name: 'ETH CAD', exact: true }).waitFor();
});

test('moves a dragged order on the chart back to its previous price if the account is locked', async () => {
  app = await openApp({
    frozen: true,
    prepare: ({ control }) => control.profile('ethan', { appropriatenessQuestionnaireStatus: 'FAILED' }),
  });
  const { page, press, waitForText } = app;
  await signIn(app, 'ethan');
  // Moves the market price close to the price of the user's open order, so that the order is visible on the chart.
  app.exchange.control.publish('BTC/CAD', 118_600);
  await page.getByText('Bitcoin', { exact: true }).first().click();
  await lowerSheet();
  const chart = page.frameLocator('iframe');
  const price = chart.locator('.order', { hasText: 'Buy 0.05 Limit' }).locator('.price');
  await price.waitFor();
  const before = await price.textContent();

  await chart.getByText('Buy 0.05 Limit').hover();
  await page.mouse.down();
  await page.mouse.move(60, 300, { steps: 4 });
  expect(await price.textContent()).not.toBe(before);
  await page.mouse.up();
  await waitForText(/temporarily locked/);
  await press('OK');
  await waitUntil(async () => (await price.textContent()) === before);
});

test('lets the user drag the sheet with the order book up over the chart with a mouse', async () => {
  app = await openApp({ frozen: true });
  await signIn(app, 'olivia');
  await openMarket(app, 'Bitcoin');
  const chart = await app.page.locator('iframe').boundingBox();
  await dragSheet(200);
  await waitUntil(async () => {
    const sheet = await app.page.getByLabel('Height of the sheet').boundingBox();
    return sheet && chart && sheet.y < chart.y + 20;
  });
});
