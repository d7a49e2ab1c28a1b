import { silenceOrders } from '../../silence_orders';
import type { App } from './open_app';
import { waitUntil } from './wait_until';

/**
 * Sends an order, and cuts the connection before the reply and the events arrive. Then waits until the app has looked
 * up the order.
 */
export async function loseReply(app: App, sendOrder: () => Promise<void>) {
  silenceOrders(app.exchange);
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
