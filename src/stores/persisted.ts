import { reaction, runInAction } from 'mobx';

export type Storage = {
  get(key: string): Promise<string | null>;
  set(key: string, value: string): Promise<void>;
};

/**
 * Returns true if a stored value has the same type as its field. Restoring a value of the wrong type, such as null
 * instead of a list, would crash the app at every start.
 */
const hasSameType = (stored: unknown, current: unknown) =>
  current === null ||
  (stored !== null && typeof stored === typeof current && Array.isArray(stored) === Array.isArray(current));

/**
 * Stores some fields of a store on the phone, as one JSON record. Restores them once, then writes the whole record
 * after each action that changes one of them. Ignores stored values of the wrong type and deletes fields that are no
 * longer persisted. Resolves after restoring, even if that failed.
 */
export async function persist<Store extends object>(
  store: Store,
  key: string,
  fields: (keyof Store)[],
  storage: Storage,
  report: (...details: unknown[]) => void,
) {
  const record = () => JSON.stringify(Object.fromEntries(fields.map((field) => [field, store[field]])));
  const write = (text: string) => {
    // Ignore a failed write, because the next change writes the whole record again.
    storage.set(key, text).catch(() => undefined);
  };
  reaction(record, write);
  const stored = await getStored<Partial<Store>>(key, storage, report);
  if (typeof stored !== 'object' || !stored) return;
  runInAction(() => {
    for (const field of fields) {
      if (Object.hasOwn(stored, field) && hasSameType(stored[field], store[field]))
        store[field] = stored[field] as Store[typeof field];
    }
  });
  if (JSON.stringify(stored) !== record()) write(record());
}

/** Returns null if the record doesn't exist or is unreadable. */
export async function getStored<Stored>(
  key: string,
  storage: Storage,
  report: (...details: unknown[]) => void,
): Promise<Stored | null> {
  try {
    return JSON.parse((await storage.get(key)) ?? 'null');
  } catch {
    report(`The stored record "${key}" is unreadable and was ignored`);
    return null;
  }
}
