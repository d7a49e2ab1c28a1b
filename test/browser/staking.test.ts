import { type App, openApp } from './support/open_app';
import { signIn } from './support/sign_in';
import { until } from './support/until';

let app: App;

/** Sends what stands on the screen, and comes back from it to the pages. */
type Send = (operation: string, result: string) => Promise<void>;

async function pressInVain(button: string, operation: string) {
  app.exchange.control.refuse(operation, 'Not now');
  await app.press(button);
  await app.shown('Not now');
  await app.press('OK');
  app.exchange.control.restore(operation);
}

const sendTwice: Send = async (operation, result) => {
  await pressInVain('Confirm', operation);
  await app.press('Confirm');
  await app.shown(result);
  await app.press(/^Back to Wallets?$/);
};

/** The exchange carries it out, and its answer never arrives. */
const sendAndHearNothing: Send = async () => {
  const { page } = app;
  await page.route(/\/staking\//, async (route) => {
    if (route.request().method() === 'GET') return route.fallback();
    await route.fetch();
    await route.abort();
  });
  await app.press('Confirm');
  await app.shown('Staking status unknown');
  await page.unrouteAll();
  await app.press('OK');
};

async function openTab(name: string) {
  const tab = app.page.getByRole('tab', { name });
  if ((await tab.getAttribute('aria-selected')) !== 'true') await tab.click();
}

/** What the whole account is worth, as the wallets tab tells it. */
async function readTotal() {
  await openTab('Wallets');
  const total = await app.page
    .getByText(/^\$[\d,.]+CAD$/)
    .first()
    .textContent();
  return Number(total?.replace(/[^\d.]/g, ''));
}

/** But for the cents that come and go with rounding; balances and stakes are read one after the other. */
async function expectTotal(expected: number) {
  if (await app.page.getByRole('button', { name: 'Back' }).isVisible()) await app.press('Back');
  await until(async () => Math.abs((await readTotal()) - expected) < 0.03);
}

async function openStake(symbol: string) {
  await openTab('Staking');
  const endSearch = app.page.getByRole('button', { name: 'Close' }).locator('visible=true');
  if (await endSearch.count()) await endSearch.click();
  await app.page.getByRole('button', { name: new RegExp(`Active.* ${symbol}`, 's') }).click();
  await app.shown(`${symbol} Staking`);
}

async function choose(action: string) {
  await app.page
    .getByRole('button', { name: /Staking amount/ })
    .last()
    .click();
  await app.press(action);
}

/** The exchange has done its work, and the app notices by itself. */
async function endQueue(sign: string) {
  app.exchange.control.endStakingQueue();
  await app.shown(sign);
}

test.each([
  ['though each request is refused once', sendTwice],
  ['though no answer ever arrives', sendAndHearNothing],
])(
  'a stake is begun, grows and is cancelled, and a running one is taken out in parts, %s',
  async (_, send) => {
    const start = Date.now();
    app = await openApp({ frozen: true, now: () => start }); // or a slow machine misses what lasts for seconds
    const { page, press, type, shown } = app;
    await signIn(app, 'olivia');
    const total = await readTotal();

    await openTab('Staking');
    await press('Search');
    await type('Search', 'cosmos');
    await press('Stake');
    await page.getByTitle('document').hover();
    await until(async () => {
      await page.mouse.wheel(0, 5000); // in vain at first
      return page.getByRole('button', { name: 'Continue' }).isVisible();
    });
    if (send === sendTwice) await pressInVain('Continue', 'acknowledgeDynamicPolicy');
    await press('Continue');
    await press('Confirm');
    await type('Amount in ATOM', '20');
    await send('stakingStake', 'Your ATOM is staked!');
    await expectTotal(total);

    await openStake('ATOM');
    await page.getByLabel('Please wait').last().waitFor();
    await endQueue('Active');
    await choose('Add funds to staking');
    await type('Amount in ATOM', '10');
    await send('stakingDepositFunds', 'Your ATOM has been added to your staking plan!');
    await endQueue('30 ATOM');
    await expectTotal(total);

    await openStake('ATOM');
    await choose('Cancel funds');
    await send('stakingCancelSubscription', 'Your staking plan has now been cancelled');
    await endQueue('120 ATOM');
    await expectTotal(total);

    await openStake('SOL');
    await choose('Redeem funds');
    await press('Agree');
    await type('Amount in SOL', '8');
    await press('Confirm');
    await shown('Recommended');
    await page.getByRole('button', { name: 'Confirm' }).first().click(); // in some days, for 10 % of the rewards
    await shown('Are you sure you would like to redeem 8 SOL?');
    await send('stakingPartialUnstake', 'Your 8 SOL redemption is now being processed');
    await endQueue('10 SOL');
    await expectTotal(total - 1.33);

    await openStake('SOL');
    await choose('Redeem funds');
    await press('Agree');
    await press('100%');
    await press('Confirm');
    await shown(/collect no reward/);
    await press('Confirm'); // at once, for all of them
    await shown('Are you sure you would like to redeem 10 SOL?');
    await send('stakingRedeem', 'Your 10 SOL redemption is now being processed');
    await endQueue('Up to 6.25%');
    await expectTotal(total - 1.33 - 16.6);
  },
);
