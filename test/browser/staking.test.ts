import { type App, openApp } from './support/open_app';
import { signIn } from './support/sign_in';
import { waitUntil } from './support/wait_until';

let app: App;

/**
 * Confirms a staking request, and closes the message about its outcome. `operation` is the name of the request, and
 * `result` is the message after a success.
 */
type Send = (operation: string, result: string) => Promise<void>;

/** Taps several times on a button whose request is refused. This must send only one request and show one message. */
async function pressWithRefusal(button: string, operation: string) {
  app.exchange.control.refuse(operation, 'Not now');
  await app.tapRepeatedly(button, 5, 200);
  await app.waitForText('Not now');
  await app.press('OK');
  app.exchange.control.restore(operation);
}

const sendAfterRefusal: Send = async (operation, result) => {
  await pressWithRefusal('Confirm', operation);
  await app.press('Confirm');
  await app.waitForText(result);
  await app.press(/^Back to Wallets?$/);
};

/** Lets the exchange process a request, but drops the response on its way to the app. */
const sendWithLostResponse: Send = async () => {
  const { page } = app;
  await page.route(/\/staking\//, async (route) => {
    if (route.request().method() === 'GET') return route.fallback();
    await route.fetch();
    await route.abort();
  });
  await app.press('Confirm');
  await app.waitForText('Staking status unknown');
  await page.unrouteAll();
  await app.press('OK');
};

async function openTab(name: string) {
  const tab = app.page.getByRole('tab', { name });
  if ((await tab.getAttribute('aria-selected')) !== 'true') await tab.click();
}

/** Returns the total value of the account, as the wallets tab shows it. */
async function readTotal() {
  await openTab('Wallets');
  const total = await app.page
    .getByText(/^\$[\d,.]+CAD$/)
    .first()
    .textContent();
  return Number(total?.replace(/[^\d.]/g, ''));
}

/** Waits until the account's total value is as expected, apart from rounding differences. */
async function expectTotal(expected: number) {
  if (await app.page.getByRole('button', { name: 'Back' }).isVisible()) await app.press('Back');
  await waitUntil(async () => Math.abs((await readTotal()) - expected) < 0.03);
}

async function openStake(symbol: string) {
  await openTab('Staking');
  const closeSearch = app.page.getByRole('button', { name: 'Close' }).locator('visible=true');
  if (await closeSearch.count()) await closeSearch.click();
  await app.page.getByRole('button', { name: new RegExp(`Active.* ${symbol}`, 's') }).click();
  await app.waitForText(`${symbol} Staking`);
}

async function choose(action: string) {
  await app.page
    .getByRole('button', { name: /Staking amount/ })
    .last()
    .click();
  await app.press(action);
}

/** Makes the exchange complete the pending staking request, and waits until the app shows the result. */
async function completeRequest(result: string) {
  app.exchange.control.endStakingQueue();
  await app.waitForText(result);
}

test.each([
  ['even if each request is refused once', sendAfterRefusal],
  ['even if every response is lost', sendWithLostResponse],
])('stakes and unstakes an asset: %s', async (_, send) => {
  const start = Date.now();
  // Stops the exchange's clock, so that a slow machine doesn't miss states that last only a few seconds.
  app = await openApp({ frozen: true, now: () => start });
  const { page, press, type, waitForText } = app;
  await signIn(app, 'olivia');
  const total = await readTotal();

  await openTab('Staking');
  await press('Search');
  await type('Search', 'cosmos');
  await press('Stake');
  await page.getByTitle('document').hover();
  await waitUntil(async () => {
    await page.mouse.wheel(0, 5000); // The page ignores scrolling until its content has loaded.
    return page.getByRole('button', { name: 'Continue' }).isVisible();
  });
  if (send === sendAfterRefusal) await pressWithRefusal('Continue', 'acknowledgeDynamicPolicy');
  await press('Continue');
  await press('Confirm');
  await type('Amount in ATOM', '20');
  await send('stakingStake', 'Your ATOM is staked!');
  await expectTotal(total);

  await openStake('ATOM');
  await page.getByLabel('Please wait').last().waitFor();
  await completeRequest('Active');
  await choose('Add funds to staking');
  await type('Amount in ATOM', '10');
  await send('stakingDepositFunds', 'Your ATOM has been added to your staking plan!');
  await completeRequest('30 ATOM');
  await expectTotal(total);

  await openStake('ATOM');
  await choose('Cancel funds');
  await send('stakingCancelSubscription', 'Your staking plan has now been cancelled');
  await completeRequest('120 ATOM');
  await expectTotal(total);

  await openStake('SOL');
  await choose('Redeem funds');
  await press('Agree');
  await type('Amount in SOL', '8');
  await press('Confirm');
  await waitForText('Recommended');
  // Chooses the normal redemption, which takes days and costs 10% of the rewards.
  await page.getByRole('button', { name: 'Confirm' }).first().click();
  await waitForText('Are you sure you would like to redeem 8 SOL?');
  await send('stakingPartialUnstake', 'Your 8 SOL redemption is now being processed');
  await completeRequest('10 SOL');
  await expectTotal(total - 1.33);

  await openStake('SOL');
  await choose('Redeem funds');
  await press('Agree');
  await press('100%');
  await press('Confirm');
  await waitForText(/collect no reward/);
  await press('Confirm'); // Chooses the instant redemption, which costs all rewards.
  await waitForText('Are you sure you would like to redeem 10 SOL?');
  await send('stakingRedeem', 'Your 10 SOL redemption is now being processed');
  await completeRequest('Up to 6.25%');
  await expectTotal(total - 1.33 - 16.6);
});
