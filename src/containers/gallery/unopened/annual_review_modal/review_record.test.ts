/*
 * Checks that confirming the yearly review returns the stored address and occupation, without the
 * `unverified` flag.
 */
import type { UserProfile } from '@/api/records/user';
import { createUnchangedReviewRequest } from './review_record';

const address = { city: 'Toronto', district: 'Downtown' };
const occupation = { employmentType: 'EMPLOYED', since: '2019' };

// The first row has no third element, so the default of `expected` applies: the complete address
// and occupation.
test.each([
  ['the complete stored address and occupation', { address: { ...address, unverified: true }, occupation }],
  ['an empty address and occupation if none are stored', {}, { address: {}, occupation: {} }],
])('sends %s in the yearly review', (_, user, expected = { address, occupation }) => {
  expect(createUnchangedReviewRequest(user as never as UserProfile)).toMatchObject(expected);
  expect(createUnchangedReviewRequest(user as never as UserProfile).address).not.toHaveProperty('unverified');
});
