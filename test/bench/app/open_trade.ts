import type { CDPSession } from 'playwright-core';
import { openApp } from '../../browser/support/open_app';
import { signIn } from '../../browser/support/sign_in';

type WindowWithSocket = { socket: WebSocket };

/**
 * Opens the quick trade for ether. The returned functions pass messages to the page as if the gateway had sent them.
 */
export async function openTrade() {
  const app = await openApp({ frozen: true, tradesQuickly: true });
  const { page, exchange } = app;
  await signIn(app, 'olivia');
  await page.evaluate(storeSocket);
  await app.type('Search crypto...', 'ether');
  await page.getByText('Ethereum').first().click();
  await app.type('Order size in ETH', '2');

  const reply = await fetch(`${exchange.apiUrl}v1/web-config`);
  const { instruments } = (await reply.json()) as {
    instruments: { instrumentId: number; product1Symbol: string; product2Symbol: string }[];
  };
  const ether = instruments.find((one) => one.product1Symbol === 'ETH' && one.product2Symbol === 'CAD');
  return {
    /** Id of the instrument whose trading screen is open. */
    instrumentId: ether?.instrumentId ?? 0,
    page,
    tools: await page.context().newCDPSession(page),
    /**
     * Sends gateway messages to the page at the given rate. Returns the number of animation frames that the page
     * rendered per second.
     */
    replay: (frames: string[], perSecond: number) => page.evaluate(measureFrameRate, { frames, perSecond }),
    close: app.close,
  };
}

/** Returns a function that measures the CPU time that the main thread of the page has used so far, in ms. */
export async function createThreadTimer(tools: CDPSession) {
  await tools.send('Performance.enable', { timeDomain: 'threadTicks' });
  return async () => {
    const { metrics } = await tools.send('Performance.getMetrics');
    return 1000 * (metrics.find(({ name }) => name === 'TaskDuration')?.value ?? 0);
  };
}

/** Stores the app's socket in a global variable as soon as the app sends a request. Runs in the page. */
export function storeSocket() {
  const { send } = WebSocket.prototype;
  WebSocket.prototype.send = function (data) {
    (globalThis as unknown as WindowWithSocket).socket = this;
    send.call(this, data);
  };
}

/**
 * Sends a gateway message to the page every `pause` ms. Runs in the page. Uses a timer, because animation frames would
 * add rendering time to the measurement.
 */
export function sendFrames({ frames, pause }: { frames: string[]; pause: number }) {
  const { socket } = globalThis as unknown as WindowWithSocket;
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

/** Passes gateway messages to the app, and returns the animation frames per second. Runs in the app's browser page. */
export async function measureFrameRate({ frames, perSecond }: { frames: string[]; perSecond: number }) {
  const { socket } = globalThis as unknown as WindowWithSocket;
  const start = performance.now();
  let drawn = 0;
  for (let sent = 0; sent < frames.length; drawn++) {
    await new Promise(requestAnimationFrame);
    const due = Math.min(frames.length, ((performance.now() - start) / 1000) * perSecond);
    for (; sent < due; sent++) socket.dispatchEvent(new MessageEvent('message', { data: frames[sent] }));
  }
  return (1000 * drawn) / (performance.now() - start);
}
