import { signIn } from '../../browser/support/sign_in';
import type { Journey } from './journey';

/** Starts the app while the phone is held sideways, signs in and opens a wallet. */
export const startSideways: Journey = async ({ environment, start }) => {
  environment.isHeldSideways = true;
  const user = await start();
  await signIn(user, 'olivia');
  await user.press('Wallets');
  await user.press(/^BTC/);
  await user.waitForText('Transactions');
};
