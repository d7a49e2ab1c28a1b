import AsyncStorage from '@react-native-async-storage/async-storage';
import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import axios from 'axios';
import { when } from 'mobx';
import { observer } from 'mobx-react-lite';
import { AppState, type AppStateStatus } from 'react-native';
import { remoteFlags } from '@/platform/remote_flags';
import { WebSocketManager } from '@/services/web_socket_manager';
import { appStore } from '@/stores';
import { openScreen } from '../../../test/open_screen';
import { useEngineSession } from './use_engine_session';
import { useStart } from './use_start';

jest.mock('expo', () => ({ ...jest.requireActual('expo'), reloadAppAsync: jest.fn() }));
const { reloadAppAsync } = jest.requireMock('expo');
// the phone's own has no network in tests
globalThis.fetch = (async (address: string) => {
  const { data } = await axios.get(address);
  return { ok: true, json: async () => data };
}) as typeof fetch;

const app = openScreen();

const listeners = new Set<(state: AppStateStatus) => void>();
jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
  listeners.add(listener);
  return { remove: () => listeners.delete(listener) } as never;
});

/** Puts the phone into a pocket and takes it out again; flags are asked for anew. */
function lookAgain() {
  remoteFlags.configure(`${app.exchange.apiUrl}v1/remote-config`);
  for (const state of ['background', 'active'] as const) {
    act(() => {
      AppState.currentState = state;
      for (const listener of listeners) listener(state);
    });
  }
}

test('after a maintenance the notice stays until the app starts anew', async () => {
  const { result, unmount } = renderHook(() => useStart());
  await waitFor(() => expect(result.current.shown).toBe('ready'));
  app.exchange.control.maintenance(true);
  lookAgain();
  await waitFor(() => expect(result.current.shown).toBe('maintenance'));

  app.exchange.control.maintenance(false);
  lookAgain();
  await waitFor(() => expect(reloadAppAsync).toHaveBeenCalled());
  expect(result.current.shown).toBe('maintenance');
  unmount();
});

const Session = observer(() => {
  useEngineSession();
  return null;
});

/** As in an office that blocks whatever is asked for it: nobody can tell whether the internet is reached. */
beforeEach(() => {
  jest.mocked(NetInfo.addEventListener).mockImplementation((listener) => {
    listener({ isConnected: true, isInternetReachable: false } as NetInfoState);
    return () => undefined;
  });
});

const isUp = (isExpected: boolean) =>
  waitFor(() => expect(appStore.authStore.isSocketSessionConnected).toBe(isExpected), { timeout: 8000 });

/** Comes back to the app after so many minutes. */
function comeBackAfter(minutes: number) {
  const now = jest.spyOn(Date, 'now').mockReturnValueOnce(Date.now() - minutes * 60_000);
  lookAgain();
  now.mockRestore();
}

const loseLine = async () => {
  const lost = when(() => !appStore.authStore.isSocketSessionConnected); // it may be back in a moment
  app.exchange.control.dropSockets();
  await act(() => lost);
};

test.each<[string, string, () => Promise<void>]>([
  ['a lost line', 'stays signed in', loseLine],
  [
    'half an hour of use, and then a lost line,',
    'stays signed in',
    async () => {
      const now = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 31 * 60_000);
      await loseLine();
      now.mockRestore();
    },
  ],
  ['two minutes in another app', 'stays signed in', async () => comeBackAfter(2)],
  ['half an hour in another app', 'is signed out', async () => comeBackAfter(30)],
  [
    'a new start of the engine, which refuses everybody for a while,',
    'stays signed in',
    async () => {
      app.exchange.control.refuse('WebAuthenticateUser', 'Server Error');
      const sent = jest.spyOn(WebSocketManager, 'send').mockClear();
      await loseLine();
      await waitFor(() => expect(sent).toHaveBeenCalled());
      app.exchange.control.restore();
    },
  ],
  [
    'a denial by the engine',
    'is signed out and told',
    async () => {
      app.exchange.control.endSessions('olivia');
      await loseLine();
    },
  ],
])(
  'after %s the person %s',
  async (_, outcome, happens) => {
    const { authStore, userStore, utilsStore } = appStore;
    const { unmount } = app.show(<Session />);
    await isUp(true);
    await app.signIn('olivia');
    await happens();
    await isUp(true);
    expect(authStore.isAuthorized).toBe(outcome === 'stays signed in');
    expect(utilsStore.topMessageKey).toBe(outcome.endsWith('told') ? 'sign_in:session_ended' : '');
    if (authStore.isAuthorized) {
      const account = { OMSId: 1, AccountId: userStore.accountId };
      expect(await WebSocketManager.request('GetOpenOrders', account)).toEqual(expect.any(Array));
    }
    act(() => {
      app.signOut();
      utilsStore.setTopMessageKey('');
    });
    unmount();
  },
  20_000,
);

test('an answer that comes late leaves the session of whoever has signed in meanwhile alone', async () => {
  const { authStore } = appStore;
  app.exchange.control.delay('WebAuthenticateUser', 1000);
  const { unmount } = app.show(<Session />);
  await app.signIn('olivia');
  const { sessionToken } = authStore;
  expect(sessionToken).not.toBe('');
  await new Promise((done) => setTimeout(done, 1200));
  expect(authStore).toMatchObject({ sessionToken, isAuthorized: true, isSocketSessionConnected: true });
  act(() => app.signOut());
  unmount();
});

test('a gateway that does not answer is left for a new connection', async () => {
  app.exchange.control.silence('WebAuthenticateUser');
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate'] });
  const inTime = { timeout: 40_000, interval: 200 };
  const { unmount } = app.show(<Session />);
  await waitFor(() => expect(WebSocketManager.requests.size).toBe(1), inTime);
  await waitFor(() => expect(WebSocketManager.connected).toBe(false), inTime);
  app.exchange.control.restore();
  await waitFor(() => expect(appStore.authStore.isSocketSessionConnected).toBe(true), inTime);
  unmount();
  jest.useRealTimers();
});

test('a phone that has slept finds a new line at once, and whoever the back end signed out leaves the engine', async () => {
  const { unmount } = app.show(<Session />);
  await isUp(true);
  app.exchange.control.muteSockets();
  comeBackAfter(2);
  await isUp(false);
  await isUp(true);

  await app.signIn('olivia');
  const send = jest.spyOn(WebSocketManager, 'send').mockClear();
  act(() => appStore.sessionCallbacks.signedOut());
  await isUp(false);
  await isUp(true);
  expect(send.mock.calls).toEqual([
    ['Logout', {}],
    ['WebAuthenticateUser', { SessionToken: '' }],
  ]);
  unmount();
});

test('what an older attempt comes to does not take the started app away', async () => {
  await AsyncStorage.clear();
  app.exchange.control.offline(true);
  const { result } = renderHook(() => useStart());
  await waitFor(() => expect(result.current.shown).toBe('unreachable'));

  app.exchange.control.offline(false);
  app.exchange.control.silence('publicGetWebConfig');
  const older = result.current.retry();
  await new Promise((done) => setTimeout(done, 100)); // until it has reached the exchange
  app.exchange.control.restore();
  lookAgain();
  await waitFor(() => expect(result.current.shown).toBe('ready'));
  await app.exchange.stop();
  await act(() => older);
  expect(result.current.shown).toBe('ready');
});
