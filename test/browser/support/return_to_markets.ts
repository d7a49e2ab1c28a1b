import type { App } from './open_app';
import { openRoute } from './open_route';

const TIMEOUT_MS = 3000;

/**
 * Reuses the app that the previous test left open, and shows its markets. If this function returns false, the test must
 * open the app itself.
 */
export async function returnToMarkets(app?: App): Promise<boolean> {
  if (!app) return false;
  const { exchange, page, sent, answered } = app;
  exchange.control.restore();
  await page.unrouteAll();
  await openRoute(app, 'Markets', undefined);
  const markets = page.getByRole('tab', { name: 'Markets' });
  const isVisible = await markets.click({ timeout: TIMEOUT_MS }).then(
    () => true,
    () => false,
  );
  sent.length = 0;
  answered.length = 0;
  return isVisible;
}
