import { comesHome } from './support/comes_home';
import { loseReply } from './support/lose_reply';
import { type App, openApp } from './support/open_app';
import { openMarket } from './support/open_market';
import { signIn } from './support/sign_in';
import { until } from './support/until';

let app: App;

/** Ethan about to buy bitcoin, in a market that stands still. */
async function openOrderPage() {
  if (await comesHome(app)) {
    await app.page.getByText('Bitcoin', { exact: true }).first().click();
  } else {
    app = await openApp({ frozen: true });
    await signIn(app, 'ethan');
    await openMarket(app, 'Bitcoin');
  }
  await app.press(/Buy$/);
}

async function chooseLimit() {
  await app.press(/^Order Type/);
  await app.page.getByRole('radio', { name: 'Limit', exact: true }).click();
}

const sent = (method: string) => app.sent.filter((name) => name === method).length;
/** The newest of Ethan's open orders. */
const newest = () => app.page.getByRole('button', { name: /^BTC.*CAD/ }).first();

test('a limit order is placed from the book, changed and cancelled', async () => {
  await openOrderPage();
  await chooseLimit();
  await app.page
    .getByRole('button', { name: /^Buy 128,/ })
    .first()
    .click();
  await app.type('Order Size (BTC)', '0.02');
  await app.press('Place Order');
  await app.press('Confirm Buying');
  await app.shown('Order successfully placed');

  await newest().click();
  await app.press('Edit order');
  await app.type('Limit Price (CAD)', '120000');
  await app.press('Edit Order');
  await app.shown('$120,000.00 CAD');
  expect([sent('SendOrder'), sent('CancelReplaceOrder')]).toEqual([1, 1]);

  await newest().click();
  await app.press('Cancel order');
  await app.press('Yes, cancel this order');
  await app.gone('$120,000.00 CAD');
});

test('what was filled while an order was being changed is not bought again', async () => {
  await openOrderPage();
  await chooseLimit();
  await app.type('Limit Price (CAD)', '128440');
  await app.type('Order Size (BTC)', '0.02');
  await app.press('Place Order');
  await app.press('Confirm Buying');
  await app.shown('$128,440.00 CAD');

  await newest().click();
  await app.press('Edit order');
  await app.type('Limit Price (CAD)', '128445');
  app.exchange.control.trade('BTC/CAD', 'Sell', 0.01);
  await app.press('Edit Order');
  await app.shown('This order has changed');
  await app.press('OK');
  expect(sent('CancelReplaceOrder')).toBe(0);
});

test('a fee that is long in coming leaves no other in its place', async () => {
  await openOrderPage();
  await app.type('Order Size (BTC)', '0.01');
  await app.shown('0.00002 BTC');
  app.exchange.control.silence('GetOrderFee');
  await app.type('Order Size (BTC)', '0.015');
  await app.page.getByText('0.00002 BTC').waitFor({ state: 'hidden', timeout: 5000 }); // the engine has 30 s
});

test('a price stays while a share, another size and the other side are chosen, and the market moves', async () => {
  await openOrderPage();
  app.exchange.control.freeze(false);
  await chooseLimit();
  const { page, press, type } = app;
  const held = (label: string) => page.getByLabel(label, { exact: true }).inputValue();
  await type('Limit Price (CAD)', '120000');
  await press('25%');
  await type('Order Size (BTC)', '0.01');
  expect(await held('Limit Price (CAD)')).toBe('120,000');
  expect(await held('Order Total (CAD)')).toBe('1,200');
  await press('Place Order');
  await press('Confirm Buying');
  await app.shown('$120,000.00 CAD');

  await press('Price chart');
  const chart = page.frameLocator('iframe').last();
  await chart.locator('#chart canvas').first().waitFor();
  await chart.locator('#chart').tap({ position: { x: 120, y: 30 } });
  await chart.locator('#add').tap();
  const title = await chart.locator('#menu h1').textContent();
  await chart.getByText('Sell Limit').click();
  const amount = (text: string | null) => Number(text?.replace(/[^\d.]/g, ''));
  await until(async () => amount(await held('Limit Price (CAD)')) === amount(title));
});

test('an order whose reply was lost is looked up, neither called failed nor sent again', async () => {
  const prepare = ({ control }: App['exchange']) => control.flag('isNewAdvancedTrading', false);
  app = await openApp({ frozen: true, prepare });
  await signIn(app, 'ethan');
  await app.page.getByText('Bitcoin').first().click();
  await app.press(/Buy$/);
  await app.page.getByRole('radio', { name: 'Limit', exact: true }).click();
  await app.type('Order size in BTC', '0.02');
  await app.type('Limit price in CAD', '120000');
  await loseReply(app, async () => {
    await app.press('Place buy order');
    await app.press('Confirm');
  });
  await app.shown('$120,000.00 CAD');
  expect(sent('SendOrder')).toBe(1);
});
