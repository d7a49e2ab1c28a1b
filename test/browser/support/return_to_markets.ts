import type { App } from './open_app';
import { openRoute } from './open_route';

const TIMEOUT_MS = 3000;

/**
 * Returns to the markets in the app of the previous test, which saves a new start and sign-in. Returns false in the
 * first test, and if something blocks the page. The test then has to open the app itself.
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
