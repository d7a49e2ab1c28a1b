import { type App, openApp } from './support/open_app';
import { PASSWORD, signIn } from './support/sign_in';

let app: App;

const openSettings = () => app.page.getByRole('tab', { name: 'Settings' }).click();
const toggle = (name: string) => app.page.getByRole('switch', { name }).click();

/** Makes the exchange refuse a request, and checks that the app shows the reason. */
async function expectRefusal(request: string, run: () => Promise<unknown>) {
  const { exchange, press, waitForText } = app;
  exchange.control.refuse(request, `No ${request}`);
  await run();
  await waitForText(`No ${request}`);
  await press('OK');
  exchange.control.restore(request);
}

/** Signs the user in again. The app signs users out when they turn two-factor authentication on or off. */
async function signInAgain() {
  await app.type('Username', 'olivia');
  await app.press('Next');
  await app.type('Password', PASSWORD);
  await app.press('Sign in');
}

async function enable() {
  await toggle('2 Factor Authentication');
  await app.type('Enter generated code', app.exchange.control.code('olivia'));
  await app.press('Enable');
}

async function disable() {
  await toggle('2 Factor Authentication');
  await app.type('Code', app.exchange.control.code('olivia'));
  await app.press('Continue');
}

test('shows the reason and lets the user try again if the exchange refuses a change to the security settings', async () => {
  app = await openApp({ frozen: true, query: '?biometry=TouchID' });
  const { exchange, press, type, waitForText } = app;
  const { control } = exchange;
  await signIn(app, 'olivia');
  // The app requests the secret for two-factor codes when the settings open. The exchange refuses this request.
  control.refuse('EnableGoogle2FA');
  await openSettings();
  await expectRefusal('EnableGoogle2FA', () => toggle('2 Factor Authentication'));
  await expectRefusal('Authenticate2FA', enable);
  await enable();
  await waitForText('Two factor authentication is on');

  await signInAgain();
  await type('Code', control.code('olivia'));
  await press('Enable'); // Accepts the offer to sign in with biometrics.
  await openSettings();

  control.refuse('cryptoAddressesGet', 'No book');
  await press('Contacts');
  await waitForText('No book');
  control.restore();
  await press('Try again');
  await waitForText('Addresses not found');
  await press('Add new contact');
  await type('Name', 'Cold wallet');
  await type('Address', 'bc1qar0srrr7xfkvy5l643lydnw9re59gtzzwf5mdq');
  await toggle('Whitelist');
  const save = () => press('Create new address');
  await expectRefusal('cryptoAddressesCreate', save);
  await expectRefusal('cryptoAddressesWhitelist', save);
  await save();
  await waitForText('Send BTC');
  await press('Close');
  await waitForText('Waiting for Withdrawal');
  await press('Back');

  await expectRefusal('Disable2FA', disable);
  await expectRefusal('Authenticate2FA', disable);
  // The exchange refuses to delete the user's keys for biometric sign-in. The app must not report this, because the
  // user couldn't do anything about it.
  control.refuse('deviceApiKeysDeleteAll');
  await disable();
  // Declines the simulated biometric prompt, which the app shows before it deletes the phone's key for biometric
  // sign-in.
  await press('Cancel');
  await waitForText('Two factor authentication is disabled');
  await signInAgain();
  await waitForText('Markets');
});
