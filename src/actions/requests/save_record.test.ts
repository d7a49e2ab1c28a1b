/*
 * Checks that forms built by `makeSaveRecord` don't duplicate a record when the reply to its
 * creation is lost. The tests submit forms against the in-memory back end of `start`, and switch
 * its flags between submissions to decide whether requests arrive and whether the list can be
 * loaded. They then compare the stored contacts.
 */
import type { AppStore } from '@/stores/app_store';
import { makeSaveRecord, type RecordKind } from './save_record';

type Sent = { name: string; phone: string };
type Saved = Sent & { _id: string };

const LOST = new Error('Network Error');
const ANN = { name: 'Ann', phone: '1' };
const BOB = { name: 'Bob', phone: '1' };
const OLD = { _id: 'old', ...ANN };

/**
 * Simulates a back end whose replies to new records are lost. After each new record, the list of records can't be
 * loaded until the test sets `isListAvailable` to true.
 */
function start() {
  const appStore = { userStore: { accountId: 1, lostCreations: new Set() } } as never as AppStore;
  const backEnd = { contacts: [OLD] as Saved[], isListAvailable: true, isReceiving: true };
  const kind: RecordKind<Sent, Saved> = {
    fetch: async () => {
      if (!backEnd.isListAvailable) throw LOST;
      return [...backEnd.contacts];
    },
    create: async (request) => {
      backEnd.isListAvailable = false;
      // The id is the list length before the push, so with `OLD` in the list, the first new record
      // gets '1'.
      if (backEnd.isReceiving) backEnd.contacts.push({ _id: String(backEnd.contacts.length), ...request });
      throw LOST;
    },
    update: async (id, request) => {
      backEnd.contacts = backEnd.contacts.map((one) => (one._id === id ? { _id: id, ...request } : one));
    },
    // Just the name identifies a record, so `OLD` and `ANN` have the same key, and a changed phone
    // number still matches.
    getKey: ({ name }) => [name],
  };
  // Each call makes a form with its own `lost` and `id`. Forms of one `start` share
  // `lostCreations`, where a new form finds an earlier request.
  const openForm = () => {
    const save = makeSaveRecord(appStore, kind);
    return (request: Sent) =>
      save(request).then(
        () => 'saved',
        ({ msg }) => msg ?? 'failed',
      );
  };
  return { backEnd, openForm };
}

const UNKNOWN = expect.stringMatching('may have been saved');

test('after a lost reply, a corrected form updates the record that it created, not an older one with the same name', async () => {
  const { backEnd, openForm } = start();
  const save = openForm();
  expect(await save(ANN)).toEqual(UNKNOWN);
  expect(await save(ANN)).toEqual(UNKNOWN);
  backEnd.isListAvailable = true;
  const corrected = { name: 'Anne', phone: '2' };
  // The form searches for the lost request, not the corrected one. It skips 'old' as known, finds
  // 'Ann' with id '1', and updates that record.
  expect(await save(corrected)).toBe('saved');
  expect(backEnd.contacts).toEqual([OLD, { _id: '1', ...corrected }]);
});

test("doesn't create a record twice if the user enters it again in a new form after a lost reply", async () => {
  const { backEnd, openForm } = start();
  expect(await openForm()(ANN)).toEqual(UNKNOWN);
  expect(await openForm()(ANN)).toEqual(UNKNOWN);
  backEnd.isListAvailable = true;
  await openForm()(BOB);
  backEnd.isListAvailable = true;
  // The key 'Ann' leads to the first form's lost request, so record '1' gets the new phone number.
  expect(await openForm()({ ...ANN, phone: '2' })).toBe('saved');
  expect(backEnd.contacts).toEqual([OLD, { _id: '1', ...ANN, phone: '2' }, { _id: '2', ...BOB }]);
});

test('creates a record again if the first request never reached the back end', async () => {
  const { backEnd, openForm } = start();
  const save = openForm();
  backEnd.isReceiving = false;
  expect(await save(ANN)).toEqual(UNKNOWN);
  Object.assign(backEnd, { isReceiving: true, isListAvailable: true });
  // The reloaded list holds just the known `OLD`, so the form sends the creation again. This reply
  // is lost, too, so the outcome isn't 'saved'.
  await save(ANN);
  expect(backEnd.contacts).toEqual([OLD, { _id: '1', ...ANN }]);
});
