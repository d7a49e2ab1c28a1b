import { renderHook, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { RestApiService } from '@/services/rest_api_service';
import { WebSocketManager } from '@/services/web_socket_manager';
import { appStore } from '@/stores';
import { StoresProvider } from '@/stores/context';
import { openScreen } from '../../../../test/open_screen';
import { pause } from '../../../../test/pause';
import { loadSeries } from './load_series';
import { useMarkets } from './use_markets';

const BTC_CAD = 1;

const app = openScreen();

/**
 * Connects to the engine and sends a first request. Requests that wait for a connection are sent once the engine has
 * answered the first one.
 */
const connect = () =>
  new Promise<unknown>((opened) =>
    WebSocketManager.initConnection(() => opened(WebSocketManager.request('GetLevel1Summary', { OMSId: 1 }))),
  );

test('requests chart data again if the connection was lost, but not if the engine refused the request', async () => {
  await connect();
  const held = app.exchange.control.hold('GetTickerHistory');
  const loading = loadSeries(BTC_CAD, () => true);
  await held;
  app.exchange.control.dropSockets();
  await waitFor(() => expect(WebSocketManager.connected).toBe(false));
  await connect();
  const lengths = (await loading).map((series) => series.length);
  expect(lengths).toHaveLength(5);
  expect(Math.min(...lengths)).toBeGreaterThan(20);
  expect(lengths[4]).toBeLessThan(60); // The one-year price chart has only one price per week.

  WebSocketManager.reset();
  const waiting = loadSeries(BTC_CAD, () => true);
  // While a request for chart data waits for a connection, another call of `reset` must not discard the request.
  WebSocketManager.reset();
  await pause(100);
  await connect();
  expect(Math.min(...(await waiting).map((series) => series.length))).toBeGreaterThan(20);

  app.exchange.control.refuse('GetTickerHistory');
  expect(await loadSeries(BTC_CAD, () => true)).toEqual([[], [], [], [], []]);
});

test('retries loading the markets for the price ticker until the back end returns them', async () => {
  const wrapper = ({ children }: PropsWithChildren) => (
    <StoresProvider appStore={appStore}>{children}</StoresProvider>
  );
  const marketsRequest = jest.spyOn(RestApiService.marketsApi, 'marketsGetMarketsForMobileApp');
  app.exchange.control.refuse('marketsGetMarketsForMobileApp');
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate'] });
  const { result } = renderHook(() => useMarkets(), { wrapper });
  const inTime = { timeout: 20_000, interval: 500 };
  await waitFor(() => expect(marketsRequest).toHaveBeenCalledTimes(2), inTime);
  expect(result.current).toEqual([]);
  app.exchange.control.restore();
  await waitFor(() => expect(result.current).not.toEqual([]), inTime);
  jest.useRealTimers();
});
