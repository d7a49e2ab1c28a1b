import type { World } from '../types';
import { createCustomer } from './create_user';

/** Creates a user who must pass the staking assessment first. Most users never see it. */
export function seedAssessment(world: World) {
  createCustomer(
    world,
    { userName: 'chloe', firstName: 'Chloé', lastName: 'Gauthier' },
    { profile: { stakingQuestionnaireStatus: 'PENDING' }, funds: { ETH: '2' } },
  );
}
