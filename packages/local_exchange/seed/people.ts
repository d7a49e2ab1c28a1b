import type { World } from '../types';
import { seedAccounts } from './accounts';

export function seedPeople(world: World) {
  seedAccounts(world);
}
