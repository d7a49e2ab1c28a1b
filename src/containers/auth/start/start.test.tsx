import { renderHook, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { RestApiService } from '@/services/rest_api_service';
import { WebSocketManager } from '@/services/web_socket_manager';
import { appStore } from '@/stores';
import { StoresProvider } from '@/stores/context';
import { openScreen } from '../../../../test/open_screen';
import { loadSeries } from './load_series';
import { useMarkets } from './use_markets';

const BTC_CAD = 1;

const app = openScreen();

/** What waits is sent as frames come in, so that somebody has to ask first. */
const connect = () =>
  new Promise<unknown>((opened) =>
    WebSocketManager.initConnection(() => opened(WebSocketManager.request('GetLevel1Summary', { OMSId: 1 }))),
  );

test('the chart survives a lost connection, and goes without what the engine refuses', async () => {
  await connect();
  app.exchange.control.silence('GetTickerHistory');
  const loading = loadSeries(BTC_CAD, () => true);
  await new Promise((resolve) => setTimeout(resolve, 100));
  app.exchange.control.restore();
  app.exchange.control.dropSockets();
  await new Promise((resolve) => setTimeout(resolve, 100));
  await connect();
  const lengths = (await loading).map((series) => series.length);
  expect(lengths).toHaveLength(5);
  expect(Math.min(...lengths)).toBeGreaterThan(20);
  expect(lengths[4]).toBeLessThan(60); // a year in weeks

  WebSocketManager.reset();
  const waiting = loadSeries(BTC_CAD, () => true);
  WebSocketManager.reset(); // gives up what waits, as after a gateway that stayed silent
  await new Promise((resolve) => setTimeout(resolve, 100));
  await connect();
  expect(Math.min(...(await waiting).map((series) => series.length))).toBeGreaterThan(20);

  app.exchange.control.refuse('GetTickerHistory');
  expect(await loadSeries(BTC_CAD, () => true)).toEqual([[], [], [], [], []]);
});

test('the tape comes as soon as the back end gives the markets', async () => {
  const wrapper = ({ children }: PropsWithChildren) => (
    <StoresProvider appStore={appStore}>{children}</StoresProvider>
  );
  const asked = jest.spyOn(RestApiService.marketsApi, 'marketsGetMarketsForMobileApp');
  app.exchange.control.refuse('marketsGetMarketsForMobileApp');
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate'] });
  const { result } = renderHook(() => useMarkets(), { wrapper });
  const inTime = { timeout: 20_000, interval: 500 };
  await waitFor(() => expect(asked).toHaveBeenCalledTimes(2), inTime);
  expect(result.current).toEqual([]);
  app.exchange.control.restore();
  await waitFor(() => expect(result.current).not.toEqual([]), inTime);
  jest.useRealTimers();
});
