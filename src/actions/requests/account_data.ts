import type { AppStore } from '@/stores/app_store';

/** Function that fetches data of an account. Screens that use the same function show the same data. */
export type FetchAccountData<Data> = (accountId: number) => Promise<Data>;

type ShownData = {
  fetch: FetchAccountData<unknown>;
  /** Returns the data that the screen shows, or undefined until it has loaded. */
  getData: () => unknown;
  /** Loads the data again, updates the screen and returns the new data. Returns undefined if loading fails. */
  reload: () => Promise<unknown>;
};

/** Data that screens currently show. `useAccountData` adds and removes it. */
export const shownData = new Set<ShownData>();

const findShownData = (fetch: FetchAccountData<unknown>) =>
  [...shownData].filter((shown) => shown.fetch === fetch);

export const getShownData = <Data>(fetch: FetchAccountData<Data>): Data | undefined =>
  findShownData(fetch)[0]?.getData() as Data | undefined;

/** Updates all screens that show the data. */
export const reloadScreens = (fetch: FetchAccountData<unknown>) =>
  Promise.all(findShownData(fetch).map(({ reload }) => reload()));

/** Loads data again, updates all screens that show it, and returns the new data. Returns undefined if loading fails. */
export async function reloadAccountData<Data>(
  { userStore }: AppStore,
  fetch: FetchAccountData<Data>,
): Promise<Data | undefined> {
  const replies = await reloadScreens(fetch);
  if (!replies.length) return fetch(userStore.accountId).catch(() => undefined);
  return replies.find((data) => data !== undefined) as Data | undefined;
}
