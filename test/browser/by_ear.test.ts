/*
 * Uses the app as someone with a screen reader would, by keyboard alone and judging the page by
 * the browser's accessibility tree instead of its elements. `goTo` waits until a name can be heard
 * and tabs to it, and `press` and `fill` act on whatever has the focus there. `standsAt` presses
 * no key, so it checks that the app has moved the focus by itself.
 */
import type { CDPSession } from 'playwright-core';
import { type App, openApp } from './support/open_app';
import { PASSWORD } from './support/sign_in';
import { until } from './support/until';

let app: App;
let reader: CDPSession;

/** What the browser tells screen readers, in order. */
async function readPage() {
  const { nodes } = await reader.send('Accessibility.getFullAXTree');
  return nodes
    .filter(({ ignored, name }) => !ignored && name?.value)
    .map(({ name, properties = [] }) => ({
      name: String(name?.value),
      hasFocus: properties.some((one) => one.name === 'focused' && one.value.value),
    }));
}

type Name = string | RegExp;

const isIt = (name: Name, heard = '') => (typeof name === 'string' ? heard === name : name.test(heard));
/**
 * Returns a function, so that `until` can read the tree afresh at each try.
 */
const isHeard = (name: Name) => async () => (await readPage()).some((one) => isIt(name, one.name));

/** Where the reader stands. */
const place = async () => (await readPage()).filter(({ hasFocus }) => hasFocus).at(-1)?.name;

const standsAt = (name: string) => until(async () => (await place()) === name);

const MOST_STOPS = 60;

/** From stop to stop, as with a finger that swipes to the right. */
async function goTo(name: Name) {
  // Without this wait, the stops could be used up while the screen is still loading.
  await until(isHeard(name));
  // The limit turns a name that is heard but cannot be reached with Tab into an error instead of
  // an endless loop.
  for (let stop = 0; stop < MOST_STOPS; stop += 1) {
    if (isIt(name, await place())) return;
    await app.page.keyboard.press('Tab');
  }
  throw new Error(`No way leads to "${name}"`);
}

async function press(name: Name) {
  await goTo(name);
  await app.page.keyboard.press('Enter');
}

async function fill(name: Name, text: string) {
  await goTo(name);
  await app.page.keyboard.type(text);
}

async function signInAs(userName: string) {
  app = await openApp({ frozen: true, tradesQuickly: true });
  // A debugging session belongs to one page, so each newly opened app needs its own, and it must
  // exist before the first `press`.
  reader = await app.page.context().newCDPSession(app.page);
  await press('Sign in');
  await fill('Username', userName);
  await press('Next');
  await fill('Password', PASSWORD);
  await press('Sign in');
}

test('a customer who hears the app signs in and buys', async () => {
  await signInAs('olivia');
  await press(/^Ethereum/);
  await fill('Order size in ETH', '0.5');
  await press('Buy ETH');
  await press('Close');
  await standsAt('Buy ETH'); // where they came from
  await press('Buy ETH');
  await press('Confirm Buying');
  await until(isHeard('Order successfully placed'));
});

test('each question of the verification is read as it comes', async () => {
  await signInAs('emma');
  await press('Continue');
  await standsAt("What's your name?");
  await press('Continue');
  await standsAt('What’s your birth date?');
  // All digits are typed while the focus is on the month, so the input has to carry the rest on to
  // the day and year without another Tab.
  await fill(/^Month/, '03051990');
  await press('Continue');
  await standsAt('What’s your home address?');
  await fill('STREET ADDRESS', '290 bremner');
  await press(/^290 Bremner/);
  await until(isHeard('M5V 3L9')); // the rest of the address comes by itself
  await press('Continue');
  await standsAt('What’s your phone number?');
});
