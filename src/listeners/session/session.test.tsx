import AsyncStorage from '@react-native-async-storage/async-storage';
import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import axios from 'axios';
import { type Exchange, startExchange } from 'local_exchange/server';
import type { PropsWithChildren } from 'react';
import { AppState, type AppStateStatus } from 'react-native';

jest.mock('expo', () => ({ ...jest.requireActual('expo'), reloadAppAsync: jest.fn() }));
const { reloadAppAsync } = jest.requireMock('expo');
// the phone's own has no network in tests
globalThis.fetch = (async (address: string) => {
  const { data } = await axios.get(address);
  return { ok: true, json: async () => data };
}) as typeof fetch;

let exchange: Exchange;
let app: Awaited<ReturnType<typeof loadApp>>;

/** The build settings are read while the modules load, so these load once the exchange stands. */
async function loadApp() {
  return {
    ...(await import('@/platform/remote_flags')),
    ...(await import('@/services/web_socket_manager')),
    ...(await import('@/stores')),
    ...(await import('@/stores/context')),
    ...(await import('./use_engine_session')),
    ...(await import('./use_start')),
  };
}

beforeAll(async () => {
  exchange = await startExchange({ frozen: true });
  Object.assign(process.env, { API_URL: exchange.apiUrl, ALPHA_POINT_WS_HOST: exchange.wsHost });
  app = await loadApp();
});
afterAll(async () => {
  app.WebSocketManager.reset();
  await exchange.stop();
});

const listeners = new Set<(state: AppStateStatus) => void>();
jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
  listeners.add(listener);
  return { remove: () => listeners.delete(listener) } as never;
});

/** Puts the phone into a pocket and takes it out again; flags are asked for anew. */
function lookAgain() {
  app.remoteFlags.configure(`${exchange.apiUrl}v1/remote-config`);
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
  exchange.control.maintenance(true);
  lookAgain();
  await waitFor(() => expect(result.current.shown).toBe('maintenance'));

  exchange.control.maintenance(false);
  lookAgain();
  await waitFor(() => expect(reloadAppAsync).toHaveBeenCalled(), { timeout: 3000 });
  expect(result.current.shown).toBe('maintenance');
  unmount();
});

test('a gateway that does not answer is left for a new connection', async () => {
  jest.mocked(NetInfo.addEventListener).mockImplementation((listener) => {
    listener({ isConnected: true, isInternetReachable: true } as NetInfoState);
    return () => undefined;
  });
  const wrapper = ({ children }: PropsWithChildren) => (
    <app.StoresProvider appStore={app.appStore}>{children}</app.StoresProvider>
  );
  exchange.control.silence('WebAuthenticateUser');
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate'] });
  const inTime = { timeout: 40_000, interval: 200 };
  const { unmount } = renderHook(() => app.useEngineSession(), { wrapper });
  await waitFor(() => expect(app.WebSocketManager.requests.size).toBe(1), inTime);
  await waitFor(() => expect(app.WebSocketManager.connected).toBe(false), inTime);
  exchange.control.restore();
  await waitFor(() => expect(app.appStore.authStore.isSocketSessionConnected).toBe(true), inTime);
  unmount();
  jest.useRealTimers();
});

test('what an older attempt comes to does not take the started app away', async () => {
  await AsyncStorage.clear();
  exchange.control.offline(true);
  const { result } = renderHook(() => app.useStart());
  await waitFor(() => expect(result.current.shown).toBe('unreachable'));

  exchange.control.offline(false);
  exchange.control.silence('publicGetWebConfig');
  const older = result.current.retry();
  await new Promise((done) => setTimeout(done, 100)); // until it has reached the exchange
  exchange.control.restore();
  lookAgain();
  await waitFor(() => expect(result.current.shown).toBe('ready'));
  await exchange.stop();
  await act(() => older);
  expect(result.current.shown).toBe('ready');
});
