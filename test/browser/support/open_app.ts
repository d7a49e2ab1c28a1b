import { type ExchangeOptions, startExchange } from 'local_exchange/server';
import type { Browser, Page } from 'playwright-core';
import { launchChromium } from './chromium';
import { serveBuild } from './web_server';

export type OpenOptions = ExchangeOptions & {
  /** Of the phone, in points. */
  width?: number;
  height?: number;
  /** The phone's language and region; the machine's own don't count. */
  locale?: string;
  /** Behind the page's address, as "?os=android". */
  query?: string;
  /** Markets open the quick trade, as a person can have it in the settings. */
  tradesQuickly?: boolean;
  /** Runs before the page opens, for what the exchange must be like from the start. */
  prepare?: (exchange: Awaited<ReturnType<typeof startExchange>>) => void;
};

/** The type of an engine frame that answers a request. */
const REPLY = 1;

/** What went wrong in the page; a sound test ends with none. */
export const faults: string[] = [];

/** One page after the other is opened in it. */
let browser: Browser | undefined;
/** What ends with the latest page. */
const ends: (() => unknown)[] = [];

async function leavePage() {
  for (const end of ends.splice(0).reverse()) await end();
}

export async function closeApp() {
  await leavePage();
  await browser?.close();
  browser = undefined;
}

/** The app at phone size, on an exchange of its own. It takes the place of the one before, and lasts until the next. */
export async function openApp(options: OpenOptions = {}) {
  await leavePage();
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
  ends.push(exchange.stop);
  prepare?.(exchange);
  const site = await serveBuild(exchange);
  ends.push(site.stop);
  browser ??= await launchChromium();
  const context = await browser.newContext({
    viewport: { width, height },
    deviceScaleFactor: 2,
    hasTouch: true,
    locale,
    timezoneId: 'America/Toronto',
  });
  ends.push(() => context.close());
  const page = await context.newPage();
  page.setDefaultTimeout(30_000);
  if (tradesQuickly)
    await page.addInitScript(() => localStorage.setItem('marketStore', '{"isAdvancedTradingOn":false}'));
  page.on('pageerror', (error) => {
    // a busy machine draws a typeface late, which is no fault of the app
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
    /** The engine requests that left the page, by name. */
    sent,
    /** Those whose reply has come. */
    answered,
    ...hands(page),
    close: closeApp,
  };
}

export type App = Awaited<ReturnType<typeof openApp>>;

/** What a person does, in the words that they see. */
const hands = (page: Page) => ({
  press: (name: string | RegExp) => page.getByRole('button', { name, exact: true }).last().click(),
  pressTwice: async (name: string) => {
    const button = page.getByRole('button', { name, exact: true }).last();
    await button.click({ trial: true }); // once nothing covers it
    await button.evaluate(tapTwice);
  },
  type: (label: string | RegExp, text: string) => page.getByLabel(label, { exact: true }).last().fill(text),
  shown: (text: string | RegExp) => page.getByText(text).last().waitFor({ state: 'visible' }),
  gone: (text: string | RegExp) => page.getByText(text).last().waitFor({ state: 'hidden' }),
  /** Puts the phone into a pocket, and takes it out again. */
  leave: () => page.evaluate(turnPage, 'hidden'),
  comeBack: () => page.evaluate(turnPage, 'visible'),
});

/**
 * A double tap, as many people press everything: the second tap falls on whatever the first has brought under the
 * finger. Both come from the page itself, since a busy machine would draw them apart.
 */
async function tapTwice(button: Element) {
  const { x, y, width, height } = button.getBoundingClientRect();
  const tap = () =>
    document
      .elementFromPoint(x + width / 2, y + height / 2)
      ?.dispatchEvent(new MouseEvent('click', { bubbles: true, cancelable: true }));
  tap();
  await new Promise((done) => setTimeout(done, 120));
  tap();
}

function turnPage(state: string) {
  Object.defineProperty(document, 'visibilityState', { configurable: true, get: () => state });
  document.dispatchEvent(new Event('visibilitychange'));
}
