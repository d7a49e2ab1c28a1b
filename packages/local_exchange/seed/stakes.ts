import type { World } from '../types';
import { verified } from './profiles';
import { createUser, PASSWORD } from './users';

/** Somebody who has to take the staking assessment first; most people are never asked to. */
export function seedStaking(world: World) {
  const { accountIds, profile } = createUser(world, {
    password: PASSWORD,
    userName: 'chloe',
    firstName: 'Chloé',
    lastName: 'Gauthier',
    verificationLevel: 2,
  });
  Object.assign(profile, verified, { stakingQuestionnaireStatus: 'PENDING' });
  const ether = world.config.products.find(({ symbol }) => symbol === 'ETH');
  if (ether) world.accounts.credit(accountIds[0] ?? 0, ether.productId, 2);
}
