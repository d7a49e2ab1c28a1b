import type { World } from '../types';
import { createCustomer } from './create_user';

/** Creates a verified user who must submit new identity documents. */
export function seedResubmission(world: World) {
  const profile = { idResubmissionStatus: 'PENDING', idResubmissionDelayCounter: 0 } as const;
  createCustomer(world, { userName: 'leo', firstName: 'Leo', lastName: 'Fortin' }, { profile });
}
