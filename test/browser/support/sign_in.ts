import type { Exchange } from 'local_exchange/server';

export const PASSWORD = 'Maple2027!';

/** Functions that simulate a user, in a browser or on a simulated phone. */
type UserActions = {
  press: (name: string) => Promise<unknown>;
  type: (label: string, text: string) => Promise<unknown>;
  waitForText: (text: string) => Promise<unknown>;
};

/** Signs in one of the local exchange's users, starting on the app's first screen. */
export async function signIn(
  { press, type, waitForText }: UserActions,
  userName: string,
  password = PASSWORD,
) {
  await press('Sign in');
  await type('Username', userName);
  await press('Next');
  await type('Password', password);
  await press('Sign in');
  await waitForText('Markets');
}

/** Signs in a user who has two-factor codes. */
export async function signInWithCode(
  { exchange, press, type, waitForText }: UserActions & { exchange: Exchange },
  userName: string,
) {
  await press('Sign in');
  await type('Username', userName);
  await press('Next');
  await type('Password', PASSWORD);
  await press('Sign in');
  await type('Code', exchange.control.code(userName));
  await press('Cancel'); // Declines biometric sign-in. The app offers it at the first sign-in.
  await waitForText('Bitcoin');
}
