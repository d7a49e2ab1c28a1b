import type { Locator } from 'playwright-core';
import { type App, openApp } from './support/open_app';
import { PASSWORD } from './support/sign_in';
import { until } from './support/until';

let app: App;

const isInSight = (field: Locator) =>
  field.evaluate(
    (element) =>
      new Promise<boolean>((done) => {
        new IntersectionObserver(([entry]) => done(entry?.isIntersecting ?? false)).observe(element);
      }),
  );

test('a newcomer signs up, confirms the address and stands before the markets', async () => {
  app = await openApp({ frozen: true });
  const { press, type, shown, page, exchange } = app;
  await press('Get started');
  await type('Last Name', 'St. Jean-O’Connor');
  await type('Username', 'zoe27');
  await type('Email Address', 'zoe@example.com');
  await type('Password', PASSWORD);
  await type('Confirm password', PASSWORD);
  await page.setViewportSize({ width: 375, height: 400 }); // a keyboard takes up the rest
  const firstName = page.getByLabel('First Name', { exact: true });
  await page.getByRole('button', { name: 'Sign Up' }).scrollIntoViewIfNeeded();
  expect(await isInSight(firstName)).toBe(false);
  await press('Sign Up');
  await until(() => isInSight(firstName));
  await page.setViewportSize({ width: 375, height: 812 });
  await type('First Name', 'Zoé');
  await press('Sign Up');
  await page.getByRole('checkbox').first().click();
  await press('I agree');

  await type('Code', '000000'); // the sixth digit sends it
  await shown('The code is wrong or has expired.');
  await press('OK');
  await type('Code', exchange.control.mails('zoe@example.com')[0]?.code ?? '');
  await shown('Bitcoin');
});

test('a person with two-factor codes signs in, may mistype, and signs out', async () => {
  app = await openApp({ frozen: true });
  const { press, type, shown, page, exchange } = app;
  await press('Sign in');
  await type('Username', 'noah');
  await press('Next');
  await type('Password', 'wrong');
  await press('Sign in');
  await shown(/invalid|incorrect|wrong/i);
  expect(await page.getByLabel('Password').last().inputValue()).toBe('wrong');
  await type('Password', PASSWORD);
  await press('Sign in');
  await type('Code', '000000');
  await shown('Entered verification code is invalid');
  await type('Code', exchange.control.code('noah'));
  await press('Cancel'); // biometrics, offered to whoever signs in here for the first time
  await shown('Bitcoin');

  await page.clock.install();
  await app.leave();
  await page.clock.fastForward('31:00');
  await app.comeBack();
  await shown('Welcome back,');
});
