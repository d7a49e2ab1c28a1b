import { reaction, runInAction } from 'mobx';

export type Storage = {
  get(key: string): Promise<string | null>;
  set(key: string, value: string): Promise<void>;
};

/**
 * Keeps some fields of a store on the device as one JSON record: loads them once and writes the whole record
 * after every action that changed one of them. The promise settles when loading has ended, however it ended.
 */
export async function persist<Store extends object>(
  store: Store,
  key: string,
  fields: (keyof Store)[],
  storage: Storage,
  report: (...what: unknown[]) => void,
) {
  const record = () => JSON.stringify(Object.fromEntries(fields.map((field) => [field, store[field]])));
  reaction(record, (text) => {
    storage.set(key, text).catch(() => undefined); // the next change writes the whole record again
  });
  try {
    const stored = JSON.parse((await storage.get(key)) ?? 'null');
    if (typeof stored !== 'object' || !stored) return;
    runInAction(() => {
      for (const field of fields) if (Object.hasOwn(stored, field)) store[field] = stored[field];
    });
  } catch {
    report(`The stored record "${key}" can't be read and counts as absent`);
  }
}
