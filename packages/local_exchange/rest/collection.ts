import { records } from '../records';
import type { RestCall, World } from '../types';
import { callerOf } from './caller';
import { refuse } from './refuse';

interface Entry {
  _id: string;
}

/** What each user keeps under one name: a call that adds to it changes what the next one lists. */
export class Collection<T extends Entry> {
  constructor(private name: string) {}

  of = (call: RestCall): T[] => this.ofUser(call.world, callerOf(call).userId);

  ofUser(world: World, userId: number): T[] {
    return records(world, `${this.name} of ${userId}`, () => []);
  }

  /** The entry that the path names. */
  entry(call: RestCall): T {
    return this.of(call).find(({ _id }) => _id === call.path.id) ?? refuse('Not found', 'SYS0003', 404);
  }

  add(call: RestCall, entry: Omit<T, '_id'>): T {
    const added = { _id: newId(call.world), ...entry } as T;
    this.of(call).push(added);
    return added;
  }

  remove(call: RestCall) {
    const list = this.of(call);
    list.splice(list.indexOf(this.entry(call)), 1);
  }
}

export function newId(world: World): string {
  const last = records(world, 'last id', () => ({ value: 0x65f0c1a0 }));
  return (++last.value).toString(16).padStart(24, '0');
}
