/*
 * Checks which result `sendOnce` returns and which dialogs it shows if the user signs out during a
 * request, or if nothing was sent.
 */
import { appStore } from '@/stores';
import { openScreen } from '../../../test/open_screen';
import { sendOnce } from './send_once';

const app = openScreen({ as: 'henry' });

const REFUSAL = { isLost: false, data: { error: 'Not now' } };
const GATEWAY_FAILURE = { isLost: true, status: 502 };

test.each<[string, () => unknown, object]>([
  ['succeeds', () => undefined, { kind: 'lost' }],
  ['fails at the gateway', () => Promise.reject(GATEWAY_FAILURE), { kind: 'lost' }],
  ['is refused', () => Promise.reject(REFUSAL), { kind: 'refused', reason: 'Not now' }],
])(
  'returns the outcome, but shows no dialog, if the user signs out before a request %s',
  async (_, settle, expected) => {
    // The previous case has signed the user out, but an account must be active when `sendOnce`
    // reads its id.
    if (!appStore.authStore.isAuthorized) await app.signIn('henry');
    const send = async () => {
      // By now, `sendOnce` has stored the account id. It finds this account inactive afterwards,
      // so even a success ends as 'lost'.
      app.signOut();
      await settle();
    };
    expect(await sendOnce(appStore, send)).toMatchObject(expected);
    expect(app.alert).not.toHaveBeenCalled();
  },
);

test.each([
  ['offline', ['No connection']],
  ['renewal_failed', ['Nothing was sent']],
  ['session_ended', []],
])(
  'explains why a request was not sent, unless the user has been signed out: %s',
  async (notSent, titles) => {
    expect(await sendOnce(appStore, () => Promise.reject({ notSent, isLost: false }))).toEqual({
      kind: 'not_sent',
    });
    expect(app.alert.mock.calls.map(([title]) => title)).toEqual(titles);
  },
);
