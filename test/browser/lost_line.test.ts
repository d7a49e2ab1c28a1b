/*
 * Silences the open sockets and lets the clock run until the app signs in again over a new line.
 * The price published during the silence must then appear without any action by the user, and an
 * order must go through.
 */
import { type App, openApp } from './support/open_app';
import { signIn } from './support/sign_in';
import { until } from './support/until';

let app: App;

test('a line that falls silent is replaced: prices come back by themselves, and an order can be placed', async () => {
  app = await openApp({ frozen: true, tradesQuickly: true });
  const { exchange, page, answered, press, type, shown } = app;
  // Installed before the sign-in, so that the timers of the session obey `fastForward`.
  await page.clock.install();
  await signIn(app, 'olivia');
  await shown('Bitcoin');
  exchange.control.deafenSockets();
  exchange.control.publish('ETH/CAD', 7777);

  const sessions = () => answered.filter((name) => name === 'WebAuthenticateUser').length;
  // The baseline excludes the first sign-in, so only a further one ends the wait.
  const before = sessions();
  await page.clock.fastForward(10_000); // the next look at the prices goes into nothing
  await page.clock.fastForward(30_000);
  await until(() => sessions() > before);
  await page.clock.fastForward(10_000);
  await shown(/^\$7,7/);

  await type('Search crypto...', 'ether');
  await page.getByText('Ethereum').first().click();
  await type('Order size in ETH', '0.5');
  await press('Buy ETH');
  await press('Confirm Buying');
  await shown('Order successfully placed');
});
