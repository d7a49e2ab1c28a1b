/*
 * Compares the amounts in the order confirmation with those in the order that is sent, and checks
 * that the confirmation follows the market price. The first test reads WebSocket frames in both
 * directions while it places one order of each type, then matches the sheet, the sent order and
 * the exchange's event by index. The other tests freeze the market and publish prices themselves,
 * so that the totals are predictable.
 */
import { type App, openApp } from './support/open_app';
import { openMarket } from './support/open_market';
import { signIn } from './support/sign_in';
import { waitUntil } from './support/wait_until';

let app: App;

/** Names of the amounts in the order confirmation, with the engine's names for the same amounts. */
const NAMES = {
  'Order Size': 'Quantity',
  'Limit Price': 'LimitPrice',
  'Stop Price': 'StopPrice',
  'Trailing Amount': 'TrailingAmount',
  'Limit Offset': 'LimitOffset',
  'Display Quantity': 'DisplayQuantity',
};

/**
 * `type` and `side` are labels on the page, and the keys of `typed` are the exact labels of the
 * input fields, which are filled in the given order.
 */
type Order = [type: string, side: 'BUY' | 'SELL', typed: { [field: string]: string }];

/** An order of each type for AVAX, whose quantities must be multiples of 0.005. */
const ORDERS: Order[] = [
  ['Market', 'BUY', { 'Order Size (AVAX)': '0010.515' }],
  ['Limit', 'SELL', { 'Order Size (AVAX)': '0,515', 'Limit Price (CAD)': '0050.' }],
  ['Stop', 'SELL', { 'Order Size (AVAX)': '0.515', 'Stop Price (CAD)': '20' }],
  [
    'Stop Limit',
    'SELL',
    { 'Order Size (AVAX)': '1.', 'Stop Price (CAD)': '20', 'Limit Price (CAD)': '19.5' },
  ],
  ['Trailing Stop Market', 'BUY', { 'Order Size (AVAX)': '007', 'Trailing Amount (CAD)': '0,5' }],
  [
    'Trailing Stop Limit',
    'SELL',
    { 'Order Size (AVAX)': '0.515', 'Trailing Amount (CAD)': '5.', 'Limit Offset (CAD)': '0,25' },
  ],
  ['Fill or Kill', 'BUY', { 'Order Size (AVAX)': '0.515', 'Limit Price (CAD)': '60' }],
  ['Ioc', 'SELL', { 'Order Size (AVAX)': '0.515', 'Limit Price (CAD)': '20' }],
  [
    'Reserve Order',
    'BUY',
    { 'Order Size (AVAX)': '0.515', 'Limit Price (CAD)': '20', 'Display Quantity (AVAX)': '0.215' },
  ],
];

test('sends each type of order with exactly the amounts that the user has confirmed, even if the market moves', async () => {
  app = await openApp({ height: 900 });
  const { page } = app;
  const sentOrders: Record<string, string>[] = [];
  const orderStates: { OrigQuantity: number; OrderState: string }[] = [];
  // Each call has its own `latest`, so sent and received frames don't affect each other. Only a
  // frame identical to the one directly before it is skipped.
  const recordFrames = (into: object[], method: string) => {
    let latest = ''; // The exchange can send the same event twice. The test ignores the second one.
    return (frame: { payload: string | Buffer }) => {
      const text = String(frame.payload);
      // The body of a message is JSON text within JSON, so it is parsed separately, and only for
      // the wanted method.
      const { n, o } = JSON.parse(text);
      if (n === method && text !== latest) into.push(JSON.parse(o));
      latest = text;
    };
  };
  // Playwright reports a socket when it opens. The listener must therefore be in place before the
  // reload, which makes the app open a new one.
  page.on('websocket', (socket) => {
    socket.on('framesent', recordFrames(sentOrders, 'SendOrder'));
    socket.on('framereceived', recordFrames(orderStates, 'OrderStateEvent'));
  });
  await page.reload();
  await signIn(app, 'ethan');
  await openMarket(app, 'Avalanche');
  await app.press(/Buy$/);

  for (const [index, [type, side, typed]] of ORDERS.entries()) {
    await app.press(/^Order Type/);
    await page.getByRole('radio', { name: type, exact: true }).click();
    await page.getByText(side, { exact: true }).last().click();
    for (const [field, text] of Object.entries(typed)) {
      await page.getByLabel(field, { exact: true }).last().click();
      // Types key by key, as a user would, so that the field handles leading zeros and decimal
      // commas such as "0,515" itself.
      await page.keyboard.type(text);
    }
    await app.press(type === 'Market' ? /^Buy AVAX/i : 'Place Order');
    const confirm = page.getByRole('button', { name: side === 'BUY' ? 'Confirm Buying' : 'Confirm Selling' });
    await confirm.waitFor();
    const sheet = (await page.getByRole('dialog').last().textContent()) ?? '';
    // Collects pairs of the engine's name and the displayed amount. The text "Limit Price:50"
    // would give ['LimitPrice', '50'], and a title that isn't on the sheet gives nothing.
    const shown = Object.entries(NAMES).flatMap(([title, name]) => {
      const amount = new RegExp(`${title}:\\s*([\\d.,]+)`).exec(sheet)?.[1];
      return amount ? [[name, amount]] : [];
    });
    // The double click also checks that a confirmation can't send the order twice, because the
    // number of sent orders must be exactly `index + 1`.
    await confirm.dblclick();
    await waitUntil(() => orderStates.length > index);

    expect(sentOrders).toHaveLength(index + 1);
    // Without this check, an amount missing from the sheet would go unnoticed, because the next
    // comparison covers only what was found. A stop limit order, for example, must show three
    // amounts.
    expect(shown).toHaveLength(Object.keys(typed).length);
    expect(sentOrders[index]).toMatchObject({ ...Object.fromEntries(shown), Side: side === 'BUY' ? 0 : 1 });
    expect(orderStates[index]?.OrderState).toMatch(/Working|FullyExecuted/);
    expect(orderStates[index]?.OrigQuantity).toBe(Number(sentOrders[index]?.Quantity));
    // The old sheet must be gone before the next round, which looks for the last dialog on the
    // page.
    await confirm.waitFor({ state: 'hidden' });
  }
});

test('updates the total of a market order while the confirmation is open', async () => {
  app = await openApp({ frozen: true });
  await signIn(app, 'ethan');
  await openMarket(app, 'Bitcoin');
  await app.press(/Buy$/);
  await app.type('Order Size (BTC)', '0.1');
  await app.press(/^Buy BTC/i);
  await app.waitForText(/^12,8\d\d\.?\d* CAD$/);
  app.exchange.control.publish('BTC/CAD', 150_000);
  // 0.1 BTC at 150,000 CAD costs 15,000 CAD, and the pattern leaves room for a fee of less than
  // 100 CAD.
  await app.waitForText(/^15,0\d\d\.?\d* CAD$/);
  app.exchange.control.publish('BTC/CAD', 900_000);
  await app.waitForText('Insufficient funds');
});

test('shows amounts that add up while the fee for a new market price is loading', async () => {
  app = await openApp({ frozen: true });
  await signIn(app, 'ethan');
  await openMarket(app, 'Bitcoin');
  await app.press(/^Sell/);
  await app.type('Order Size (BTC)', '0.1');
  await app.press(/^Sell BTC/i);
  await app.waitForText(/^12,8\d\d\.\d+ CAD$/);
  // Silenced before the price changes, so the fee for the new price stays unanswered while the
  // sheet is read.
  app.exchange.control.silence('GetOrderFee');
  app.exchange.control.publish('BTC/CAD', 150_000);
  await app.waitForText(/^14,9\d\d\.\d+ CAD$/);
  const sheet = (await app.page.getByRole('dialog').last().textContent()) ?? '';
  // `textContent` joins labels and values without spaces, which is why "CAD" and "Fees" touch in
  // the pattern. If the pattern doesn't match, `received` is undefined and the expectation fails.
  const amounts = /Total:([\d.,]+) CADFees:([\d.]+) CADReceived:~ ([\d.,]+) CAD/.exec(sheet)?.slice(1) ?? [];
  // Removes one comma, which is enough for amounts below a million.
  const [total = 0, fee = 0, received] = amounts.map((amount) => Number(amount.replace(',', '')));
  expect(received).toBeCloseTo(total - fee, 6);
});
