import type { World } from '../types';
import { createCustomer } from './create_user';

/** Creates a user who must pass an assessment before staking. Most other users are exempt from it. */
export function seedAssessment(world: World) {
  createCustomer(
    world,
    { userName: 'chloe', firstName: 'Chloé', lastName: 'Gauthier' },
    { profile: { stakingQuestionnaireStatus: 'PENDING' }, funds: { ETH: '2' } },
  );
}
