import type { App } from './open_app';

/** Opens the trading screen of a market, and closes the introduction that appears the first time. */
export async function openMarket({ page, press }: App, name: string) {
  await page.getByText(name, { exact: true }).first().click();
  await press('Explore');
}
