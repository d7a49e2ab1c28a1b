import type { World } from '../types';
import { createCustomer } from './create_user';

/** Somebody who has to take the staking assessment first; most people are never asked to. */
export function seedAssessment(world: World) {
  createCustomer(
    world,
    { userName: 'chloe', firstName: 'Chloé', lastName: 'Gauthier' },
    { profile: { stakingQuestionnaireStatus: 'PENDING' }, funds: { ETH: '2' } },
  );
}
