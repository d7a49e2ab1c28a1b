import type { CDPSession } from 'playwright-core';
import { type App, openApp } from './support/open_app';
import { PASSWORD } from './support/sign_in';
import { waitUntil } from './support/wait_until';

let app: App;
let accessibility: CDPSession;

/** Returns the text that a screen reader would announce, in reading order. */
async function readPage() {
  const { nodes } = await accessibility.send('Accessibility.getFullAXTree');
  return nodes
    .filter(({ ignored, name }) => !ignored && name?.value)
    .map(({ name, properties = [] }) => ({
      name: String(name?.value),
      hasFocus: properties.some((one) => one.name === 'focused' && one.value.value),
    }));
}

type Name = string | RegExp;

const matches = (name: Name, text = '') => (typeof name === 'string' ? text === name : name.test(text));
const isAnnounced = (name: Name) => async () => (await readPage()).some((one) => matches(name, one.name));

/** Returns the accessible name of the focused element. */
const getFocusedName = async () => (await readPage()).filter(({ hasFocus }) => hasFocus).at(-1)?.name;

const waitForFocus = (name: string) => waitUntil(async () => (await getFocusedName()) === name);

const MAX_STOPS = 60;

/**
 * Moves the screen reader's focus from element to element, like a swipe to the right, until it reaches the element with
 * the given accessible name.
 */
async function moveFocusTo(name: Name) {
  await waitUntil(isAnnounced(name));
  for (let stop = 0; stop < MAX_STOPS; stop += 1) {
    if (matches(name, await getFocusedName())) return;
    await app.page.keyboard.press('Tab');
  }
  throw new Error(`The Tab key doesn't reach "${name}"`);
}

async function press(name: Name) {
  await moveFocusTo(name);
  await app.page.keyboard.press('Enter');
}

async function fill(name: Name, text: string) {
  await moveFocusTo(name);
  await app.page.keyboard.type(text);
}

async function signInAs(userName: string) {
  app = await openApp({ frozen: true, tradesQuickly: true });
  accessibility = await app.page.context().newCDPSession(app.page);
  await press('Sign in');
  await fill('Username', userName);
  await press('Next');
  await fill('Password', PASSWORD);
  await press('Sign in');
}

test('lets a screen reader user sign in and buy ether', async () => {
  await signInAs('olivia');
  await press(/^Ethereum/);
  await fill('Order size in ETH', '0.5');
  await press('Buy ETH');
  await press('Close');
  // When the order confirmation closes, the focus must return to the button that opened it.
  await waitForFocus('Buy ETH');
  await press('Buy ETH');
  await press('Confirm Buying');
  await waitUntil(isAnnounced('Order successfully placed'));
});

test("moves the screen reader's focus to each new question of the identity verification", async () => {
  await signInAs('emma');
  await press('Continue');
  await waitForFocus("What's your name?");
  await press('Continue');
  await waitForFocus('What’s your birth date?');
  await fill(/^Month/, '03051990');
  await press('Continue');
  await waitForFocus('What’s your home address?');
  await fill('STREET ADDRESS', '290 bremner');
  await press(/^290 Bremner/);
  // When the user chooses an address, the app must also fill in the postal code.
  await waitUntil(isAnnounced('M5V 3L9'));
  await press('Continue');
  await waitForFocus('What’s your phone number?');
});
