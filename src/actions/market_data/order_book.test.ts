import { waitFor } from '@testing-library/react-native';
import type { Level2Row } from '@/services/level2_row';
import { WebSocketManager } from '@/services/web_socket_manager';
import { appStore } from '@/stores';
import { openScreen } from '../../../test/open_screen';
import { coverUntil } from '../orders/cover_until';
import { followBook } from './order_book';

const BTC = 1;
const SOL = 3;

const app = openScreen({ as: 'olivia' });
/** What was asked of the engine about books, in order. */
const asked: string[] = [];

beforeAll(() => {
  const send = WebSocketManager.send.bind(WebSocketManager);
  jest.spyOn(WebSocketManager, 'send').mockImplementation((method, payload) => {
    const { InstrumentId } = payload as { InstrumentId?: number };
    if (method.endsWith('Level2')) asked.push(`${method} ${InstrumentId}`);
    send(method, payload);
  });
});
beforeEach(() => {
  asked.length = 0;
});

const follow = (instrumentId: number) => followBook(appStore, instrumentId);
const instrumentsIn = (rows: readonly { ProductPairCode: number }[]) => [
  ...new Set(rows.map((row) => row.ProductPairCode)),
];

const levelsOf = (rows: readonly Level2Row[]) =>
  rows.map(({ Side, Price, Quantity }) => `${Side} ${Price}: ${Quantity}`).sort();

test('all who follow a book share it, and the one followed last is in front', async () => {
  const { tradingStore } = appStore;
  const below = follow(BTC);
  const onTop = follow(SOL);
  const again = follow(BTC);
  await waitFor(() => expect([below.book.isLive, onTop.book.isLive]).toEqual([true, true]));
  expect(again.book).toBe(below.book);
  expect(instrumentsIn(tradingStore.lvl2Data)).toEqual([BTC]);

  await again.release();
  await again.release();
  expect(instrumentsIn(tradingStore.lvl2Data)).toEqual([SOL]);
  expect(instrumentsIn(below.book.lvl2DataHold)).toEqual([BTC]);
  await onTop.release();
  expect(instrumentsIn(tradingStore.lvl2Data)).toEqual([BTC]);
  await below.release();
  expect(tradingStore.lvl2Data).toEqual([]);
  expect(asked).toEqual([
    'SubscribeLevel2 1',
    'SubscribeLevel2 3',
    'UnsubscribeLevel2 3',
    'UnsubscribeLevel2 1',
  ]);
});

test('a book knows every update at once, and comes back with the connection', async () => {
  const { book, release } = follow(BTC);
  await waitFor(() => expect(book.isLive).toBe(true));
  const drawn = book.lvl2Data;
  app.exchange.control.publish('BTC/CAD', 90_000);
  await waitFor(() => expect(book.lvl2DataHold).not.toBe(drawn));
  expect(book.lvl2Data).toBe(drawn);

  app.exchange.control.dropSockets();
  await waitFor(() => expect(book.isLive).toBe(false));
  expect([book.lvl2Data.length > 0, book.lvl2DataHold]).toEqual([true, []]); // shown, but nothing is priced by it
  await app.connect();
  await waitFor(() => expect(book.lvl2DataHold.length).toBeGreaterThan(10));
  await release();
});

test('a book stays true when updates come before it, and twice', async () => {
  const { control } = app.exchange;
  control.disorder();
  control.delay('SubscribeLevel2', 300);
  const { book, release } = follow(BTC);
  await new Promise((done) => setTimeout(done, 100));
  control.publish('BTC/CAD', 95_000); // on its way before the book is
  await waitFor(() => expect(book.isLive).toBe(true));
  control.publish('BTC/CAD', 96_000);
  await new Promise((done) => setTimeout(done, 100));
  const known = levelsOf(book.lvl2DataHold);
  await WebSocketManager.request('SubscribeLevel2', { OMSId: 1, InstrumentId: BTC, Depth: 400 });
  expect(known).toEqual(levelsOf(book.lvl2DataHold)); // which is as the engine has just told it
  await release();
});

test('a book that the engine refuses is asked for again until it comes, or nobody wants it any more', async () => {
  const refused = () =>
    WebSocketManager.request('SubscribeLevel2', { OMSId: 1, InstrumentId: SOL, Depth: 1 }).catch(
      () => undefined,
    );
  app.exchange.control.refuse('SubscribeLevel2');
  const { book, release } = follow(BTC);
  const unwanted = follow(SOL);
  await refused();
  expect([book.isLive, book.known]).toEqual([false, undefined]);
  await unwanted.release();
  app.exchange.control.restore();
  asked.length = 0;
  await waitFor(() => expect(book.isLive).toBe(true), { timeout: 7000 });
  await new Promise((done) => setTimeout(done, 200));
  expect(asked).toEqual(['SubscribeLevel2 1']);
  await release();
});

test('the app is covered until the engine has answered, 3 s at most', async () => {
  const { utilsStore } = appStore;
  const { release } = follow(BTC);
  app.exchange.control.silence('UnsubscribeLevel2');
  const start = Date.now();
  const covered = coverUntil(appStore, release());
  expect(utilsStore.isAppBlocked).toBe(true);
  await covered;
  expect(utilsStore.isAppBlocked).toBe(false);
  expect(Date.now() - start).toBeLessThan(4000);
});
