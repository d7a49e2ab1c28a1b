import { type App, openApp } from './support/open_app';
import { PASSWORD, signIn } from './support/sign_in';

let app: App;

test('who finds a phone after half an hour signs in at the first try, and sees nothing of the one before', async () => {
  app = await openApp({ frozen: true });
  const { exchange, page, press, shown, type } = app;
  const { control } = exchange;
  await signIn(app, 'olivia');
  await page.getByText('XRP').first().click({ button: 'right' });
  await page.getByRole('menuitem', { name: 'Add to Favourites' }).click();
  await page.getByText('XRP').first().click({ button: 'right' });
  await page.getByRole('menuitem', { name: 'Remove from Favourites' }).waitFor();
  await page.keyboard.press('Escape');

  await app.leave();
  control.deafenSockets();
  await page.clock.setSystemTime(Date.now() + 31 * 60_000);
  await app.comeBack();
  await type('Username', 'emma');
  await press('Next');
  await type('Password', PASSWORD);
  await press('Sign in');
  await shown('Markets');
  expect(await page.getByText('Favourites').count()).toBe(0);

  // what the old line still held back concerns nobody
  control.deafenSockets(false);
  control.deposit('olivia', 'BTC', 1);
  await press('Sign Out');
  await page.getByRole('alertdialog').getByRole('button', { name: 'Sign Out' }).click();
  await shown('Sign in to continue');
});
