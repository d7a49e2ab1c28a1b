import type { World } from '../types';
import { verified } from './profiles';
import { createUser, PASSWORD } from './users';

/** Somebody whose identity documents have to be shown again. */
export function seedResubmission(world: World) {
  const { profile } = createUser(world, {
    password: PASSWORD,
    userName: 'leo',
    firstName: 'Leo',
    lastName: 'Fortin',
    verificationLevel: 2,
  });
  Object.assign(profile, verified, { idResubmissionStatus: 'PENDING', idResubmissionDelayCounter: 0 });
}
