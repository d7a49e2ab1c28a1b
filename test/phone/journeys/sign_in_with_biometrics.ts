import { deepEqual, equal, match } from 'node:assert/strict';
import { PASSWORD } from '../../browser/support/sign_in';
import type { Journey } from './journey';

/** Signs in with a two-factor code, enables biometric sign-in, and uses it after a restart of the app. */
export const signInWithBiometrics: Journey = async ({ exchange, environment, isIOS, start }) => {
  const { press, type, waitForText, answerDialog, moveToBackground, moveToForeground, waitUntilStable } =
    await start();
  await press('Sign in');
  equal(environment.isScreenProtected, true);
  environment.clipboard = 'Meet you at eight';
  await type('Username', 'noah');
  await press('Next');
  await type('Password', PASSWORD);
  await press('Sign in');
  await waitForText('Paste from clipboard');
  await moveToBackground();
  await moveToForeground();
  // The app must not read the clipboard unless the user pastes something, because iPhones show a prompt each time.
  deepEqual(environment.prompts, []);
  await press('Paste from clipboard');
  match(await answerDialog('Ok'), /no code/);
  await moveToBackground();
  environment.clipboard = exchange.control.code('noah');
  await moveToForeground();
  await press('Paste from clipboard');

  await press('Enable');
  match(await answerDialog('OK'), isIOS ? /Face ID/ : /fingerprint/);
  environment.hasBiometry = true;
  await press('Settings');
  for (const accepts of [false, true]) {
    environment.acceptsPrompts = accepts;
    await press('Biometric');
    await press('Enable');
    await waitUntilStable();
    equal(environment.secrets.size, accepts ? 1 : 0);
  }

  const restartedApp = await start();
  await restartedApp.press('Next');
  await restartedApp.waitForText('Markets');
};
