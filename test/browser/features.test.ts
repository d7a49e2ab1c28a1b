import { type App, openApp } from './support/open_app';
import { returnToMarkets } from './support/return_to_markets';
import { signInWithCode } from './support/sign_in';

let app: App;

/** Opens the app as Jade, a user of the local exchange with price alerts and recurring purchases. */
async function open() {
  if (await returnToMarkets(app)) return;
  app = await openApp({ frozen: true });
  await signInWithCode(app, 'jade');
}

async function openSetting(name: string) {
  await app.page.getByRole('tab', { name: 'Settings' }).click();
  await app.press(name);
}

/** Performs an action twice. The exchange refuses the first attempt, and accepts the second. */
async function retryAfterRefusal(operation: string, action: () => Promise<void>) {
  const { exchange, press, waitForText } = app;
  exchange.control.refuse(operation, 'Not now');
  await action();
  await waitForText('Not now');
  await press('OK');
  exchange.control.restore(operation);
  await action();
}

/** Chooses an option from a picker, which is a select element in browsers. */
async function pickOption(name: string, value: string) {
  await app.page.getByRole('combobox', { name }).selectOption(value);
  await app.press('Confirm');
}

test('creates, changes and deletes a price alert, even if the first request of each step is refused', async () => {
  await open();
  const { page, press, type, waitForText, waitUntilGone } = app;
  await openSetting('Alerts');
  await press('Create new');
  await type('Condition value', '650.5');
  await press('Asset: CAD');
  await pickOption('Currency', 'USDT');
  await page.getByRole('radio', { name: 'Bid greater than' }).click();
  await retryAfterRefusal('priceMovementAlertsCreate', () => press('Create'));
  await press('OK');

  await page.getByText('Bid greater than $650.50').click();
  await waitForText('Update');
  await type('Condition value', '700');
  await retryAfterRefusal('priceMovementAlertsUpdate', () => press('Update'));
  await press('OK');

  await waitForText('Bid greater than $700.00');
  await retryAfterRefusal('priceMovementAlertsDelete', () => press(/^Remove the alert for /));
  await waitUntilGone('Bid greater than $700.00');

  // A double click must delete only one alert, although the second alert's delete button moves under the mouse pointer
  // after the first click.
  const others = page.getByRole('button', { name: /^Remove the alert for / });
  await others.first().dblclick();
  expect(await others.count()).toBe(1);
});

test('creates, pauses, changes and deletes a monthly purchase, even if the first request of each step is refused', async () => {
  await open();
  const { page, press, type, waitForText, waitUntilGone } = app;
  // Finds the recurring purchase that the test creates. It buys only solana, unlike an existing one that buys ether and
  // solana.
  const card = page.getByRole('button', { name: /^Solana/ });
  const choose = async (action: string) => {
    await card.click();
    await press(action);
  };

  await openSetting('Recurring Purchase');
  await page.getByRole('tab', { name: 'Purchase History' }).click();
  await page.getByRole('tab', { name: 'My Subscriptions' }).click();
  // The "Create new" button must work while the "My Subscriptions" tab is still sliding into place.
  await press('Create new');
  await page.getByRole('button', { name: 'Solana' }).click();
  await type('Set amount', '12,5');
  await press('Period');
  await page.getByRole('radio', { name: 'Monthly' }).click();
  await pickOption('Day of month', '31');
  await press('Time');
  await page.locator('input[type=time]').fill('20:00');
  // A double click on "Confirm" in the time picker must not also press "Confirm" in the form behind it.
  await page.getByRole('button', { name: 'Confirm' }).last().dblclick();
  await retryAfterRefusal('recurringPurchasesCreateSubscription', () => press('Confirm'));
  await press('OK');
  await waitForText('Monthly / 31st / 8:00 PM');
  await waitForText('12.50 CAD');
  expect((await card.boundingBox())?.x).toBeGreaterThan(0);

  await retryAfterRefusal('recurringPurchasesDeactivateSubscription', () => choose('Pause Subscription'));
  await card.getByText('Paused').waitFor();
  await choose('Edit Subscription');
  await press('500');
  await retryAfterRefusal('recurringPurchasesUpdateSubscription', () => press('Edit subscription'));
  await press('OK');
  await waitForText('500.00 CAD');
  await retryAfterRefusal('recurringPurchasesDeleteSubscription', () => choose('Delete Subscription'));
  await waitUntilGone('500.00 CAD');
});

const sendAfterRefusal = (send: () => Promise<void>) => retryAfterRefusal('transferFundsSend', send);

/** Lets the exchange process a request, but drops the response on its way to the app. */
async function sendWithLostResponse(send: () => Promise<void>) {
  await app.page.route(/transfers\/send/, async (route) => {
    await route.fetch();
    await route.abort();
  });
  await send();
  await app.waitForText('Gift status unknown');
  await app.press('OK');
}

test.each([
  ['after a refused request', 'Ethereum', '0.75 ETH', sendAfterRefusal, 'Gift has been sent!'],
  ['after a lost response', 'Dogecoin', '400 DOGE', sendWithLostResponse, 'Markets'],
])('sends a gift with a two-factor code exactly once %s', async (_, asset, half, send, outcome) => {
  await open();
  const { exchange, page, press, tapRepeatedly, type, waitForText } = app;
  const mails = () => exchange.control.mails('olivia@example.com').length;
  const before = mails();
  await page.getByRole('button', { name: /Send\s*Gift/ }).click();
  await type("Recipient's email address", ' Olivia@example.com');
  await type('Message for recipient (optional)', 'It’s your day');
  await page.getByRole('radio', { name: 'Gift card 2' }).click();
  await tapRepeatedly('Continue');
  await type('Search crypto...', asset);
  const row = page.getByRole('button', { name: new RegExp(asset) });
  await row.click();
  await press('Back');
  expect(await page.getByRole('textbox', { name: 'Search crypto...' }).inputValue()).toBe(asset);
  await row.click();
  await press('50%');
  await press('Confirm');
  await waitForText(`Jade Morin just sent you ${half} for your birthday on QOVA!`);
  await waitForText('olivia@example.com');
  await send(async () => {
    await press('Send');
    await type('Code', exchange.control.code('jade'));
    await press('Continue');
  });
  await waitForText(outcome);
  expect(mails()).toBe(before + 1);
});

test('copies the invitation link', async () => {
  await open();
  const { page, press, waitForText } = app;
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  await openSetting('Invite');
  await press('Copy');
  await waitForText('Copied');
  const copied = () => page.evaluate(() => navigator.clipboard.readText());
  expect(await copied()).toBe('https://qova.example/invite/amFkZQ==');
  await press('Share');
  expect(await copied()).toContain('Your referral link: https://qova.example/invite/amFkZQ==');
});
