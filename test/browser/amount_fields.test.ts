/*
 * Checks in a real browser page how amount inputs read, reformat and hold what a user enters. The
 * helpers find a field by its exact label, change it and return the value it then shows, so the
 * tests compare plain strings. All tests share the module-level `app`: the first two get it
 * through `open`, which keeps an app that can return to the markets, while the last starts its own
 * because it needs another profile setting.
 */
import type { RouteParams } from '@/navigation/routes/route_params';
import { type App, openApp } from './support/open_app';
import { openRoute } from './support/open_route';
import { returnToMarkets } from './support/return_to_markets';
import { signIn } from './support/sign_in';
import { waitUntil } from './support/wait_until';

let app: App;

/**
 * Several elements can match one label, and Playwright refuses to act on an ambiguous match, so
 * the last one in the document is taken. The locator searches the page again at each use, which
 * lets `size` and `total` below outlive a redraw.
 */
const getField = (label: string) => app.page.getByLabel(label, { exact: true }).last();

/** Pastes text in place of a field's content, and returns what the field then shows. */
async function paste(label: string, text: string) {
  await getField(label).evaluate((input: HTMLInputElement, pasted) => {
    input.focus();
    input.select();
    // Selects and replaces the text in one step. Between two steps, a page that is still opening could remove the
    // selection.
    document.execCommand('insertText', false, pasted);
  }, text);
  return getField(label).inputValue();
}

/**
 * Sends the keys one at a time, so that the field can reformat after each of them, whereas `fill`
 * sets the whole text at once.
 */
async function type(label: string, keys: string) {
  await getField(label).fill('');
  await getField(label).pressSequentially(keys);
  return getField(label).inputValue();
}

const plan = { apy: '3.15', payoutFrequency: 'WEEKLY', productId: 2, id: 1 } as const;

const FIELDS: [label: string, route: keyof RouteParams, params: object, shown: string, button?: string][] = [
  ['Order size in ETH', 'SimpleTrading', { active: 'ETH' }, '1,234.5'],
  ['Order Size (BTC)', 'SetOrder', { instrumentId: 1, side: 0 }, '1,234.5'],
  ['Order size in BTC', 'AdvancedOrder', { instrumentId: 1 }, '1,234.5'],
  ['USD amount', 'Convert', {}, '1,234.5'],
  ['Amount in BTC', 'SendReceive', { active: 'BTC', activeTabIndex: 1 }, '1,234.5'],
  ['Amount in CAD', 'DepositEntering', { productId: 5 }, '1,234.5'],
  ['Amount in CAD', 'WithdrawEntering', {}, '1,234.5'],
  ['Amount in ETH', 'AddFundsStaking', plan, '1,234.5'],
  ['Set amount', 'RecurringPurchase', { productId: 1 }, '1234.5'],
  ['Condition value', 'SetAlert', {}, '1,234.5'],
  ['Amount', 'DepositEntering', { productId: 5 }, '1,234.5', 'Missing a deposit?'],
];

/** Signs in as Olivia on a phone with French settings. */
async function open() {
  if (await returnToMarkets(app)) return;
  app = await openApp({ frozen: true, locale: 'fr-CA' });
  await signIn(app, 'olivia');
}

test('amount fields accept pasted and typed numbers in local formats, and ignore invalid input', async () => {
  await open();
  for (const [label, route, params, shown, button] of FIELDS) {
    await openRoute(app, route, params as never);
    if (button) await app.press(button);
    // The order matters: "50%" is pasted over the first amount and must leave it as it was, so
    // `shown` is expected twice. The comma counts as a decimal mark here, so "1,25" gives 1.25 and
    // "1,234" gives a number starting with 1.23, not one thousand.
    const values = [
      await paste(label, '1\u00a0234,5\u00a0$'),
      await paste(label, '50%'),
      await type(label, '1,25'),
      await paste(label, '1,234'),
    ];
    // The route is part of both arrays only so that a failure names the screen.
    expect([route, ...values]).toEqual([route, shown, shown, '1.25', expect.stringMatching(/^1\.23/)]);
  }
});

test('amount fields keep the cursor between the same digits when typing adds or removes separators', async () => {
  await open();
  await openRoute(app, 'AdvancedOrder', { instrumentId: 1 });
  const size = getField('Order size in BTC');
  const getCursor = () => size.evaluate((input: HTMLInputElement) => input.selectionStart);
  const press = async (...keys: string[]) => {
    for (const key of keys) await app.page.keyboard.press(key);
    return [await size.inputValue(), await getCursor()];
  };
  await type('Order size in BTC', '123');
  // The cursor stands after the 1 of "123". Typing 9 and 8 gives 19823, shown as "19,823", and the
  // place after the 8 is now offset 4, because the comma counts too.
  expect(await press('Home', 'ArrowRight', '9', '8')).toEqual(['19,823', 4]);
  expect(await press('k')).toEqual(['19,823', 4]);
  expect(await press('Backspace', 'Backspace')).toEqual(['123', 1]);
});

test('typed digits replace a selected amount, even if the market price has changed it in the meantime', async () => {
  app = await openApp({
    frozen: true,
    // Despite its name, `disableTradeConfirmation` is false if the user doesn't want to confirm orders.
    prepare: ({ control }) => control.profile('olivia', { disableTradeConfirmation: false }),
  });
  await signIn(app, 'olivia');
  await openRoute(app, 'SetOrder', { instrumentId: 1, side: 0 });
  await type('Order Size (BTC)', '0.1');
  const total = getField('Order Value (CAD)');
  await waitUntil(() => total.inputValue());
  await total.press('ControlOrMeta+A');
  app.exchange.control.publish('BTC/CAD', 200_000);
  // 0.1 BTC at the new price of 200,000 is 20,000, so this waits until the selected total has
  // really been rewritten. Typing earlier would not test the selection against a price change.
  await waitUntil(async () => /^20,0/.test(await total.inputValue()));
  await total.pressSequentially('500');
  expect(await total.inputValue()).toBe('500');
});
