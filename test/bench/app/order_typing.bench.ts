import { openApp } from '../../browser/support/open_app';
import { openMarket } from '../../browser/support/open_market';
import { signIn } from '../../browser/support/sign_in';
import { median } from '../median';
import { bookFrames } from './book_frames';
import { feed, keepSocket, watchThread } from './open_trade';

type Kept = { times: number[] };

const KEYS = 60;
/** One is told of: others on the machine slow some down. */
const ROUNDS = 5;
const PER_SECOND = 10;

/** Runs in the page: notes how long each key takes until the picture that shows it. */
function watchKeys() {
  const times: number[] = [];
  (globalThis as unknown as Kept).times = times;
  document.addEventListener(
    'keydown',
    ({ timeStamp }) =>
      requestAnimationFrame(() => {
        const { port1, port2 } = new MessageChannel(); // heard after the picture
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
  await page.evaluate(keepSocket);
  await openMarket(app, 'Bitcoin');
  await app.press(/Buy$/);
  await app.press(/^Order Type/);
  await page.getByRole('radio', { name: 'Limit', exact: true }).click();
  await app.type('Limit Price (CAD)', '4500');

  const tools = await page.context().newCDPSession(page);
  await tools.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  const threadTime = await watchThread(tools);
  await page.evaluate(watchKeys);
  await page.getByLabel('Order Size (BTC)', { exact: true }).focus();
  await page.mouse.move(-1, -1); // a phone has none, and each picture would ask what lies under it
  const frames = bookFrames(1, ROUNDS * 8 * PER_SECOND);
  void page.evaluate(feed, { frames, pause: 1000 / PER_SECOND }).catch(() => {});
  const busy: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    const before = await threadTime();
    for (let key = 0; key < KEYS; key++)
      await page.keyboard.press(key % 6 < 3 ? '1' : 'Backspace', { delay: 50 });
    busy.push(((await threadTime()) - before) / KEYS);
  }
  const times = await page.evaluate(() => (globalThis as unknown as Kept).times);
  await app.close();
  console.log(
    `order page, book and fees moving: a key takes ${median(busy).toFixed(0)} ms of the thread (limit 40 ms), and is on screen after ${median(times).toFixed(0)} ms`,
  );
}

void main();
