import type { Exchange } from 'local_exchange/server';

export const PASSWORD = 'Maple2027!';

/** Those of a person at a browser or at a phone. */
type Hands = {
  press: (name: string) => Promise<unknown>;
  type: (label: string, text: string) => Promise<unknown>;
  shown: (text: string) => Promise<unknown>;
};

/** From the first screen to the markets, as one of the exchange's seeded people. */
export async function signIn({ press, type, shown }: Hands, userName: string, password = PASSWORD) {
  await press('Sign in');
  await type('Username', userName);
  await press('Next');
  await type('Password', password);
  await press('Sign in');
  await shown('Markets');
}

/** The same for somebody with two-factor codes. */
export async function signInWithCode(
  { exchange, press, type, shown }: Hands & { exchange: Exchange },
  userName: string,
) {
  await press('Sign in');
  await type('Username', userName);
  await press('Next');
  await type('Password', PASSWORD);
  await press('Sign in');
  await type('Code', exchange.control.code(userName));
  await press('Cancel'); // biometrics, offered to whoever signs in here for the first time
  await shown('Bitcoin');
}
