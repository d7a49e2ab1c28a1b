import type { World } from './types';

/**
 * Returns the data that a module of the local exchange stores under a name of its own, for example "tickets". Creates
 * the data if there is none yet.
 */
export function getRecords<T>(world: World, name: string, createRecords: () => T): T {
  if (!world.records.has(name)) world.records.set(name, createRecords());
  return world.records.get(name) as T;
}
