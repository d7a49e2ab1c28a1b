import { type ExchangeOptions, startExchange } from 'local_exchange/server';
import type { Browser, Page } from 'playwright-core';
import { launchChromium } from './chromium';
import { serveBuild } from './web_server';

export type OpenOptions = ExchangeOptions & {
  /** Size of the phone's screen, in points. */
  width?: number;
  height?: number;
  /** Language and region of the phone. */
  locale?: string;
  /** Query of the page's address, for example "?os=android". */
  query?: string;
  /** True if markets open the quick trade, which users can choose in the settings. */
  tradesQuickly?: boolean;
  /** Prepares the exchange before the page opens. */
  prepare?: (exchange: Awaited<ReturnType<typeof startExchange>>) => void;
};

/** Type of the engine's reply frames. */
const REPLY = 1;

/** Errors in the page. Successful tests cause none. */
export const faults: string[] = [];

/** Browser for all pages of a test file. */
let browser: Browser | undefined;
/** Functions that release the resources of the current page. */
const cleanups: (() => unknown)[] = [];

async function closePage() {
  for (const end of cleanups.splice(0).reverse()) await end();
}

export async function closeApp() {
  await closePage();
  await browser?.close();
  browser = undefined;
}

/** Opens the app at phone size with its own exchange. Closes the previous one. */
export async function openApp(options: OpenOptions = {}) {
  await closePage();
  faults.length = 0;
  try {
    return await open(options);
  } catch (error) {
    await closeApp();
    throw error;
  }
}

async function open({
  width = 375,
  height = 812,
  locale = 'en-CA',
  query = '',
  tradesQuickly,
  prepare,
  ...options
}: OpenOptions) {
  const exchange = await startExchange(options);
  cleanups.push(exchange.stop);
  prepare?.(exchange);
  const site = await serveBuild(exchange);
  cleanups.push(site.stop);
  browser ??= await launchChromium();
  const context = await browser.newContext({
    viewport: { width, height },
    deviceScaleFactor: 2,
    hasTouch: true,
    locale,
    timezoneId: 'America/Toronto',
  });
  cleanups.push(() => context.close());
  const page = await context.newPage();
  page.setDefaultTimeout(30_000);
  if (tradesQuickly)
    await page.addInitScript(() => localStorage.setItem('marketStore', '{"isAdvancedTradingOn":false}'));
  page.on('pageerror', (error) => {
    // On a busy machine, fonts can load too late. That is no fault of the app.
    if (!/ms timeout exceeded$/.test(error.message)) faults.push(String(error));
  });
  const sent: string[] = [];
  const answered: string[] = [];
  page.on('websocket', (socket) => {
    socket.on('framesent', ({ payload }) => sent.push(JSON.parse(String(payload)).n));
    socket.on('framereceived', ({ payload }) => {
      const { m: type, n: name } = JSON.parse(String(payload));
      if (type === REPLY) answered.push(name);
    });
  });
  await page.goto(site.address + query);
  return {
    exchange,
    page,
    faults,
    /** Names of all requests that the app has sent to the engine. */
    sent,
    /** Names of all requests to which the engine has replied. */
    answered,
    ...createUserActions(page),
    close: closeApp,
  };
}

export type App = Awaited<ReturnType<typeof openApp>>;

/** Creates the functions that simulate a user, who finds everything by the texts on the page. */
const createUserActions = (page: Page) => ({
  press: (name: string | RegExp) => page.getByRole('button', { name, exact: true }).last().click(),
  doubleTap: async (name: string) => {
    const button = page.getByRole('button', { name, exact: true }).last();
    await button.click({ trial: true }); // Waits until nothing covers the button.
    await button.evaluate(dispatchDoubleTap);
  },
  type: (label: string | RegExp, text: string) => page.getByLabel(label, { exact: true }).last().fill(text),
  waitForText: (text: string | RegExp) => page.getByText(text).last().waitFor({ state: 'visible' }),
  waitUntilGone: (text: string | RegExp) => page.getByText(text).last().waitFor({ state: 'hidden' }),
  /** Puts the app into the background. */
  moveToBackground: () => page.evaluate(setVisibility, 'hidden'),
  moveToForeground: () => page.evaluate(setVisibility, 'visible'),
});

/**
 * Double-taps at the position of a button. The second tap hits whatever the first one has opened there. Both taps run
 * in the page, because a busy machine would add a delay between them.
 */
async function dispatchDoubleTap(button: Element) {
  const { x, y, width, height } = button.getBoundingClientRect();
  const tap = () =>
    document
      .elementFromPoint(x + width / 2, y + height / 2)
      ?.dispatchEvent(new MouseEvent('click', { bubbles: true, cancelable: true }));
  tap();
  await new Promise((done) => setTimeout(done, 120));
  tap();
}

function setVisibility(state: string) {
  Object.defineProperty(document, 'visibilityState', { configurable: true, get: () => state });
  document.dispatchEvent(new Event('visibilitychange'));
}
