/*
 * Measures the frame rate of the trading screen with its book open, on a processor slowed down
 * four times. The app first shows the exchange's own book, and then `measureFrameRate` feeds it
 * generated messages through the socket that `storeSocket` has kept.
 */
import { openApp } from '../../browser/support/open_app';
import { openMarket } from '../../browser/support/open_market';
import { signIn } from '../../browser/support/sign_in';
import { createBookFrames } from './book_frames';
import { measureFrameRate, storeSocket } from './open_trade';

const PER_SECOND = 10;
const SECONDS = 10;
const BITCOIN = 1;

async function main() {
  const app = await openApp({ frozen: true });
  const { page } = app;
  await signIn(app, 'ethan');
  await openMarket(app, 'Bitcoin');
  await page.evaluate(storeSocket);
  // Opening the "Recent" tab makes the app send a request. `storeSocket` intercepts it to find the app's socket.
  await page.getByRole('tab', { name: 'Recent' }).click();
  await page.getByRole('tab', { name: 'Book' }).click();
  // Waits for a row of the book, so that the measurement starts on a screen that already shows
  // one.
  await page
    .getByRole('button', { name: /^Buy 128,3/ })
    .first()
    .waitFor();

  const tools = await page.context().newCDPSession(page);
  await tools.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  const frames = createBookFrames(BITCOIN, SECONDS * PER_SECOND);
  const frameRate = await page.evaluate(measureFrameRate, { frames, perSecond: PER_SECOND });
  await app.close();
  console.log(
    `trading screen, its book open and changed ${PER_SECOND} times a second: ${frameRate.toFixed(0)} frames per second (limit 50)`,
  );
}

void main();
