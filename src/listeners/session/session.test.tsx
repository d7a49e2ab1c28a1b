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
import { useRemoteFlag } from '../use_remote_flag';
import { useEngineSession } from './use_engine_session';
import { useMarketsPoll } from './use_markets_poll';
import { useStart } from './use_start';

jest.mock('expo', () => ({ ...jest.requireActual('expo'), reloadAppAsync: jest.fn() }));
const { reloadAppAsync } = jest.requireMock('expo');
// In tests, React Native's `fetch` can't reach the local exchange. Therefore, axios sends the requests.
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

/**
 * Sends the app to the background and back. Also makes the app request its remote configuration again, which says
 * whether there is maintenance.
 */
function reopenApp() {
  remoteFlags.configure(`${app.exchange.apiUrl}v1/remote-config`);
  for (const state of ['background', 'active'] as const) {
    act(() => {
      AppState.currentState = state;
      for (const listener of listeners) listener(state);
    });
  }
}

test('keeps showing the maintenance notice after the maintenance has ended, until the app has restarted itself', async () => {
  const { result, unmount } = renderHook(() => useStart());
  await waitFor(() => expect(result.current.shown).toBe('ready'));
  app.exchange.control.maintenance(true);
  reopenApp();
  await waitFor(() => expect(result.current.shown).toBe('maintenance'));

  app.exchange.control.maintenance(false);
  reopenApp();
  await waitFor(() => expect(reloadAppAsync).toHaveBeenCalled());
  expect(result.current.shown).toBe('maintenance');
  unmount();
});

test('requests the feature flags again if they fail to load, and shows the features that they enable', async () => {
  app.exchange.control.refuse('remoteFlags');
  remoteFlags.configure(`${app.exchange.apiUrl}v1/remote-config`);
  const { result, unmount } = renderHook(() => {
    useStart();
    return useRemoteFlag('portfolio');
  });
  await act(() => new Promise((done) => setTimeout(done, 500)));
  expect(result.current).toBe(false);
  app.exchange.control.restore();
  await waitFor(() => expect(result.current).toBe(true), { timeout: 30_000 });
  unmount();
});

const Session = observer(() => {
  useMarketsPoll();
  useEngineSession();
  return null;
});

/**
 * Simulates a company network that blocks reachability checks. The phone is connected, but the internet seems
 * unreachable.
 */
beforeEach(() => {
  jest.mocked(NetInfo.addEventListener).mockImplementation((listener) => {
    listener({ isConnected: true, isInternetReachable: false } as NetInfoState);
    return () => undefined;
  });
});

const waitForSession = (isExpected: boolean) =>
  waitFor(() => expect(appStore.authStore.isSocketSessionConnected).toBe(isExpected), { timeout: 8000 });

/** Returns to the app after some minutes in the background. */
function comeBackAfter(minutes: number) {
  const now = jest.spyOn(Date, 'now').mockReturnValueOnce(Date.now() - minutes * 60_000);
  reopenApp();
  now.mockRestore();
}

const loseConnection = async () => {
  // Starts watching the connection before it is lost. Otherwise, the app could reconnect first, and the test would wait
  // forever.
  const lost = when(() => !appStore.authStore.isSocketSessionConnected);
  app.exchange.control.dropSockets();
  await act(() => lost);
};

test.each<[string, string, () => Promise<void>]>([
  ['a lost connection', 'stays signed in', loseConnection],
  [
    'a lost connection after 30 minutes of use',
    'stays signed in',
    async () => {
      const now = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 31 * 60_000);
      await loseConnection();
      now.mockRestore();
    },
  ],
  ['two minutes in another app', 'stays signed in', async () => comeBackAfter(2)],
  ['30 minutes in another app', 'is signed out', async () => comeBackAfter(30)],
  [
    'a restart of the engine that rejects all sign-ins for a while',
    'stays signed in',
    async () => {
      app.exchange.control.refuse('WebAuthenticateUser', 'Server Error');
      const sent = jest.spyOn(WebSocketManager, 'send').mockClear();
      await loseConnection();
      await waitFor(() => expect(sent).toHaveBeenCalled());
      app.exchange.control.restore();
    },
  ],
  [
    'a rejection of the session by the engine',
    'is signed out and sees a message',
    async () => {
      app.exchange.control.endSessions('olivia');
      await loseConnection();
    },
  ],
])(
  'keeps or ends the session after an interruption: after %s, the user %s',
  async (_, outcome, happens) => {
    const { authStore, userStore, utilsStore } = appStore;
    const { unmount } = app.show(<Session />);
    await waitForSession(true);
    await app.signIn('olivia');
    await happens();
    await waitForSession(true);
    expect(authStore.isAuthorized).toBe(outcome === 'stays signed in');
    expect(utilsStore.topMessageKey).toBe(outcome.endsWith('message') ? 'sign_in:session_ended' : '');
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

test('keeps the user signed in if a reply for the earlier anonymous session arrives late', async () => {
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

test('opens a new connection if the gateway does not reply', async () => {
  app.exchange.control.silence('WebAuthenticateUser');
  const sent = jest.spyOn(WebSocketManager, 'send').mockClear();
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate'] });
  const inTime = { timeout: 40_000, interval: 200 };
  const { unmount } = app.show(<Session />);
  await waitFor(() => expect(sent).toHaveBeenCalled(), inTime);
  await waitFor(() => expect(WebSocketManager.connected).toBe(false), inTime);
  app.exchange.control.restore();
  await waitFor(() => expect(appStore.authStore.isSocketSessionConnected).toBe(true), inTime);
  unmount();
  jest.useRealTimers();
});

test('starts a new engine session after the phone has slept or the back end has signed the user out', async () => {
  const { unmount } = app.show(<Session />);
  await waitForSession(true);
  app.exchange.control.muteSockets();
  comeBackAfter(2);
  await waitForSession(false);
  await waitForSession(true);

  await app.signIn('olivia');
  const send = jest.spyOn(WebSocketManager, 'send').mockClear();
  act(() => appStore.sessionCallbacks.signedOut());
  await waitForSession(false);
  await waitForSession(true);
  expect(send.mock.calls).toEqual([
    ['Logout', {}],
    ['WebAuthenticateUser', { SessionToken: '' }],
  ]);
  unmount();
});

test('shows current prices as soon as the app returns to the foreground', async () => {
  const { unmount } = app.show(<Session />);
  await waitForSession(true);
  app.exchange.control.publish('BTC/CAD', 99_000);
  comeBackAfter(2);
  // Before, the price was 128,450. Regular updates arrive only every 10 seconds.
  await waitFor(() => expect(appStore.marketStore.getRow(1)?.price).toBeLessThan(100_000), { timeout: 5000 });
  unmount();
});

test('keeps showing the app if an earlier request for the configuration fails after a later one has succeeded', async () => {
  await AsyncStorage.clear();
  app.exchange.control.offline(true);
  const { result } = renderHook(() => useStart());
  await waitFor(() => expect(result.current.shown).toBe('unreachable'));

  app.exchange.control.offline(false);
  app.exchange.control.silence('publicGetWebConfig');
  const older = result.current.retry();
  // Wait until the exchange has received the request for the configuration.
  await new Promise((done) => setTimeout(done, 100));
  app.exchange.control.restore();
  reopenApp();
  await waitFor(() => expect(result.current.shown).toBe('ready'));
  await app.exchange.stop();
  await act(() => older);
  expect(result.current.shown).toBe('ready');
});
