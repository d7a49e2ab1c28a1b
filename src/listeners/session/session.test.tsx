import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import axios from 'axios';
import { keepSession } from '@/actions/session/keep_session';
import { remoteFlags } from '@/platform/remote_flags';
import { appStore } from '@/stores';
import { comeBackAfter } from '../../../test/app_state';
import { openScreen } from '../../../test/open_screen';
import { pause } from '../../../test/pause';
import { useRemoteFlag } from '../use_remote_flag';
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

/**
 * Sends the app to the background and back. Also makes the app request its remote configuration again, which says
 * whether there is maintenance.
 */
function reopenApp() {
  remoteFlags.configure(`${app.exchange.apiUrl}v1/remote-config`);
  comeBackAfter(1);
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
  await pause(100);
  expect(result.current).toBe(false);
  app.exchange.control.restore();
  await waitFor(() => expect(result.current).toBe(true), { timeout: 30_000 });
  unmount();
});

const MarketPrices = () => {
  useMarketsPoll();
  return null;
};

test('shows current prices as soon as the app returns to the foreground', async () => {
  const stop = keepSession(appStore);
  const { unmount } = app.show(<MarketPrices />);
  await waitFor(() => expect(appStore.authStore.isSocketSessionConnected).toBe(true));
  app.exchange.control.publish('BTC/CAD', 99_000);
  comeBackAfter(2); // After this time, the app replaces its connection.
  // Before, the price was 128,450. Regular updates arrive only every 10 seconds.
  await waitFor(() => expect(appStore.marketStore.getRow(1)?.price).toBeLessThan(100_000), { timeout: 5000 });
  unmount();
  stop();
});

test('starts without a press on "Try again" as soon as the exchange can be reached', async () => {
  await AsyncStorage.clear();
  app.exchange.control.offline(true);
  const { result, unmount } = renderHook(() => useStart());
  await waitFor(() => expect(result.current.shown).toBe('unreachable'));
  app.exchange.control.offline(false);
  await waitFor(() => expect(result.current.shown).toBe('ready'), { timeout: 5000 });
  unmount();
});

test('keeps showing the app if an earlier request for the configuration fails after a later one has succeeded', async () => {
  await AsyncStorage.clear();
  app.exchange.control.offline(true);
  const { result } = renderHook(() => useStart());
  await waitFor(() => expect(result.current.shown).toBe('unreachable'));

  app.exchange.control.offline(false);
  const held = app.exchange.control.hold('publicGetWebConfig');
  const older = result.current.retry();
  await held;
  reopenApp();
  await waitFor(() => expect(result.current.shown).toBe('ready'));
  await app.exchange.stop();
  await act(() => older);
  expect(result.current.shown).toBe('ready');
});
