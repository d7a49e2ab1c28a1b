import { type App, openApp } from './support/open_app';
import { waitUntil } from './support/wait_until';

let app: App;

/** Number of price charts on the first screen: five periods for each of its five markets. */
const CHARTS = 25;

const countNames = (names: string[], expected: string) => names.filter((name) => name === expected).length;
/** Returns how often the engine has replied to a request to resume a session. */
const countSessions = () => countNames(app.answered, 'WebAuthenticateUser');

test('restores a lost connection to the engine even if nobody is signed in', async () => {
  app = await openApp({ frozen: true });
  await app.waitForText('Get started');
  await waitUntil(() => countSessions() === 1);
  app.exchange.control.dropSockets();
  await waitUntil(() => countSessions() === 2);
  await app.waitForText('Get started');
});

test('starts a new session and updates the prices after 30 minutes in the background, but keeps the price charts', async () => {
  app = await openApp({ frozen: true });
  await app.waitForText('Get started');
  const countCharts = () => countNames(app.answered, 'GetTickerHistory');
  // Wait until the price charts have loaded. If a request were pending, the app would close the connection when the
  // clock moves forward.
  await waitUntil(() => countCharts() === CHARTS && app.answered.length === app.sent.length);
  await app.page.clock.install();
  await app.moveToBackground();
  await app.page.clock.fastForward('31:00');
  await app.moveToForeground();
  await waitUntil(() => countNames(app.sent, 'Logout') === 1 && countSessions() === 2);
  const countPrices = () => countNames(app.answered, 'GetLevel1Summary');
  const before = countPrices();
  await app.page.clock.runFor(10_000);
  await waitUntil(() => countPrices() > before);
  expect(countCharts()).toBe(CHARTS);
});

test('shows the maintenance screen when the app returns to the foreground, and closes it when the maintenance is over', async () => {
  app = await openApp({ frozen: true });
  await app.waitForText('Get started');
  await app.page.clock.install();
  app.exchange.control.maintenance(true);
  await app.moveToBackground();
  // Advances the clock by ten minutes, because the app reloads the remote flags only if they are older than six
  // minutes.
  await app.page.clock.fastForward('10:00');
  await app.moveToForeground();
  await app.waitForText('be back soon');

  app.exchange.control.maintenance(false);
  await app.moveToBackground();
  await app.page.clock.fastForward('10:00');
  await app.moveToForeground();
  await app.waitForText('Get started');
});

test("shows an error if the exchange can't be reached, and connects when the user tries again", async () => {
  app = await openApp({ frozen: true, prepare: ({ control }) => control.offline(true) });
  await app.waitForText('can’t be reached');
  app.exchange.control.offline(false);
  await app.press('Try again');
  await app.waitForText('Get started');
});
