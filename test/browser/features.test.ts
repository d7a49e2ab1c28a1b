import { comesHome } from './support/comes_home';
import { type App, openApp } from './support/open_app';
import { signInWithCode } from './support/sign_in';

let app: App;

/** Jade at the markets. */
async function open() {
  if (await comesHome(app)) return;
  app = await openApp({ frozen: true });
  await signInWithCode(app, 'jade');
}

async function openSetting(name: string) {
  await app.page.getByRole('tab', { name: 'Settings' }).click();
  await app.press(name);
}

/** Does it twice: the exchange refuses the first time. */
async function insist(operation: string, act: () => Promise<void>) {
  const { exchange, press, shown } = app;
  exchange.control.refuse(operation, 'Not now');
  await act();
  await shown('Not now');
  await press('OK');
  exchange.control.restore(operation);
  await act();
}

/** A wheel is a drop-down in browsers. */
async function turnWheel(name: string, value: string) {
  await app.page.getByRole('combobox', { name }).selectOption(value);
  await app.press('Confirm');
}

test('an alert is made, changed and removed, though each request is refused once', async () => {
  await open();
  const { page, press, type, shown, gone } = app;
  await openSetting('Alerts');
  await press('Create new');
  await type('Condition value', '650.5');
  await press('Asset: CAD');
  await turnWheel('Currency', 'USDT');
  await page.getByRole('radio', { name: 'Bid greater than' }).click();
  await insist('priceMovementAlertsCreate', () => press('Create'));
  await press('OK');

  await page.getByText('Bid greater than $650.50').click();
  await shown('Update');
  await type('Condition value', '700');
  await insist('priceMovementAlertsUpdate', () => press('Update'));
  await press('OK');

  await shown('Bid greater than $700.00');
  await insist('priceMovementAlertsDelete', () => press(/^Remove the alert for /));
  await gone('Bid greater than $700.00');

  // the second of them moves under the finger
  const others = page.getByRole('button', { name: /^Remove the alert for / });
  await others.first().dblclick();
  expect(await others.count()).toBe(1);
});

test('a purchase of each 31st is made, paused, changed and deleted, though each request is refused once', async () => {
  await open();
  const { page, press, type, shown, gone } = app;
  const card = page.getByRole('button', { name: /^Solana/ }); // not the one that buys ether, too
  const choose = async (action: string) => {
    await card.click();
    await press(action);
  };

  await openSetting('Recurring Purchase');
  await page.getByRole('tab', { name: 'Purchase History' }).click();
  await page.getByRole('tab', { name: 'My Subscriptions' }).click();
  await press('Create new'); // while the pages still slide
  await page.getByRole('button', { name: 'Solana' }).click();
  await type('Set amount', '12,5');
  await press('Period');
  await page.getByRole('radio', { name: 'Monthly' }).click();
  await turnWheel('Day of month', '31');
  await press('Time');
  await page.locator('input[type=time]').fill('20:00');
  await page.getByRole('button', { name: 'Confirm' }).last().dblclick(); // the form's own button lies right below
  await insist('recurringPurchasesCreateSubscription', () => press('Confirm'));
  await press('OK');
  await shown('Monthly / 31st / 8:00 PM');
  await shown('12.50 CAD');
  expect((await card.boundingBox())?.x).toBeGreaterThan(0);

  await insist('recurringPurchasesDeactivateSubscription', () => choose('Pause Subscription'));
  await card.getByText('Paused').waitFor();
  await choose('Edit Subscription');
  await press('500');
  await insist('recurringPurchasesUpdateSubscription', () => press('Edit subscription'));
  await press('OK');
  await shown('500.00 CAD');
  await insist('recurringPurchasesDeleteSubscription', () => choose('Delete Subscription'));
  await gone('500.00 CAD');
});

const sendTwice = (send: () => Promise<void>) => insist('transferFundsSend', send);

/** The exchange carries it out, and its answer never arrives. */
async function sendAndHearNothing(send: () => Promise<void>) {
  await app.page.route(/transfers\/send/, async (route) => {
    await route.fetch();
    await route.abort();
  });
  await send();
  await app.shown('Gift status unknown');
  await app.press('OK');
}

test.each([
  ['though it is refused once', 'Ethereum', '0.75 ETH', sendTwice, 'Gift has been sent!'],
  ['though no answer ever arrives', 'Dogecoin', '400 DOGE', sendAndHearNothing, 'Markets'],
])('a gift is sent once, with a code, %s', async (_, asset, half, send, outcome) => {
  await open();
  const { exchange, page, press, pressTwice, type, shown } = app;
  const mails = () => exchange.control.mails('olivia@example.com').length;
  const before = mails();
  await page.getByRole('button', { name: /Send\s*Gift/ }).click();
  await type("Recipient's email address", ' Olivia@example.com');
  await type('Message for recipient (optional)', 'It’s your day');
  await page.getByRole('radio', { name: 'Gift card 2' }).click();
  await pressTwice('Continue');
  await page.getByRole('button', { name: new RegExp(asset) }).click();
  await press('50%');
  await press('Confirm');
  await shown(`Jade Morin just sent you ${half} for your birthday on QOVA!`);
  await shown('olivia@example.com');
  await send(async () => {
    await press('Send');
    await type('Code', exchange.control.code('jade'));
    await press('Continue');
  });
  await shown(outcome);
  expect(mails()).toBe(before + 1);
});

test('an invitation is copied', async () => {
  await open();
  const { page, press, shown } = app;
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  await openSetting('Invite');
  await press('Copy');
  await shown('Copied');
  const copied = () => page.evaluate(() => navigator.clipboard.readText());
  expect(await copied()).toBe('https://qova.example/invite/amFkZQ==');
  await press('Share');
  expect(await copied()).toContain('Your referral link: https://qova.example/invite/amFkZQ==');
});
