/*
 * Follows order books through the app's shared store and checks which rows they hold and which
 * subscription requests reach the engine. A spy on the socket manager records those requests and
 * still passes them on, so the exchange answers as usual. Followers are kept in module state, so
 * each test releases its books; one left over would change which book the store shows next.
 */
import { waitFor } from '@testing-library/react-native';
import type { Level2Row } from '@/services/level2_row';
import { WebSocketManager } from '@/services/web_socket_manager';
import { appStore } from '@/stores';
import { openScreen } from '../../../test/open_screen';
import { pause } from '../../../test/pause';
import { waitForEngine } from '../../../test/wait_for_engine';
import { blockScreenUntil } from './block_screen_until';
import { followBook } from './order_book';

const BTC = 1;
const SOL = 3;

const app = openScreen({ as: 'olivia' });
/** Order book requests that were sent to the engine, oldest first. */
const sentRequests: string[] = [];

beforeAll(() => {
  // Bound before the spy replaces the method, so that the mock can call the real one without
  // calling itself.
  const send = WebSocketManager.send.bind(WebSocketManager);
  jest.spyOn(WebSocketManager, 'send').mockImplementation((method, payload) => {
    const { InstrumentId } = payload as { InstrumentId?: number };
    if (method.endsWith('Level2')) sentRequests.push(`${method} ${InstrumentId}`);
    send(method, payload);
  });
});
beforeEach(() => {
  // Empties the array in place, because the spy keeps adding to this same one.
  sentRequests.length = 0;
});

const follow = (instrumentId: number) => followBook(appStore, instrumentId);
const instrumentsIn = (rows: readonly { ProductPairCode: number }[]) => [
  ...new Set(rows.map((row) => row.ProductPairCode)),
];

/**
 * Turns rows into sorted text, so that two books with the same levels are equal whatever the order
 * of their rows.
 */
const levelsOf = (rows: readonly Level2Row[]) =>
  rows.map(({ Side, Price, Quantity }) => `${Side} ${Price}: ${Quantity}`).sort();

test('screens that show the same order book share one subscription', async () => {
  const { tradingStore } = appStore;
  const below = follow(BTC);
  const onTop = follow(SOL);
  const again = follow(BTC);
  await waitFor(() => expect([below.book.isLive, onTop.book.isLive]).toEqual([true, true]));
  expect(again.book).toBe(below.book);
  // `tradingStore` contains the order book that was opened last.
  expect(instrumentsIn(tradingStore.lvl2Data)).toEqual([BTC]);

  await again.release();
  // A second release by the same caller must do nothing. If it counted, it would end the
  // subscription that `below` still uses.
  await again.release();
  expect(instrumentsIn(tradingStore.lvl2Data)).toEqual([SOL]);
  expect(instrumentsIn(below.book.lvl2DataHold)).toEqual([BTC]);
  await onTop.release();
  expect(instrumentsIn(tradingStore.lvl2Data)).toEqual([BTC]);
  await below.release();
  expect(tradingStore.lvl2Data).toEqual([]);
  // Three callers but one subscription for each instrument. The one for BTC ends only with its
  // last caller.
  expect(sentRequests).toEqual([
    'SubscribeLevel2 1',
    'SubscribeLevel2 3',
    'UnsubscribeLevel2 3',
    'UnsubscribeLevel2 1',
  ]);
});

test('keeps an order book up to date before and after a reconnection', async () => {
  const { book, release } = follow(BTC);
  await waitFor(() => expect(book.isLive).toBe(true));
  const visible = book.lvl2Data;
  app.exchange.control.publish('BTC/CAD', 90_000);
  // An update replaces the rows used for calculation, while the visible rows remain the same
  // array.
  await waitFor(() => expect(book.lvl2DataHold).not.toBe(visible));
  expect(book.lvl2Data).toBe(visible);

  app.exchange.control.dropSockets();
  await waitFor(() => expect(book.isLive).toBe(false));
  // While the app is disconnected, the order book stays visible, but isn't used to calculate prices.
  expect([book.lvl2Data.length > 0, book.lvl2DataHold]).toEqual([true, []]);
  // The new session subscribes again and fills the same book object, so callers can keep the one
  // they have.
  await app.connect();
  await waitFor(() => expect(book.lvl2DataHold.length).toBeGreaterThan(10));
  await release();
});

test('keeps an order book correct if updates arrive twice, or before the order book itself', async () => {
  const { control } = app.exchange;
  control.disorder();
  // While this reply is held, the book isn't live, and updates are set aside until it comes.
  const held = control.hold('SubscribeLevel2');
  const { book, release } = follow(BTC);
  const sendReply = await held;
  // Change the price, so that the exchange sends an update before the order book, which this test delays.
  control.publish('BTC/CAD', 95_000);
  sendReply();
  await waitFor(() => expect(book.isLive).toBe(true));
  control.publish('BTC/CAD', 96_000);
  await waitForEngine();
  // Taken as text before the next reply replaces the rows, so a book built from updates is
  // compared with a complete one.
  const known = levelsOf(book.lvl2DataHold);
  await WebSocketManager.request('SubscribeLevel2', { OMSId: 1, InstrumentId: BTC, Depth: 400 });
  // The reply to `SubscribeLevel2` has replaced the rows with the engine's current order book.
  expect(known).toEqual(levelsOf(book.lvl2DataHold));
  await release();
});

test('keeps requesting an order book that the engine refuses to send, as long as a screen needs it', async () => {
  // A request of the test's own, sent after those of both followers. Waiting for its refusal gives
  // theirs time to be refused too.
  const refused = () =>
    WebSocketManager.request('SubscribeLevel2', { OMSId: 1, InstrumentId: SOL, Depth: 1 }).catch(
      () => undefined,
    );
  app.exchange.control.refuse('SubscribeLevel2');
  const { book, release } = follow(BTC);
  const unwanted = follow(SOL);
  await refused();
  expect([book.isLive, book.visibleRows]).toEqual([false, undefined]);
  await unwanted.release();
  app.exchange.control.restore();
  // Cleared after the release, so that the first attempts and the unsubscription don't count and
  // only retries are recorded.
  sentRequests.length = 0;
  await waitFor(() => expect(book.isLive).toBe(true), { timeout: 7000 });
  // Leaves time for a stray retry of the released book to show up.
  await pause(200);
  expect(sentRequests).toEqual(['SubscribeLevel2 1']);
  await release();
});

test('when an order book closes, blocks the screen until the engine has ended its subscription, but for 3 seconds at most', async () => {
  const { utilsStore } = appStore;
  const { release } = follow(BTC);
  app.exchange.control.silence('UnsubscribeLevel2');
  const start = Date.now();
  const blocked = blockScreenUntil(appStore, release());
  expect(utilsStore.isAppBlocked).toBe(true);
  await blocked;
  expect(utilsStore.isAppBlocked).toBe(false);
  // The reply never comes, so the limit of 3000 ms ends the block. The remaining second allows for
  // a slow test run.
  expect(Date.now() - start).toBeLessThan(4000);
});
