import type { CDPSession } from 'playwright-core';
import { openApp } from '../../browser/support/open_app';
import { signIn } from '../../browser/support/sign_in';

type Kept = { socket: WebSocket };

/** Olivia about to buy ether, on a page that can be sent frames as if they came from the gateway. */
export async function openTrade() {
  const app = await openApp({ frozen: true, tradesQuickly: true });
  const { page, exchange } = app;
  await signIn(app, 'olivia');
  await page.evaluate(keepSocket);
  await app.type('Search crypto...', 'ether');
  await page.getByText('Ethereum').first().click();
  await app.type('Order size in ETH', '2');

  const reply = await fetch(`${exchange.apiUrl}v1/web-config`);
  const { instruments } = (await reply.json()) as {
    instruments: { instrumentId: number; product1Symbol: string; product2Symbol: string }[];
  };
  const ether = instruments.find((one) => one.product1Symbol === 'ETH' && one.product2Symbol === 'CAD');
  return {
    /** The engine's number of what is being traded. */
    instrumentId: ether?.instrumentId ?? 0,
    page,
    tools: await page.context().newCDPSession(page),
    /** Plays the frames at this pace; settles with the pictures that the page drew in a second. */
    replay: (frames: string[], perSecond: number) => page.evaluate(play, { frames, perSecond }),
    close: app.close,
  };
}

/** Tells how many milliseconds the page's thread has worked so far; what else the machine does isn't counted. */
export async function watchThread(tools: CDPSession) {
  await tools.send('Performance.enable', { timeDomain: 'threadTicks' });
  return async () => {
    const { metrics } = await tools.send('Performance.getMetrics');
    return 1000 * (metrics.find(({ name }) => name === 'TaskDuration')?.value ?? 0);
  };
}

/** Runs in the page: the next request tells which socket is the app's. */
export function keepSocket() {
  const { send } = WebSocket.prototype;
  WebSocket.prototype.send = function (data) {
    (globalThis as unknown as Kept).socket = this;
    send.call(this, data);
  };
}

/**
 * Runs in the page, which gets a frame every so many milliseconds from then on. It draws by itself: to ask for pictures
 * would be measured as well.
 */
export function feed({ frames, pause }: { frames: string[]; pause: number }) {
  const { socket } = globalThis as unknown as Kept;
  const waiting = [...frames];
  return new Promise<void>((done) => {
    const timer = setInterval(() => {
      const data = waiting.shift();
      if (data) return socket.dispatchEvent(new MessageEvent('message', { data }));
      clearInterval(timer);
      done();
    }, pause);
  });
}

/** Runs in the page. */
export async function play({ frames, perSecond }: { frames: string[]; perSecond: number }) {
  const { socket } = globalThis as unknown as Kept;
  const start = performance.now();
  let drawn = 0;
  for (let sent = 0; sent < frames.length; drawn++) {
    await new Promise(requestAnimationFrame);
    const due = Math.min(frames.length, ((performance.now() - start) / 1000) * perSecond);
    for (; sent < due; sent++) socket.dispatchEvent(new MessageEvent('message', { data: frames[sent] }));
  }
  return (1000 * drawn) / (performance.now() - start);
}
