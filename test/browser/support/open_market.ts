import type { App } from './open_app';

/** From the list of markets to the trading screen of one, past the tour that comes once. */
export async function openMarket({ page, press }: App, name: string) {
  await page.getByText(name, { exact: true }).first().click();
  await press('Explore');
}
