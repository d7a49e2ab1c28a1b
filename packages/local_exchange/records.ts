import type { World } from './types';

/**
 * What one area keeps for itself, made at the first call:
 *   const banks = records(call.world, 'bank accounts', () => new Map<number, Bank[]>())
 */
export function records<T>(world: World, name: string, first: () => T): T {
  if (!world.records.has(name)) world.records.set(name, first());
  return world.records.get(name) as T;
}
