import { openApp } from '../../browser/support/open_app';
import { openMarket } from '../../browser/support/open_market';
import { signIn } from '../../browser/support/sign_in';
import { median } from '../median';
import { createBookFrames } from './book_frames';
import { createThreadTimer, sendFrames, storeSocket } from './open_trade';

type WindowWithTimes = { times: number[] };

const KEYS = 60;
/** Number of measurements. The result is their median, because other processes can slow down some of them. */
const ROUNDS = 5;
const PER_SECOND = 10;

/** Measures the time from each key press until the page has rendered the result. Runs in the page. */
function measureKeys() {
  const times: number[] = [];
  (globalThis as unknown as WindowWithTimes).times = times;
  document.addEventListener(
    'keydown',
    ({ timeStamp }) =>
      requestAnimationFrame(() => {
        // Sends a message to the page itself. The browser delivers it after rendering the current animation frame.
        const { port1, port2 } = new MessageChannel();
        port1.onmessage = () => times.push(performance.now() - timeStamp);
        port2.postMessage(null);
      }),
    true,
  );
}

async function main() {
  const app = await openApp({ frozen: true });
  const { page } = app;
  await signIn(app, 'ethan');
  await page.evaluate(storeSocket);
  await openMarket(app, 'Bitcoin');
  await app.press(/Buy$/);
  await app.press(/^Order Type/);
  await page.getByRole('radio', { name: 'Limit', exact: true }).click();
  await app.type('Limit Price (CAD)', '4500');

  const tools = await page.context().newCDPSession(page);
  await tools.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  const threadTime = await createThreadTimer(tools);
  await page.evaluate(measureKeys);
  await page.getByLabel('Order Size (BTC)', { exact: true }).focus();
  // Moves the mouse pointer off the page. Otherwise, the browser would search for the element under the pointer in each
  // animation frame, which phones don't do.
  await page.mouse.move(-1, -1);
  const frames = createBookFrames(1, ROUNDS * 8 * PER_SECOND);
  void page.evaluate(sendFrames, { frames, pause: 1000 / PER_SECOND }).catch(() => {});
  const threadTimes: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    const before = await threadTime();
    for (let key = 0; key < KEYS; key++)
      await page.keyboard.press(key % 6 < 3 ? '1' : 'Backspace', { delay: 50 });
    threadTimes.push(((await threadTime()) - before) / KEYS);
  }
  const times = await page.evaluate(() => (globalThis as unknown as WindowWithTimes).times);
  await app.close();
  console.log(
    `order page, book and fees moving: a key takes ${median(threadTimes).toFixed(0)} ms of the thread (limit 40 ms), and is on screen after ${median(times).toFixed(0)} ms`,
  );
}

void main();
