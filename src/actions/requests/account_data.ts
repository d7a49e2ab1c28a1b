import type { AppStore } from '@/stores/app_store';

/**
 * Function that fetches data of an account. It also identifies the data: after a change, the app reloads all screens
 * that use the same function object.
 */
export type FetchAccountData<Data> = (accountId: number) => Promise<Data>;

type ShownData = {
  /** Function with which the screen fetches the data. */
  fetch: object;
  /** Returns the account data that a screen currently shows, or undefined until the data has loaded. */
  getData: () => unknown;
  /**
   * Loads the account data of a screen again, updates that screen and returns the new data. Returns undefined if
   * loading fails.
   */
  reload: () => Promise<unknown>;
};

/**
 * Account data that screens currently show. `useAccountData` adds the data of a screen, and removes it when the screen
 * closes.
 */
export const shownData = new Set<ShownData>();

const findShownData = (fetch: FetchAccountData<unknown>) =>
  [...shownData].filter((shown) => shown.fetch === fetch);

export const getShownData = <Data>(fetch: FetchAccountData<Data>): Data | undefined =>
  findShownData(fetch)[0]?.getData() as Data | undefined;

/** Reloads the data that `fetch` returns on all screens that show it. */
export const reloadScreens = (fetch: FetchAccountData<unknown>) =>
  Promise.all(findShownData(fetch).map(({ reload }) => reload()));

/**
 * Loads an account's data again, updates all screens that show it, and returns the new data. Returns undefined if
 * loading fails.
 */
export async function reloadAccountData<Data>(
  { userStore }: AppStore,
  fetch: FetchAccountData<Data>,
): Promise<Data | undefined> {
  const replies = await reloadScreens(fetch);
  if (!replies.length) return fetch(userStore.accountId).catch(() => undefined);
  return replies.find((data) => data !== undefined) as Data | undefined;
}
