/*
 * Fills a new world with users by running the seed functions one after the other on the same
 * world. `createUser` derives each id from the number of existing users.
 */
import type { World } from '../types';
import { seedAccounts } from './accounts';
import { seedAssessment } from './assessment';
import { seedContacts } from './contacts';
import { seedFeatures } from './features';
import { seedFiat } from './fiat';
import { seedOrders } from './orders';
import { seedResubmission } from './resubmission';
import { seedStates } from './states';
import { seedTraders } from './traders';
import { seedTransfers } from './transfers';
import { seedUsers } from './users';
import { seedWallets } from './wallets';

/** Creates all users that the README lists. The order of these calls determines the users' ids. */
export function seedAllUsers(world: World) {
  // Add new seeds at the end. One in the middle would shift the user and account ids of all later
  // seeds.
  const seeds = [
    seedUsers,
    seedAccounts,
    seedContacts,
    seedResubmission,
    seedWallets,
    seedTransfers,
    seedFiat,
    seedFeatures,
    seedOrders,
    seedTraders,
    seedAssessment,
    seedStates,
  ];
  for (const seed of seeds) seed(world);
}
