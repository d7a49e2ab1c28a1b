import type { App } from './open_app';

export const PASSWORD = 'Maple2027!';

/** From the first screen to the markets, as one of the exchange's seeded people. */
export async function signIn({ press, type, shown }: App, userName: string, password = PASSWORD) {
  await press('Sign in');
  await type('Username', userName);
  await press('Next');
  await type('Password', password);
  await press('Sign in');
  await shown('Markets');
}
