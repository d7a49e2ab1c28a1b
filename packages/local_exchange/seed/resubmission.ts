import type { World } from '../types';
import { createCustomer } from './create_user';

/** Somebody whose identity documents have to be shown again. */
export function seedResubmission(world: World) {
  const profile = { idResubmissionStatus: 'PENDING', idResubmissionDelayCounter: 0 } as const;
  createCustomer(world, { userName: 'leo', firstName: 'Leo', lastName: 'Fortin' }, { profile });
}
