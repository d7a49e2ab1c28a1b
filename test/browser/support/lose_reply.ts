import type { App } from './open_app';
import { waitUntil } from './wait_until';

/**
 * Sends an order, and cuts the connection before the reply arrives. Then waits until the app has looked up the order.
 */
export async function loseReply(app: App, sendOrder: () => Promise<void>) {
  app.exchange.control.silence('SendOrder');
  await sendOrder();
  await waitUntil(() => app.sent.includes('SendOrder'));
  await app.page.context().setOffline(true);
  await app.waitForText('Connecting...');
  app.exchange.control.dropSockets();
  await app.page.context().setOffline(false);
  await app.waitForText('Order status unknown');
  await app.press('Ok');
  await app.waitForText('Order successfully placed');
}
