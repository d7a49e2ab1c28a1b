/*
 * Runs three seeders one after another, passing the same world to each.
 */
import type { World } from '../types';
import { seedAccounts } from './accounts';
import { seedContacts } from './contacts';
import { seedResubmission } from './resubmission';

export function seedPeople(world: World) {
  seedAccounts(world);
  seedContacts(world);
  seedResubmission(world);
}
