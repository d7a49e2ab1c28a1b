/*
 * Creates three customers through the same helper, two at verification level 0 and one with a
 * questionnaire under review, then gives the last one a second account.
 */
import { getAccountDetails } from '../gateway/accounts';
import type { World } from '../types';
import { createCustomer } from './create_user';

/** Creates users whose verification is still pending or has failed. */
export function seedStates(world: World) {
  const unverified = { verificationLevel: 0 };
  const ticket = (status: 'PROCESSING' | 'REJECTED') => ({
    profile: { verificationTicket: { status, verificationResults: [{}] } },
    funds: { CAD: '600' },
  });
  createCustomer(
    world,
    { userName: 'theo', firstName: 'Théo', lastName: 'Bouchard', ...unverified },
    ticket('PROCESSING'),
  );
  createCustomer(
    world,
    { userName: 'iris', firstName: 'Iris', lastName: 'Morin', ...unverified },
    ticket('REJECTED'),
  );

  const { user, accountId } = createCustomer(
    world,
    { userName: 'jules', firstName: 'Jules', lastName: 'Fortin', twoFactorOn: true },
    { profile: { appropriatenessQuestionnaireStatus: 'ADMIN_REVIEW' }, funds: { CAD: '2400', HBAR: '800' } },
  );
  const second = accountId + 1000;
  // The new ID has to be in both the user's list and the account details. Pushing it leaves the
  // first account at index 0.
  user.accountIds.push(second);
  getAccountDetails(world).set(second, { name: null });
}
