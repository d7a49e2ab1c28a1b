import type { App } from './open_app';
import { until } from './until';

/** Sends an order and cuts the line before the reply; the app then has to find the order by itself. */
export async function loseReply(app: App, sendOrder: () => Promise<void>) {
  app.exchange.control.silence('SendOrder');
  await sendOrder();
  await until(() => app.sent.includes('SendOrder'));
  await app.page.context().setOffline(true);
  await app.shown('Connecting...');
  app.exchange.control.dropSockets();
  await app.page.context().setOffline(false);
  await app.shown('Order status unknown');
  await app.press('Ok');
  await app.shown('Order successfully placed');
}
