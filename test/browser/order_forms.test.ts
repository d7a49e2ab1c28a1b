/*
 * Places, edits and cancels orders on the order page, and checks how the form behaves when a fee
 * is late, the connection drops or the order changes meanwhile. `openOrderPage` brings most tests
 * to the same starting point, with a shared `app` and frozen prices. The tests then cause a fault
 * or a trade through `exchange.control` at a chosen moment, and judge the result by the visible
 * text and by the requests counted in `app.sent`.
 */
import { loseReply } from './support/lose_reply';
import { type App, openApp } from './support/open_app';
import { openMarket } from './support/open_market';
import { returnToMarkets } from './support/return_to_markets';
import { signIn } from './support/sign_in';
import { waitUntil } from './support/wait_until';

let app: App;

/**
 * Opens the order page for bitcoin as Ethan, a user of the local exchange with open orders. Market prices don't move.
 */
async function openOrderPage() {
  // A reused app shows the market list and needs just a click on bitcoin, while a new one must
  // sign in first.
  if (await returnToMarkets(app)) {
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

const countRequests = (method: string) => app.sent.filter((name) => name === method).length;
/** Finds the newest order in the user's list of open orders. */
const getNewestOrder = () => app.page.getByRole('button', { name: /^BTC.*CAD/ }).first();

test('places a limit order at a price from the order book, changes it and cancels it', async () => {
  await openOrderPage();
  await chooseLimit();
  // Choosing a row of the order book fills in the limit price, so the test types only the size.
  await app.page
    .getByRole('button', { name: /^Buy 128,/ })
    .first()
    .click();
  await app.type('Order Size (BTC)', '0.02');
  await app.press('Place Order');
  await app.press('Confirm Buying');
  await app.waitForText('Order successfully placed');

  await getNewestOrder().click();
  await app.press('Edit order');
  await app.type('Limit Price (CAD)', '120000');
  // "Edit order" opened the form, and "Edit Order" submits it. The labels differ only in one
  // capital letter.
  await app.press('Edit Order');
  await app.waitForText('$120,000.00 CAD');
  expect([countRequests('SendOrder'), countRequests('CancelReplaceOrder')]).toEqual([1, 1]);

  await getNewestOrder().click();
  await app.press('Cancel order');
  await app.press('Yes, cancel this order');
  await app.waitUntilGone('$120,000.00 CAD');
});

test("doesn't replace an order that was partly filled while the user was editing it", async () => {
  await openOrderPage();
  await chooseLimit();
  await app.type('Limit Price (CAD)', '128440');
  await app.type('Order Size (BTC)', '0.02');
  await app.press('Place Order');
  await app.press('Confirm Buying');
  await app.waitForText('$128,440.00 CAD');

  await getNewestOrder().click();
  await app.press('Edit order');
  await app.type('Limit Price (CAD)', '128445');
  // The trade comes after the form has opened and before it is submitted. It covers 0.01 of the
  // 0.02 BTC, so the form is based on a remaining quantity that is no longer true.
  app.exchange.control.trade('BTC/CAD', 'Sell', 0.01);
  await app.press('Edit Order');
  await app.waitForText('This order has changed');
  await app.press('OK');
  // The app must notice the change before it sends anything, so not even a rejected replacement is
  // allowed.
  expect(countRequests('CancelReplaceOrder')).toBe(0);
});

test("hides an order's outdated fee if the new fee is slow to load", async () => {
  await openOrderPage();
  await app.type('Order Size (BTC)', '0.01');
  await app.waitForText('0.00002 BTC');
  // The fee of 0.00002 BTC belongs to a size of 0.01 BTC. Without a reply for 0.015 BTC, the app
  // has no valid fee to show.
  app.exchange.control.silence('GetOrderFee');
  await app.type('Order Size (BTC)', '0.015');
  // Waits less than 30 s, because after that time the app's request for the new fee fails.
  await app.page.getByText('0.00002 BTC').waitFor({ state: 'hidden', timeout: 5000 });
});

test("requests an order's fee again if the connection was lost before the reply", async () => {
  await openOrderPage();
  await chooseLimit();
  await app.type('Limit Price (CAD)', '120000');
  app.exchange.control.silence('GetOrderFee');
  await app.type('Order Size (BTC)', '0.015');
  await waitUntil(() => app.sent.includes('GetOrderFee'));
  // Replies are restored before the sockets drop, so that the request on the new connection gets
  // an answer. The expected fee is 0.2% of 0.015 BTC, which is 0.00003 BTC.
  app.exchange.control.restore();
  app.exchange.control.dropSockets();
  await app.waitForText('0.00003 BTC');
});

test('keeps a typed limit price until the user picks a different price on the chart', async () => {
  await openOrderPage();
  // Lets the market move again, because a moving price is what could overwrite the typed one.
  app.exchange.control.freeze(false);
  await chooseLimit();
  const { page, press, type } = app;
  const getValue = (label: string) => page.getByLabel(label, { exact: true }).inputValue();
  await type('Limit Price (CAD)', '120000');
  await press('25%');
  // Replaces the size that "25%" has filled in. The total must then follow the typed price: 0.01 ×
  // 120,000 = 1,200 CAD.
  await type('Order Size (BTC)', '0.01');
  expect(await getValue('Limit Price (CAD)')).toBe('120,000');
  expect(await getValue('Order Total (CAD)')).toBe('1,200');
  await press('Place Order');
  await press('Confirm Buying');
  await app.waitForText('$120,000.00 CAD');

  await press('Price chart');
  const chart = page.frameLocator('iframe').last();
  await chart.locator('#chart canvas').first().waitFor();
  await chart.locator('#chart').tap({ position: { x: 120, y: 30 } });
  await chart.locator('#add').tap();
  const title = await chart.locator('#menu h1').textContent();
  await chart.getByText('Sell Limit').click();
  // Keeps digits and decimal points, so that the title of the chart's menu and the field can be
  // compared despite different formats. A missing title gives NaN, which equals nothing, so the
  // wait can't succeed by mistake.
  const amount = (text: string | null) => Number(text?.replace(/[^\d.]/g, ''));
  await waitUntil(async () => amount(await getValue('Limit Price (CAD)')) === amount(title));
});

test('looks up an order after a lost reply instead of reporting a failure or sending the order again', async () => {
  // Turns off a feature flag, which leads to a form with other labels, such as "Order size in
  // BTC". The test therefore opens its own app instead of calling `openOrderPage`.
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
  await app.waitForText('$120,000.00 CAD');
  // A single request shows that the app found the order by looking it up, not by placing it again.
  expect(countRequests('SendOrder')).toBe(1);
});
