import { signIn } from '../../browser/support/sign_in';
import type { Journey } from './journey';

/** Stakes an asset for the first time. The user must read the staking policy before that. */
export const stake: Journey = async ({ start }) => {
  const user = await start();
  const { press, type, waitForText, readDocument } = user;
  await signIn(user, 'olivia');
  await press('Staking');
  await press('Search');
  await type('Search', 'cosmos');
  await press('Stake');
  await readDocument();
  await press('Continue');
  await press('Confirm');
  await type('Amount in ATOM', '20');
  await press('Confirm');
  await waitForText('Your ATOM is staked!');
};
