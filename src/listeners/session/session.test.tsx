import AsyncStorage from '@react-native-async-storage/async-storage';
import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import axios from 'axios';
import { observer } from 'mobx-react-lite';
import { AppState, type AppStateStatus } from 'react-native';
import { openScreen } from '../../../test/open_screen';

jest.mock('expo', () => ({ ...jest.requireActual('expo'), reloadAppAsync: jest.fn() }));
const { reloadAppAsync } = jest.requireMock('expo');
// the phone's own has no network in tests
globalThis.fetch = (async (address: string) => {
  const { data } = await axios.get(address);
  return { ok: true, json: async () => data };
}) as typeof fetch;

const app = openScreen(async () => ({
  ...(await import('@/platform/remote_flags')),
  ...(await import('./use_engine_session')),
  ...(await import('./use_start')),
}));

const listeners = new Set<(state: AppStateStatus) => void>();
jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
  listeners.add(listener);
  return { remove: () => listeners.delete(listener) } as never;
});

/** Puts the phone into a pocket and takes it out again; flags are asked for anew. */
function lookAgain() {
  app.remoteFlags.configure(`${app.exchange.apiUrl}v1/remote-config`);
  for (const state of ['background', 'active'] as const) {
    act(() => {
      AppState.currentState = state;
      for (const listener of listeners) listener(state);
    });
  }
}

test('after a maintenance the notice stays until the app starts anew', async () => {
  const { result, unmount } = renderHook(() => app.useStart());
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
  app.useEngineSession();
  return null;
});

test('a gateway that does not answer is left for a new connection', async () => {
  jest.mocked(NetInfo.addEventListener).mockImplementation((listener) => {
    listener({ isConnected: true, isInternetReachable: true } as NetInfoState);
    return () => undefined;
  });
  app.exchange.control.silence('WebAuthenticateUser');
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate'] });
  const inTime = { timeout: 40_000, interval: 200 };
  const { unmount } = app.show(<Session />);
  await waitFor(() => expect(app.WebSocketManager.requests.size).toBe(1), inTime);
  await waitFor(() => expect(app.WebSocketManager.connected).toBe(false), inTime);
  app.exchange.control.restore();
  await waitFor(() => expect(app.appStore.authStore.isSocketSessionConnected).toBe(true), inTime);
  unmount();
  jest.useRealTimers();
});

test('a phone that has slept finds a new line at once, and whoever the back end signed out leaves the engine', async () => {
  const { authStore } = app.appStore;
  const isUp = (isExpected: boolean) =>
    waitFor(() => expect(authStore.isSocketSessionConnected).toBe(isExpected), { timeout: 3000 });
  const { unmount } = app.show(<Session />);
  await isUp(true);
  app.exchange.control.deafenSockets();
  const now = jest.spyOn(Date, 'now').mockReturnValueOnce(Date.now() - 120_000);
  lookAgain();
  now.mockRestore();
  await isUp(false);
  await isUp(true);

  await app.signIn('olivia');
  const send = jest.spyOn(app.WebSocketManager, 'send');
  act(() => app.appStore.sessionCallbacks.signedOut());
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
  const { result } = renderHook(() => app.useStart());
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
