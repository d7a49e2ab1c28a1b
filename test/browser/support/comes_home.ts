import type { App } from './open_app';
import { openRoute } from './open_route';

const PATIENCE_MS = 3000;

/**
 * Brings the page of the test before back to the markets, signed in as it is: that saves a start and a sign-in. False for
 * the first test of a file, and where the one before left something in the way; then a new page has to be opened.
 */
export async function comesHome(app?: App): Promise<boolean> {
  if (!app) return false;
  const { exchange, page, sent, answered } = app;
  exchange.control.restore();
  await page.unrouteAll();
  await openRoute(app, 'Markets', undefined);
  const markets = page.getByRole('tab', { name: 'Markets' });
  const isThere = await markets.click({ timeout: PATIENCE_MS }).then(
    () => true,
    () => false,
  );
  sent.length = 0;
  answered.length = 0;
  return isThere;
}
