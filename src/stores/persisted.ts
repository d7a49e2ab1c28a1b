import { reaction, runInAction } from 'mobx';

export type Storage = {
  get(key: string): Promise<string | null>;
  set(key: string, value: string): Promise<void>;
};

/** Null or a record where a list is expected would end the app, at each start anew. */
const isOfKind = (value: unknown, known: unknown) =>
  known === null ||
  (value !== null && typeof value === typeof known && Array.isArray(value) === Array.isArray(known));

/**
 * Keeps some fields of a store on the device as one JSON record: loads them once and writes the whole record
 * after every action that changed one of them. What is of another kind than its field counts as absent, and what is kept
 * no longer is removed. The promise settles when loading has ended, however it ended.
 */
export async function persist<Store extends object>(
  store: Store,
  key: string,
  fields: (keyof Store)[],
  storage: Storage,
  report: (...what: unknown[]) => void,
) {
  const record = () => JSON.stringify(Object.fromEntries(fields.map((field) => [field, store[field]])));
  const write = (text: string) => {
    storage.set(key, text).catch(() => undefined); // the next change writes the whole record again
  };
  reaction(record, write);
  const stored = await getStored<Partial<Store>>(key, storage, report);
  if (typeof stored !== 'object' || !stored) return;
  runInAction(() => {
    for (const field of fields) {
      if (Object.hasOwn(stored, field) && isOfKind(stored[field], store[field]))
        store[field] = stored[field] as Store[typeof field];
    }
  });
  if (JSON.stringify(stored) !== record()) write(record());
}

/** Nothing when there is no such record, or none that can be read. */
export async function getStored<Stored>(
  key: string,
  storage: Storage,
  report: (...what: unknown[]) => void,
): Promise<Stored | null> {
  try {
    return JSON.parse((await storage.get(key)) ?? 'null');
  } catch {
    report(`The stored record "${key}" can't be read and counts as absent`);
    return null;
  }
}
