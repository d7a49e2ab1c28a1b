import { openApp } from '../../browser/support/open_app';
import { PASSWORD } from '../../browser/support/sign_in';
import { median } from '../median';
import { bookFrames } from './book_frames';
import { keepSocket, play } from './open_trade';

type Watched = { times: number[] };

const KEYS = 60;
const PER_SECOND = 10;

/** Runs in the page: notes how long each key takes until the picture that shows it. */
function watchKeys() {
  const times: number[] = [];
  (globalThis as unknown as Watched).times = times;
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
  const app = await openApp({ frozen: true, query: '?gallery' });
  const { page } = app;
  await app.press('Order screens');
  await app.type('Username', 'ethan');
  await app.type('Password', PASSWORD);
  await app.press('Sign in');
  await page.evaluate(keepSocket);
  await app.press('Set order');
  await app.press(/^Order Type/);
  await page.getByRole('radio', { name: 'Limit', exact: true }).click();
  await app.type('Limit Price (CAD)', '4500');

  const tools = await page.context().newCDPSession(page);
  await tools.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  await page.evaluate(watchKeys);
  const moving = page.evaluate(play, { frames: bookFrames(1, 10 * PER_SECOND), perSecond: PER_SECOND });
  await page.getByLabel('Order Size (BTC)').focus();
  for (let key = 0; key < KEYS; key++)
    await page.keyboard.press(key % 6 < 3 ? '1' : 'Backspace', { delay: 50 });
  const times = await page.evaluate(() => (globalThis as unknown as Watched).times);
  await moving;
  await app.close();
  console.log(
    `order page, a key until it is on screen, book and fees moving: ${median(times).toFixed(0)} ms (limit 50 ms)`,
  );
}

void main();
