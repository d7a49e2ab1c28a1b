import type { World } from './types';

/** Returns the data that a part of the exchange stores under this name. Creates the data if there is none yet. */
export function getRecords<T>(world: World, name: string, createRecords: () => T): T {
  if (!world.records.has(name)) world.records.set(name, createRecords());
  return world.records.get(name) as T;
}
