/*
 * Signs in two users one after the other in the same browser page. The first leaves a favourite
 * and an expired session behind, and neither these nor late events may affect the second.
 */
import { type App, openApp } from './support/open_app';
import { PASSWORD, signIn } from './support/sign_in';

let app: App;

test("shows none of the first user's data when a second user signs in after the first session has expired", async () => {
  app = await openApp({ frozen: true });
  const { exchange, page, press, waitForText, type } = app;
  const { control } = exchange;
  await signIn(app, 'olivia');
  await page.getByText('XRP').first().click({ button: 'right' });
  await page.getByRole('menuitem', { name: 'Add to Favourites' }).click();
  await page.getByText('XRP').first().click({ button: 'right' });
  await page.getByRole('menuitem', { name: 'Remove from Favourites' }).waitFor();
  await page.keyboard.press('Escape');

  await app.moveToBackground();
  control.muteSockets();
  // Adds 31 × 60,000 = 1,860,000 ms to the date without firing timers, so the app has to notice
  // the expiry from the time.
  await page.clock.setSystemTime(Date.now() + 31 * 60_000);
  await app.moveToForeground();
  await type('Username', 'emma');
  await press('Next');
  await type('Password', PASSWORD);
  await press('Sign in');
  await waitForText('Markets');
  expect(await page.getByText('Favourites').count()).toBe(0);

  // From now on, the first user's connection sends events again. The app must ignore them.
  control.muteSockets(false);
  // This event belongs to the first user while the second is signed in.
  control.deposit('olivia', 'BTC', 1);
  await press('Sign Out');
  await page.getByRole('alertdialog').getByRole('button', { name: 'Sign Out' }).click();
  await waitForText('Sign in to continue');
});
