/*
 * Takes a new user from the form to the markets, and an existing user through sign-in and the end
 * of a session. Both tests enter something wrong first and then go on from the same screen, so
 * they also check that an error doesn't force the user to start again.
 */
import type { Locator } from 'playwright-core';
import { type App, openApp } from './support/open_app';
import { PASSWORD } from './support/sign_in';
import { waitUntil } from './support/wait_until';

let app: App;

/**
 * Tells whether the field is inside the visible part of the page. Playwright's own `isVisible`
 * also returns true for elements that are scrolled out of view.
 */
const isVisible = (field: Locator) =>
  field.evaluate(
    (element) =>
      new Promise<boolean>((done) => {
        // The observer reports once soon after `observe`, even if nothing moves, so the promise
        // settles. Later reports have no effect on it.
        new IntersectionObserver(([entry]) => done(entry?.isIntersecting ?? false)).observe(element);
      }),
  );

test('signs up a new user, confirms the email address and shows the markets', async () => {
  app = await openApp({ frozen: true });
  const { press, type, waitForText, page, exchange } = app;
  await press('Get started');
  await type('Last Name', 'St. Jean-O’Connor');
  await type('Username', 'zoe27');
  await type('Email Address', 'zoe@example.com');
  await type('Password', PASSWORD);
  await type('Confirm password', PASSWORD);
  // Reduces the page to the height that remains above an open keyboard.
  await page.setViewportSize({ width: 375, height: 400 });
  const firstName = page.getByLabel('First Name', { exact: true });
  await page.getByRole('button', { name: 'Sign Up' }).scrollIntoViewIfNeeded();
  // Makes sure that the empty field is out of view, as the check after the press would otherwise
  // prove nothing.
  expect(await isVisible(firstName)).toBe(false);
  await press('Sign Up');
  // The app must scroll back to the missing first name. This can take a moment, hence the repeated
  // check.
  await waitUntil(() => isVisible(firstName));
  await page.setViewportSize({ width: 375, height: 812 });
  await type('First Name', 'Zoé');
  await press('Sign Up');
  await page.getByRole('checkbox').first().click();
  await press('I agree');

  await type('Code', '000000'); // The app submits the code as soon as its sixth digit is typed.
  await waitForText('The code is wrong or has expired.');
  await press('OK');
  await type('Code', exchange.control.mails('zoe@example.com')[0]?.code ?? '');
  await waitForText('Bitcoin');
});

test('starts a session with the correct password and two-factor code, and ends it after 31 minutes in the background', async () => {
  app = await openApp({ frozen: true });
  const { press, type, waitForText, page, exchange } = app;
  await press('Sign in');
  await type('Username', 'noah');
  await press('Next');
  await type('Password', 'wrong');
  await press('Sign in');
  await waitForText(/invalid|incorrect|wrong/i);
  expect(await page.getByLabel('Password').last().inputValue()).toBe('wrong');
  await type('Password', PASSWORD);
  await press('Sign in');
  await type('Code', '000000');
  await waitForText('Entered verification code is invalid');
  await type('Code', exchange.control.code('noah'));
  await press('Cancel'); // Declines biometric sign-in. The app offers it at the first sign-in.
  await waitForText('Bitcoin');

  // Installed before the app moves to the background, so that the start and the end of the 31
  // minutes come from the same clock.
  await page.clock.install();
  await app.moveToBackground();
  await page.clock.fastForward('31:00');
  await app.moveToForeground();
  await waitForText('Welcome back,');
});
