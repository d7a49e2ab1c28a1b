import { type App, openApp } from './support/open_app';
import { PASSWORD, signIn } from './support/sign_in';

let app: App;

const openSettings = () => app.page.getByRole('tab', { name: 'Settings' }).click();
const turn = (name: string) => app.page.getByRole('switch', { name }).click();

/** The exchange says no, and the person reads why. What they entered stays. */
async function refused(request: string, run: () => Promise<unknown>) {
  const { exchange, press, shown } = app;
  exchange.control.refuse(request, `No ${request}`);
  await run();
  await shown(`No ${request}`);
  await press('OK');
  exchange.control.restore(request);
}

/** From where a sign-out leads. */
async function signInAgain() {
  await app.type('Username', 'olivia');
  await app.press('Next');
  await app.type('Password', PASSWORD);
  await app.press('Sign in');
}

async function enable() {
  await turn('2 Factor Authentication');
  await app.type('Enter generated code', app.exchange.control.code('olivia'));
  await app.press('Enable');
}

async function disable() {
  await turn('2 Factor Authentication');
  await app.type('Code', app.exchange.control.code('olivia'));
  await app.press('Continue');
}

test('two-factor codes on, an address whitelisted, codes off, with each request refused once', async () => {
  app = await openApp({ frozen: true, query: '?biometry=TouchID' });
  const { exchange, press, type, shown } = app;
  const { control } = exchange;
  await signIn(app, 'olivia');
  control.refuse('EnableGoogle2FA'); // the tab asks ahead of the press
  await openSettings();
  await refused('EnableGoogle2FA', () => turn('2 Factor Authentication'));
  await refused('Authenticate2FA', enable);
  await enable();
  await shown('Two factor authentication is on');

  await signInAgain();
  await type('Code', control.code('olivia'));
  await press('Enable'); // sign-in by finger
  await openSettings();

  control.refuse('cryptoAddressesGet', 'No book');
  await press('Contacts');
  await shown('No book');
  control.restore();
  await press('Try again');
  await shown('Addresses not found');
  await press('Add new contact');
  await type('Name', 'Cold wallet');
  await type('Address', 'bc1qar0srrr7xfkvy5l643lydnw9re59gtzzwf5mdq');
  await turn('Whitelist');
  const save = () => press('Create new address');
  await refused('cryptoAddressesCreate', save);
  await refused('cryptoAddressesWhitelist', save);
  await save();
  await shown('Send BTC');
  await press('Close');
  await shown('Waiting for Withdrawal');
  await press('Back');

  await refused('Disable2FA', disable);
  await refused('Authenticate2FA', disable);
  control.refuse('deviceApiKeysDeleteAll'); // which the person can do nothing about
  await disable();
  await press('Cancel'); // the finger, for the key on this phone
  await shown('Two factor authentication is disabled');
  await signInAgain();
  await shown('Markets');
});
