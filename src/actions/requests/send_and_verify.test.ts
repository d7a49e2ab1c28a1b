/*
 * Feeds `sendAndVerify` a deletion that fails, and compares the outcomes of lost, refused and
 * unsent requests. The reloaded list counts as evidence just after a lost reply.
 */
import type { AppStore } from '@/stores/app_store';
import { sendAndVerify } from './send_and_verify';

const appStore = { userStore: { accountId: 1 } } as AppStore;
const LOST = new Error('Network Error');
const REFUSED = { isLost: false, data: { error: 'Not now' } };
const NOT_SENT = { isLost: false, notSent: 'offline' };

test.each<[string, unknown, string[] | undefined, unknown]>([
  ['the reply is lost and the reloaded list contains the change', LOST, [], 'done'],
  ['the reply is lost and the reloaded list is unchanged', LOST, ['it'], LOST],
  [
    "the reply is lost and the list can't be reloaded",
    LOST,
    undefined,
    expect.objectContaining({ msg: expect.stringMatching('may have been saved') }),
  ],
  ['the change is refused', REFUSED, [], REFUSED],
  ['the change was not sent', NOT_SENT, [], NOT_SENT],
])('reports correctly whether the server has made the change if %s', async (_, failure, list, outcome) => {
  const deletion = sendAndVerify(appStore, {
    send: () => Promise.reject(failure),
    fetch: () => (list ? Promise.resolve(list) : Promise.reject(LOST)),
    // The change deletes 'it', so an empty list proves success. The refused and unsent cases have
    // an empty list, too, but must still reject with the original failure.
    find: (known) => !known.includes('it') && 'done',
  });
  expect(await deletion.catch((reason) => reason)).toEqual(outcome);
});
