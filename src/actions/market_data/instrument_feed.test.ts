/*
 * Runs the instrument feed, the recent trades and order cancellation against an exchange whose
 * replies a test can hold, refuse or lose. The tests act through the app's own functions and then
 * read the shared stores, the alerts or the blocked state of the screen. Followed trades live in
 * module state that outlasts a test, so tests that follow trades end or release them before they
 * finish.
 */
import { waitFor } from '@testing-library/react-native';
import { reaction } from 'mobx';
import { WebSocketManager } from '@/services/web_socket_manager';
import { appStore } from '@/stores';
import { openScreen } from '../../../test/open_screen';
import { waitForEngine } from '../../../test/wait_for_engine';
import { cancelOrder } from '../orders/cancel_order';
import { loadOpenOrders } from '../orders/load_orders';
import { InstrumentFeed } from './instrument_feed';
import { followTrades } from './recent_trades';

const [BTC_CAD, ETH_CAD] = [1, 2];

const app = openScreen({ as: 'olivia' });

/**
 * Gives each instrument code once. Comparing the result with a single code therefore proves two
 * things: there are rows, and none belongs to another instrument.
 */
const marketOf = <Row extends { ProductPairCode: number }>(rows: readonly Row[]) => [
  ...new Set(rows.map((row) => row.ProductPairCode)),
];

test("ending the market data feed of one instrument doesn't end the next instrument's feed, even if the engine replies late", async () => {
  const { exchange } = app;
  const { tradingStore, utilsStore } = appStore;
  const first = new InstrumentFeed(appStore, BTC_CAD);
  first.start();
  followTrades(appStore, BTC_CAD);
  await waitFor(() => expect(marketOf(tradingStore.trades)).toEqual([BTC_CAD]));
  await waitFor(() => expect(marketOf(tradingStore.lvl2Data)).toEqual([BTC_CAD]));

  // Resolves with a function that sends the withheld reply, so the first feed's end stays pending
  // while the next feed starts.
  const firstHeld = exchange.control.hold('UnsubscribeLevel2');
  const firstEnd = first.end();
  expect(utilsStore.isAppBlocked).toBe(true);
  // Both lists are emptied as soon as the feed ends, without waiting for the engine's reply.
  expect([tradingStore.trades, tradingStore.lvl2Data]).toEqual([[], []]);

  const next = new InstrumentFeed(appStore, ETH_CAD);
  next.start();
  const release = followTrades(appStore, ETH_CAD);
  await waitFor(() => expect(marketOf(tradingStore.trades)).toEqual([ETH_CAD]));
  exchange.control.refuse('SendOrder', 'Too late');
  await WebSocketManager.request('SendOrder', {} as never);
  // One alert, not two: the first feed has stopped listening for rejections, and the late reply
  // hasn't affected the next feed's listener.
  await waitFor(() => expect(app.alert).toHaveBeenCalledTimes(1));

  const nextHeld = exchange.control.hold('UnsubscribeLevel1');
  const nextEnd = next.end();
  // The first feed is now done, but the screen must stay blocked, because the next feed still
  // waits for its own reply.
  (await firstHeld)();
  await firstEnd;
  expect(utilsStore.isAppBlocked).toBe(true);
  (await nextHeld)();
  await nextEnd;
  expect(utilsStore.isAppBlocked).toBe(false);
  // Ending the feed has already ended these trades, so this late release finds its subscription
  // replaced and changes nothing.
  release();
});

/** Places the only open order of the user Olivia, and returns the order's id. */
async function placeOrder() {
  const { tradingStore, userStore } = appStore;
  const place = { OMSId: 1, AccountId: userStore.accountId, InstrumentId: BTC_CAD };
  const order = { Side: 0, OrderType: 2, Quantity: '0.01', LimitPrice: '100000', TimeInForce: 1 };
  await WebSocketManager.request('SendOrder', { ...place, ...order } as never);
  await loadOpenOrders(appStore);
  expect(tradingStore.openOrders.length).toBe(1);
  // The fallback is there for the type checker, since the line above has already established that
  // there is one order.
  return tradingStore.openOrders[0]?.OrderId ?? 0;
}

/**
 * Loses the reply on purpose: the function that `held` resolves with is never called, and the
 * sockets drop once the request has been caught. The wait for the session to end comes before the
 * reconnection, so that the old session can't be mistaken for the new one.
 */
async function cancelWithLostReply(orderId: number) {
  const { exchange } = app;
  const held = exchange.control.hold('CancelOrder');
  const cancelled = cancelOrder(appStore, orderId);
  await held;
  exchange.control.dropSockets();
  await waitFor(() => expect(appStore.authStore.isSocketSessionConnected).toBe(false));
  await app.connect();
  await cancelled;
}

test('shows no error if the user accidentally cancels an order twice', async () => {
  const orderId = await placeOrder();
  // Two cancellations overlap, and a third follows when both have settled, which covers a quick
  // double tap as well as a late one.
  await Promise.all([cancelOrder(appStore, orderId), cancelOrder(appStore, orderId)]);
  await cancelOrder(appStore, orderId);
  expect(app.alert).not.toHaveBeenCalled();
});

test("shows no error if an order is cancelled but the exchange's reply is lost", async () => {
  await cancelWithLostReply(await placeOrder());
  expect(app.alert).not.toHaveBeenCalled();
});

test('shows an error if the exchange refuses to cancel an order', async () => {
  await cancelOrder(appStore, 1);
  expect(app.alert).toHaveBeenCalledTimes(1);
});

test("says that the order status is unknown if the reply to a cancellation is lost and the open orders can't be loaded", async () => {
  const orderId = await placeOrder();
  // Refused only now, because `placeOrder` itself has to load the open orders.
  app.exchange.control.refuse('GetOpenOrders');
  await cancelWithLostReply(orderId);
  expect(app.alert.mock.calls.map(([title]) => title)).toEqual(['Order status unknown']);
});

test("uses one subscription for all lists of an instrument's trades, and lists no trade twice", async () => {
  const { exchange } = app;
  const { tradingStore } = appStore;
  const lists = [followTrades(appStore, BTC_CAD), followTrades(appStore, BTC_CAD)];
  await waitFor(() => expect(tradingStore.trades.length).toBe(50));

  exchange.control.trade('BTC/CAD', 'Buy', 0.001);
  await waitFor(() => expect(tradingStore.trades.length).toBe(51));
  // One list remains, so the subscription goes on and the next trade still arrives. Releasing the
  // last list ends it and empties the store.
  lists[0]?.();
  exchange.control.trade('BTC/CAD', 'Buy', 0.001);
  // Counts distinct ids first: 50 from the reply and 2 new ones make 52. The same total length
  // then shows that no trade is listed twice.
  await waitFor(() => expect(new Set(tradingStore.trades.map(({ TradeId }) => TradeId)).size).toBe(52));
  expect(tradingStore.trades.length).toBe(52);
  lists[1]?.();
  expect(tradingStore.trades).toEqual([]);
});

test('lists the trades of a busy market with a single update, even if each of their events arrives twice', async () => {
  const { exchange } = app;
  const { tradingStore } = appStore;
  const release = followTrades(appStore, BTC_CAD);
  await waitFor(() => expect(tradingStore.trades.length).toBe(50));
  const counts: number[] = [];
  // Records changes only, not the 50 trades already listed. The five trades fall into one
  // collecting period, so a single entry of 50 + 5 = 55 is expected, although their events come
  // twice.
  const stop = reaction(
    () => tradingStore.trades.length,
    (count) => counts.push(count),
  );
  exchange.control.disorder(true);
  for (let trade = 0; trade < 5; trade++) exchange.control.trade('BTC/CAD', 'Buy', 0.0001);
  exchange.control.disorder(false);
  await waitFor(() => expect(counts).toEqual([55]));
  const ids = tradingStore.trades.map(({ TradeId }) => TradeId);
  expect(ids).toEqual([...ids].sort((a, b) => b - a));
  stop();
  release();
});

// The early trade is newer than the newest one in the withheld reply, so it is kept when the reply
// fills the list: 1 + 50 = 51.
test('keeps trades that arrive before a late reply with the latest trades', async () => {
  const { exchange } = app;
  const { tradingStore } = appStore;
  const held = exchange.control.hold('SubscribeTrades');
  const release = followTrades(appStore, BTC_CAD);
  const sendReply = await held;
  exchange.control.trade('BTC/CAD', 'Buy', 0.0001);
  await waitFor(() => expect(tradingStore.trades.length).toBe(1));
  sendReply();
  await waitFor(() => expect(tradingStore.trades.length).toBe(51));
  release();
});

test('keeps only the newest 500 trades', async () => {
  const { exchange } = app;
  const { tradingStore } = appStore;
  const release = followTrades(appStore, BTC_CAD);
  await waitFor(() => expect(tradingStore.trades.length).toBe(50));
  const [latest] = tradingStore.trades;
  // Fills the list to its limit with copies whose ids run from 0 down to -499. The new trade makes
  // 501, so the oldest, -499, is dropped and -498 becomes the last.
  if (latest) tradingStore.setTrades(Array.from({ length: 500 }, (_, age) => ({ ...latest, TradeId: -age })));
  exchange.control.trade('BTC/CAD', 'Buy', 0.001);
  await waitFor(() => expect(tradingStore.trades[0]?.TradeId).toBeGreaterThan(0));
  expect([tradingStore.trades.length, tradingStore.trades.at(-1)?.TradeId]).toEqual([500, -498]);
  release();
});

test("requests an instrument's trades again if the engine refuses the first request", async () => {
  const { exchange } = app;
  exchange.control.refuse('SubscribeTrades');
  const release = followTrades(appStore, BTC_CAD);
  // Gives the engine time to refuse the first request. If it were restored sooner, that request
  // might succeed and no retry would be tested.
  await waitForEngine();
  exchange.control.restore();
  // The retry comes after a delay, so this waits far longer than the default.
  await waitFor(() => expect(appStore.tradingStore.trades.length).toBe(50), { timeout: 30_000 });
  release();
});
