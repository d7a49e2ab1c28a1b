import { type ExchangeOptions, startExchange } from 'local_exchange/server';
import type { Browser, Page } from 'playwright-core';
import { launchChromium } from './chromium';
import { serveBuild } from './web_server';

export type OpenOptions = ExchangeOptions & {
  /** Width of the phone's screen, in points. */
  width?: number;
  height?: number;
  /** Language and region in the phone's settings, for example "fr-CA". */
  locale?: string;
  /** Query in the page's address, for example "?os=android". */
  query?: string;
  /**
   * True if the user has chosen the quick trade in the settings. Markets then open the quick trade instead of the
   * advanced one.
   */
  tradesQuickly?: boolean;
  /**
   * True if the test moves the page's clock forward. This option replaces the clock before the app starts, so that it
   * controls all of the app's timers.
   */
  hasClock?: boolean;
  /** Prepares the local exchange before the app starts. */
  prepare?: (exchange: Awaited<ReturnType<typeof startExchange>>) => void;
};

/** Type of the frames in which the engine sends replies. */
const REPLY = 1;

/** Errors that the page has reported. A successful test causes none. */
export const faults: string[] = [];

/** The browser that all pages of a test file share. */
let browser: Browser | undefined;
/** Functions that close the current page and everything that belongs to it. */
const cleanups: (() => unknown)[] = [];

async function closePage() {
  for (const end of cleanups.splice(0).reverse()) await end();
}

export async function closeApp() {
  await closePage();
  await browser?.close();
  browser = undefined;
}

/**
 * Opens the app in a page with the size of a phone, connected to a new local exchange. Closes the page that the
 * previous call has opened.
 */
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
  hasClock,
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
    // Ignore font loading timeouts, which are caused by a busy machine and not by the app.
    if (!/ms timeout exceeded$/.test(error.message)) faults.push(String(error));
  });
  if (hasClock) await page.clock.install();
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

/** Creates the functions that simulate a user. Like a user, they find buttons and fields by the text on the page. */
const createUserActions = (page: Page) => ({
  press: (name: string | RegExp) => page.getByRole('button', { name, exact: true }).last().click(),
  /**
   * Taps several times at the position of a button. If the first tap replaces the button, the later taps hit its
   * replacement. Returns the labels of all buttons that the taps have hit.
   */
  tapRepeatedly: async (name: string, times = 2, pauseMs = 120) => {
    const button = page.getByRole('button', { name, exact: true }).last();
    await button.click({ trial: true }); // With `trial`, Playwright doesn't click, but waits until a click is possible.
    return button.evaluate(dispatchTaps, { times, pauseMs });
  },
  type: (label: string | RegExp, text: string) => page.getByLabel(label, { exact: true }).last().fill(text),
  waitForText: (text: string | RegExp) => page.getByText(text).last().waitFor({ state: 'visible' }),
  waitUntilGone: (text: string | RegExp) => page.getByText(text).last().waitFor({ state: 'hidden' }),
  /** Puts the app into the background. */
  moveToBackground: () => page.evaluate(setVisibility, 'hidden'),
  moveToForeground: () => page.evaluate(setVisibility, 'visible'),
});

/**
 * Taps repeatedly on the centre of a button. Runs in the page, because taps that the test sends from outside could be
 * delayed on a busy machine. Like a touchscreen, sends the touch to the view on which it has started, even if this view
 * has disappeared, and the click to the view that is there at the end.
 */
async function dispatchTaps(button: Element, { times, pauseMs }: { times: number; pauseMs: number }) {
  const { x, y, width, height } = button.getBoundingClientRect();
  const place = { clientX: x + width / 2, clientY: y + height / 2 };
  const options = { ...place, bubbles: true, cancelable: true };
  const hits = new Set<string>();
  for (let i = 0; i < times; i++) {
    const touched = document.elementFromPoint(place.clientX, place.clientY) ?? document.body;
    const touch = new Touch({
      identifier: 0,
      target: touched,
      ...place,
      pageX: place.clientX,
      pageY: place.clientY,
    });
    const touches = { ...options, changedTouches: [touch] };
    touched.dispatchEvent(new TouchEvent('touchstart', { ...touches, touches: [touch] }));
    await new Promise((done) => setTimeout(done, 40));
    touched.dispatchEvent(new TouchEvent('touchend', touches));
    const clicked = document.elementFromPoint(place.clientX, place.clientY);
    const pressed = clicked?.closest('[role=button]');
    // Called only if the app lets the click reach the button.
    pressed?.addEventListener('click', () => hits.add(pressed.ariaLabel || pressed.textContent), {
      capture: true,
      once: true,
    });
    for (const type of ['mousedown', 'mouseup', 'click'])
      clicked?.dispatchEvent(new MouseEvent(type, options));
    await new Promise((done) => setTimeout(done, pauseMs - 40));
  }
  return [...hits];
}

function setVisibility(state: string) {
  Object.defineProperty(document, 'visibilityState', { configurable: true, get: () => state });
  document.dispatchEvent(new Event('visibilitychange'));
}
