import { signIn } from '../../browser/support/sign_in';
import type { Road } from './road';

/** For the first time, after reading what it means. */
export const stake: Road = async ({ start }) => {
  const person = await start();
  const { press, type, shown, readOn } = person;
  await signIn(person, 'olivia');
  await press('Staking');
  await press('Search');
  await type('Search', 'cosmos');
  await press('Stake');
  await readOn();
  await press('Continue');
  await press('Confirm');
  await type('Amount in ATOM', '20');
  await press('Confirm');
  await shown('Your ATOM is staked!');
};
