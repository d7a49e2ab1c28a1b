/** @jest-environment node */
import { type Exchange, startExchange } from 'local_exchange/server';
import { when } from 'mobx';
import type { WebConfig } from '@/config/web_config';

let exchange: Exchange;
let app: Awaited<ReturnType<typeof loadApp>>;

/** The build settings are read while the modules load, so these load once the exchange stands. */
const loadApp = async () => ({
  ...(await import('.')),
  ...(await import('@/config/qova_config')),
  ...(await import('@/services/rest_api_service')),
  ...(await import('@/services/trading/book')),
  ...(await import('@/services/web_socket_manager')),
});

beforeAll(async () => {
  exchange = await startExchange({ frozen: true });
  Object.assign(process.env, { API_URL: exchange.apiUrl, ALPHA_POINT_WS_HOST: exchange.wsHost });
  app = await loadApp();
});
afterAll(() => {
  app.WebSocketManager.reset();
  return exchange.stop();
});

test('who signs in, follows a book and buys at market sees the new balances by themselves', async () => {
  const { QOVA_CONFIG, RestApiService, WebSocketManager } = app;
  const { authStore, tradingStore, userStore } = app.appStore;
  const config = (await RestApiService.publicApi.publicGetWebConfig())?.data as WebConfig;
  QOVA_CONFIG.setProducts(config.products);

  await new Promise<void>((opened) => WebSocketManager.initConnection(opened));
  const login = { UserName: 'olivia', Password: 'Maple2027!' };
  const { User } = await WebSocketManager.request('AuthenticateUser', login);
  userStore.setUserInfo(User ?? {});
  authStore.setIsAuthorized(true);
  expect(authStore.isSocketSessionConnected).toBe(true);

  const { accountId } = userStore;
  const amount = (symbol: string) =>
    Number(userStore.accountPositions.find(({ ProductSymbol }) => ProductSymbol === symbol)?.Amount);
  userStore.getAccountPosition(accountId);
  await when(() => userStore.accountPositions.length > 0);
  const [bitcoins, dollars] = [amount('BTC'), amount('CAD')];

  const market = { OMSId: 1, InstrumentId: 1 };
  await WebSocketManager.request('SubscribeAccountEvents', { OMSId: 1, AccountId: accountId });
  const rows = await WebSocketManager.request('SubscribeLevel2', { ...market, Depth: 50 });
  tradingStore.setLvl2Data(app.transformLvl2(rows));
  const bestOffer = Math.min(
    ...tradingStore.lvl2Data.filter((row) => row.Side === 1).map((row) => row.Price),
  );

  const order = { ...market, AccountId: accountId, Side: 0, OrderType: 1, Quantity: '0.001' };
  expect(await WebSocketManager.request('SendOrder', order)).toMatchObject({ status: 'Accepted' });
  await when(() => amount('BTC') !== bitcoins && amount('CAD') !== dollars);
  expect(amount('BTC')).toBeCloseTo(bitcoins + 0.001 * 0.998, 8); // the exchange keeps its fee
  expect(amount('CAD')).toBeCloseTo(dollars - 0.001 * bestOffer, 8);
});
