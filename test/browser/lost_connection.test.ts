/*
 * Checks the recovery from a connection that stays open but goes silent, which no close event
 * reveals. The test mutes the sockets, advances the page's clock past the app's time limits, and
 * waits for another authentication. A new price and an order then show that the new connection
 * works in both directions.
 */
import { type App, openApp } from './support/open_app';
import { signIn } from './support/sign_in';
import { waitUntil } from './support/wait_until';

let app: App;

test('replaces a connection that no longer transmits anything, and then updates prices and places orders as usual', async () => {
  app = await openApp({ frozen: true, tradesQuickly: true, hasClock: true });
  const { exchange, page, answered, press, type, waitForText } = app;
  await signIn(app, 'olivia');
  await waitForText('Bitcoin');
  exchange.control.muteSockets();
  // Published while the sockets are mute, so the price can reach the page only through a later
  // request or connection.
  exchange.control.publish('ETH/CAD', 7777);

  const countSessions = () => answered.filter((name) => name === 'WebAuthenticateUser').length;
  const before = countSessions();
  // After 10 seconds, the app requests new prices. After another 30 seconds without a reply, it replaces the
  // connection.
  await page.clock.fastForward(10_000);
  await page.clock.fastForward(30_000);
  await waitUntil(() => countSessions() > before);
  await page.clock.fastForward(10_000);
  await waitForText(/^\$7,7/);

  await type('Search crypto...', 'ether');
  await page.getByText('Ethereum').first().click();
  await type('Order size in ETH', '0.5');
  await press('Buy ETH');
  await press('Confirm Buying');
  await waitForText('Order successfully placed');
});
