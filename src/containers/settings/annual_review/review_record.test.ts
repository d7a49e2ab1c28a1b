/*
 * Checks how a stored profile is turned into the request for the yearly review.
 */
import type { UserProfile } from '@/api/records/user';
import { reviewOf } from './review_record';

const address = { city: 'Toronto', district: 'Downtown' };
const occupation = { employmentType: 'EMPLOYED', since: '2019' };

// The first row gives no expected value, so the default in the callback applies.
test.each([
  ['the stored address and occupation whole', { address: { ...address, unverified: true }, occupation }],
  ['empty records where none are stored', {}, { address: {}, occupation: {} }],
])('the yearly review sends %s', (_, user, expected = { address, occupation }) => {
  expect(reviewOf(user as never as UserProfile)).toMatchObject(expected);
  // Needs its own check, because `toMatchObject` ignores additional properties.
  expect(reviewOf(user as never as UserProfile).address).not.toHaveProperty('unverified');
});
