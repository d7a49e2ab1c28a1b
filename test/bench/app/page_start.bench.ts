/*
 * Opens the built web app seven times in a slowed-down browser and prints the median time until
 * prices and a session are there. `main` starts the exchange, the web server and the browser once,
 * while `open` gives each visit a context of its own, so that no visit finds the cache or storage
 * of an earlier one.
 */
import { startExchange } from 'local_exchange/server';
import type { Browser } from 'playwright-core';
import { launchChromium } from '../../browser/support/chromium';
import { serveBuild } from '../../browser/support/web_server';
import { median } from '../median';

const TIMES = 7;

/**
 * Returns the time in ms from the page's first request until the first price is visible and the engine has confirmed a
 * session.
 */
async function open(browser: Browser, address: string): Promise<number> {
  const context = await browser.newContext({ viewport: { width: 375, height: 812 }, deviceScaleFactor: 2 });
  const page = await context.newPage();
  const tools = await context.newCDPSession(page);
  await tools.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  // Listens before `goto`, so that an early frame isn't missed.
  const session = new Promise<void>((isUp) =>
    page.on('websocket', (socket) =>
      socket.on('framereceived', ({ payload }) => {
        if (JSON.parse(String(payload)).n === 'WebAuthenticateUser') isUp();
      }),
    ),
  );
  const start = performance.now();
  await page.goto(address, { waitUntil: 'commit' });
  // The body can still be null, because `goto` only waited for the start of the response. An
  // amount such as "$0.00" doesn't count as a price.
  const price = page.waitForFunction(() => /\$[1-9]/.test(document.body?.textContent ?? ''));
  await Promise.all([session, price]);
  const time = performance.now() - start;
  await context.close();
  return time;
}

async function main() {
  const exchange = await startExchange();
  const site = await serveBuild(exchange);
  const browser = await launchChromium();
  const times: number[] = [];
  for (let time = 0; time < TIMES; time++) times.push(await open(browser, site.address));
  await browser.close();
  site.stop();
  await exchange.stop();
  console.log(`opening the page to prices and a session: ${(median(times) / 1000).toFixed(2)} s (limit 3 s)`);
}

void main();
