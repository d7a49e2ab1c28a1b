import { openApp } from '../../browser/support/open_app';
import { openMarket } from '../../browser/support/open_market';
import { signIn } from '../../browser/support/sign_in';
import { median } from '../median';
import { bookFrames } from './book_frames';
import { keepSocket } from './open_trade';

type Kept = { times: number[]; socket: WebSocket };

const KEYS = 60;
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

/** Runs in the page, which goes on by itself: no picture is asked for that the app doesn't draw. */
function moveBook({ frames, pause }: { frames: string[]; pause: number }) {
  const { socket } = globalThis as unknown as Kept;
  setInterval(() => socket.dispatchEvent(new MessageEvent('message', { data: frames.shift() })), pause);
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
  await page.evaluate(watchKeys);
  await page.evaluate(moveBook, { frames: bookFrames(1, 60 * PER_SECOND), pause: 1000 / PER_SECOND });
  await page.getByLabel('Order Size (BTC)', { exact: true }).focus();
  for (let key = 0; key < KEYS; key++)
    await page.keyboard.press(key % 6 < 3 ? '1' : 'Backspace', { delay: 50 });
  const times = await page.evaluate(() => (globalThis as unknown as Kept).times);
  await app.close();
  console.log(
    `order page, a key until it is on screen, book and fees moving: ${median(times).toFixed(0)} ms (limit 50 ms)`,
  );
}

void main();
