import { getRecords } from '../records';
import type { RestCall, World } from '../types';
import { getCaller } from './caller';
import { refuse } from './refuse';

interface Entry {
  _id: string;
}

/** Stores a list of records for each user, for example price alerts. */
export class Collection<T extends Entry> {
  constructor(private name: string) {}

  list = (call: RestCall): T[] => this.listForUser(call.world, getCaller(call).userId);

  listForUser(world: World, userId: number): T[] {
    return getRecords(world, `${this.name} of ${userId}`, () => []);
  }

  /** Returns the user's record whose id is in the request's path. */
  find(call: RestCall): T {
    return this.list(call).find(({ _id }) => _id === call.path.id) ?? refuse('Not found', 'SYS0003', 404);
  }

  add(call: RestCall, record: Omit<T, '_id'>): T {
    const added = { _id: createId(call.world), ...record } as T;
    this.list(call).push(added);
    return added;
  }

  remove(call: RestCall) {
    const list = this.list(call);
    list.splice(list.indexOf(this.find(call)), 1);
  }
}

export function createId(world: World): string {
  const last = getRecords(world, 'last id', () => ({ value: 0x65f0c1a0 }));
  return (++last.value).toString(16).padStart(24, '0');
}
