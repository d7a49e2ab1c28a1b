/*
 * Measures the share of the main thread that new trades take in two lists, one after the other.
 * `measure` opens the list's tab, replays 250 trades in ten seconds through the app's own socket,
 * and compares the thread time before and after.
 */
import { openApp } from '../../browser/support/open_app';
import { openMarket } from '../../browser/support/open_market';
import { signIn } from '../../browser/support/sign_in';
import { createThreadTimer, sendFrames, storeSocket } from './open_trade';

const PER_SECOND = 25;
const SECONDS = 10;
const BITCOIN = 1;

/** Returns the gateway's message about one new trade. */
function createTradeFrame(index: number): string {
  const [quantity, price] = [0.001 + (index % 50) / 1000, 128_000 + (index % 700)];
  const row = [90_000 + index, BITCOIN, quantity, price, 0, 0, Date.now(), 0, index % 2, 0];
  return JSON.stringify({ m: 3, i: 0, n: 'TradeDataUpdateEvent', o: JSON.stringify([row]) });
}

/** Measures the list of recent trades on the order page, and then the one in the sheet of the trading screen. */
async function main() {
  const app = await openApp({ frozen: true });
  const { page } = app;
  await signIn(app, 'ethan');
  await openMarket(app, 'Bitcoin');
  // Must run before the click on "Recent" in `measure`, because the app's next request reveals the
  // socket that `sendFrames` needs.
  await page.evaluate(storeSocket);
  const getThreadTime = await createThreadTimer(await page.context().newCDPSession(page));
  // Goes on counting in the second measurement, so that its trade ids start at 90,250 instead of
  // repeating.
  let count = 0;

  async function measure() {
    await page.getByRole('tab', { name: 'Recent' }).last().click();
    // Keeps the work of opening the tab out of the measurement.
    await page.waitForTimeout(2000);
    const frames = Array.from({ length: PER_SECOND * SECONDS }, () => createTradeFrame(count++));
    const before = await getThreadTime();
    await page.evaluate(sendFrames, { frames, pause: 1000 / PER_SECOND });
    return (((await getThreadTime()) - before) / (10 * SECONDS)).toFixed(1);
  }

  await app.press(/Buy$/);
  const onPage = await measure();
  await app.press('Back');
  const inSheet = await measure();
  await app.close();
  console.log(
    `recent trades, ${PER_SECOND} a second: ${onPage} % of the thread on the order page, ${inSheet} % in the trading screen (limit 15 %)`,
  );
}

void main();
