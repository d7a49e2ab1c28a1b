import { waitFor } from '@testing-library/react-native';
import { openScreen } from '../../../../test/open_screen';

const [BTC_CAD, ETH_CAD] = [1, 2];

const app = openScreen(
  async () => ({ ...(await import('./instrument_feed')), ...(await import('./recent_trades')) }),
  { as: 'olivia' },
);

const marketOf = <Row extends { ProductPairCode: number }>(rows: readonly Row[]) => [
  ...new Set(rows.map((row) => row.ProductPairCode)),
];

test('the end of one feed leaves the next one alone, however late it is answered', async () => {
  const { appStore, exchange } = app;
  const { tradingStore, utilsStore } = appStore;
  const first = new app.InstrumentFeed(appStore, BTC_CAD);
  first.start();
  app.followTrades(appStore, BTC_CAD);
  await waitFor(() => expect(marketOf(tradingStore.trades)).toEqual([BTC_CAD]));
  await waitFor(() => expect(marketOf(tradingStore.lvl2Data)).toEqual([BTC_CAD]));

  exchange.control.delay('UnsubscribeLevel2', 300);
  const firstEnd = first.end();
  expect(utilsStore.isAppBlocked).toBe(true);
  expect([tradingStore.trades, tradingStore.lvl2Data]).toEqual([[], []]);

  const next = new app.InstrumentFeed(appStore, ETH_CAD);
  next.start();
  const release = app.followTrades(appStore, ETH_CAD);
  await waitFor(() => expect(marketOf(tradingStore.trades)).toEqual([ETH_CAD]));
  exchange.control.delay('UnsubscribeLevel1', 600);
  exchange.control.refuse('SendOrder', 'Too late');
  await app.WebSocketManager.request('SendOrder', {} as never);
  await waitFor(() => expect(app.alert).toHaveBeenCalledTimes(1));

  const nextEnd = next.end();
  await firstEnd;
  expect(utilsStore.isAppBlocked).toBe(true);
  await nextEnd;
  expect(utilsStore.isAppBlocked).toBe(false);
  release();
});

test('lists of trades share one subscription, which ends with the last, and list no trade twice', async () => {
  const { appStore, exchange } = app;
  const { tradingStore } = appStore;
  const lists = [app.followTrades(appStore, BTC_CAD), app.followTrades(appStore, BTC_CAD)];
  await waitFor(() => expect(tradingStore.trades.length).toBe(50));

  exchange.control.trade('BTC/CAD', 'Buy', 0.001);
  await waitFor(() => expect(tradingStore.trades.length).toBe(51));
  lists[0]?.();
  exchange.control.trade('BTC/CAD', 'Buy', 0.001);
  await waitFor(() => expect(new Set(tradingStore.trades.map(({ TradeId }) => TradeId)).size).toBe(52));
  expect(tradingStore.trades.length).toBe(52);
  lists[1]?.();
  expect(tradingStore.trades).toEqual([]);
});
