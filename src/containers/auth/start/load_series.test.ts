/** @jest-environment node */
import { type Exchange, startExchange } from 'local_exchange/server';

const BTC_CAD = 1;

let exchange: Exchange;
let app: Awaited<ReturnType<typeof loadApp>>;

/** The build settings are read while the modules load, so these load once the exchange stands. */
const loadApp = async () => ({
  ...(await import('@/services/web_socket_manager')),
  ...(await import('./load_series')),
});

beforeAll(async () => {
  exchange = await startExchange({ frozen: true });
  Object.assign(process.env, { API_URL: exchange.apiUrl, ALPHA_POINT_WS_HOST: exchange.wsHost });
  app = await loadApp();
});
afterAll(async () => {
  app.WebSocketManager.reset();
  await exchange.stop();
});

/** What waits is sent as frames come in, so that somebody has to ask first. */
const connect = () =>
  new Promise<unknown>((opened) =>
    app.WebSocketManager.initConnection(() =>
      opened(app.WebSocketManager.request('GetLevel1Summary', { OMSId: 1 })),
    ),
  );

test('the chart survives a lost connection, and goes without what the engine refuses', async () => {
  await connect();
  exchange.control.silence('GetTickerHistory');
  const loading = app.loadSeries(BTC_CAD, () => true);
  await new Promise((resolve) => setTimeout(resolve, 100));
  exchange.control.restore();
  exchange.control.dropSockets();
  await new Promise((resolve) => setTimeout(resolve, 100));
  await connect();
  const lengths = (await loading).map((series) => series.length);
  expect(lengths).toHaveLength(5);
  expect(Math.min(...lengths)).toBeGreaterThan(20);
  expect(lengths[4]).toBeLessThan(60); // a year in weeks

  app.WebSocketManager.reset();
  const waiting = app.loadSeries(BTC_CAD, () => true);
  app.WebSocketManager.reset(); // gives up what waits, as after a gateway that stayed silent
  await new Promise((resolve) => setTimeout(resolve, 100));
  await connect();
  expect(Math.min(...(await waiting).map((series) => series.length))).toBeGreaterThan(20);

  exchange.control.refuse('GetTickerHistory');
  expect(await app.loadSeries(BTC_CAD, () => true)).toEqual([[], [], [], [], []]);
});
