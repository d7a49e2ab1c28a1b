import { isReplyLost } from '@/services/failure_text';
import type { AppStore } from '@/stores/app_store';
import type { LostCreation } from '@/stores/user_store';
import { contains } from '@/utils/contains';
import { type FetchAccountData, getShownData, reloadAccountData } from './account_data';
import { loadAfterLostReply, sendAndVerify } from './send_and_verify';

/** Kind of record that users create, such as a price alert. `Sent` is the body of the requests that save it. */
export type RecordKind<Sent, Saved, Reply = unknown> = {
  /**
   * Fetches the user's records. Pass the function that screens pass to `useAccountData`, so that a reload of the
   * records updates these screens.
   */
  fetch: FetchAccountData<Saved[]>;
  create: (request: Sent) => Promise<Reply>;
  /** Changes a stored record. Undefined if the back end can't change records of this kind. */
  update?: (id: string, request: Sent) => Promise<Reply>;
  /** Returns the values that identify a new record after a lost reply, when the app doesn't know the record's id. */
  getKey: (record: Sent | Saved) => unknown[];
  /**
   * Returns true if a record contains the changes of an update. `before` is the record as it was before the update. By
   * default, checks that the record contains all values that were sent.
   */
  isSaved?: (record: Saved, request: Sent, before?: Saved) => boolean;
};

/**
 * Returns a function that saves the record of one form, and never creates the record twice. Omit `id` for a new record.
 * If the reply to a creation is lost, the function looks for the new record. If it can't find the record, it looks
 * again when the user next submits the form. If the record exists by then, the function updates it, because the user
 * may have changed the form.
 */
export function makeSaveRecord<Sent extends object, Saved extends { _id: string }, Reply>(
  appStore: AppStore,
  { fetch, create, update, getKey, isSaved = contains }: RecordKind<Sent, Saved, Reply>,
  id?: string,
) {
  const { lostCreations } = appStore.userStore;
  let lost: LostCreation | undefined;

  const isSame = (one: Sent | Saved, other: Sent | Saved) =>
    getKey(one).join('\n') === getKey(other).join('\n');
  /**
   * Returns a function that finds the created record in a list. This function ignores records that existed before the
   * request.
   */
  const findCreated =
    ({ request, known }: LostCreation) =>
    (records: Saved[]) =>
      records.find((one) => !known.includes(one._id) && isSame(one, request as Sent));

  const createOnce = async (request: Sent) => {
    const known = getShownData(fetch) ?? (await reloadAccountData(appStore, fetch)) ?? [];
    const creation = { fetch, request, known: known.map(({ _id }) => _id) };
    try {
      const find = findCreated(creation);
      const created = await sendAndVerify(appStore, { send: () => create(request), fetch, find });
      if (lost) lostCreations.delete(lost);
      id = (created as Partial<Saved> | undefined)?._id;
      return created;
    } catch (failure) {
      if (isReplyLost(failure)) {
        lost = creation;
        lostCreations.add(creation);
      }
      throw failure;
    }
  };

  return async (request: Sent): Promise<Reply | Saved> => {
    // After a lost reply, the user may close the form and enter the same record in a new one. Find the earlier request,
    // so that the record isn't created twice.
    lost ??= [...lostCreations].find((one) => one.fetch === fetch && isSame(one.request as Sent, request));
    if (lost && !id) {
      const created = findCreated(lost)(await loadAfterLostReply(appStore, fetch));
      if (created) lostCreations.delete(lost);
      if (created && update) id = created._id;
      else if (created && isSame(created, request)) return created;
    }
    if (!id || !update) return createOnce(request);
    const before = getShownData(fetch)?.find(({ _id }) => _id === id);
    const find = (records: Saved[]) => records.find((one) => one._id === id && isSaved(one, request, before));
    return sendAndVerify(appStore, { send: () => update(id as string, request), fetch, find });
  };
}
