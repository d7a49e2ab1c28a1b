/** @jest-environment node */
import WebSocket from 'ws';
import { configHash } from '@/utils/config_hash';
import { createSignature } from './gateway/sign_in';
import { type Exchange, startExchange } from './server';
import { getCurrentCode } from './two_factor';

const OMSId = 1;
const BTC_CAD = 1;
const [BTC, CAD] = [1, 5];

/**
 * All tests in this file share this one exchange, so balances, open orders and the order book
 * carry over from one test to the next.
 */
let exchange: Exchange;
beforeAll(async () => {
  exchange = await startExchange({ frozen: true });
});
// Stopping clears the market maker's repeating timer and closes the server with its connections,
// which would otherwise keep running after the tests.
afterAll(() => exchange.stop());

/** Opens a socket with functions to send requests and to wait for events. */
async function connect() {
  const socket = new WebSocket(exchange.wsHost);
  // `m` is 0 for a request, 1 for a reply and 3 for an event. `i` ties a reply to its request, and
  // `o` holds the payload as text, so it is parsed separately.
  const frames: { m: number; i: number; n: string; o: string }[] = [];
  let onFrame = () => {};
  let count = 0;
  socket.on('message', (data) => {
    frames.push(JSON.parse(String(data)));
    onFrame();
  });
  await new Promise((done) => socket.once('open', done));

  // Checks the stored frames before it waits, so a frame that arrived earlier is found too. There
  // is only one `onFrame` callback, so waits on a socket must run one after another: a second wait
  // would replace the first one's callback.
  async function waitForFrame<T>(find: () => T | undefined): Promise<T> {
    for (;;) {
      const found = find();
      if (found !== undefined) return found;
      await new Promise<void>((done) => {
        onFrame = done;
      });
    }
  }
  return {
    send(name: string, payload: object = {}) {
      count += 2;
      socket.send(JSON.stringify({ m: 0, i: count, n: name, o: JSON.stringify(payload) }));
      return count;
    },
    async request(name: string, payload: object = {}) {
      // Goes through `this`, so `request` must be called on the returned object and not be
      // destructured from it.
      const number = this.send(name, payload);
      const { o } = await waitForFrame(() => frames.find(({ m, i }) => m === 1 && i === number));
      // Some replies are plain text, such as "Endpoint Not Found", and are returned unparsed.
      return /^[[{]/.test(o) ? JSON.parse(o) : o;
    },
    event: async (name: string) => {
      const frame = await waitForFrame(() => frames.find(({ m, n }) => m === 3 && n === name));
      // Removes the event, so that the next call with the same name returns the next one. Replies
      // stay in the list.
      frames.splice(frames.indexOf(frame), 1);
      return JSON.parse(frame.o);
    },
    /** Returns the names of all received frames in the order of their arrival. */
    names: () => frames.map(({ n }) => n),
    closed: new Promise((done) => socket.once('close', done)),
  };
}

test('supports a complete session: sign-in with a two-factor code, orders, a lost socket and sign-out', async () => {
  const socket = await connect();
  expect(await socket.request('AuthenticateUser', { UserName: 'noah', Password: 'wrong' })).toMatchObject({
    Authenticated: false,
    errormsg: 'Invalid username or password',
  });
  const first = await socket.request('AuthenticateUser', { UserName: 'noah', Password: 'Maple2027!' });
  expect(first).toMatchObject({ Authenticated: true, Requires2FA: true });
  expect(await socket.request('GetUserInfo', { OMSId })).toBe('Endpoint Not Found');
  // Codes have six digits, so "000" is wrong at any time of day.
  expect(await socket.request('Authenticate2FA', { Code: '000' })).toMatchObject({ Authenticated: false });
  const { SessionToken } = await socket.request('Authenticate2FA', { Code: exchange.control.code('noah') });
  const { AccountId } = await socket.request('GetUserInfo', { OMSId });

  // The names of parameters must be case-insensitive, because the app sends both "OMSId" and "omsId".
  const positions = await socket.request('GetAccountPositions', { omsId: OMSId, accountId: AccountId });
  expect(positions.find((one: { ProductId: number }) => one.ProductId === CAD).Amount).toBe(25000);
  expect(await socket.request('GetAccountPositions', { OMSId, accountId: AccountId - 1 })).toMatchObject({
    result: false,
  });

  // Both subscriptions must come before the order, because only subscribed sockets receive its
  // events.
  await socket.request('SubscribeAccountEvents', { OMSId, AccountId });
  const book: number[][] = await socket.request('SubscribeLevel2', {
    OMSId,
    InstrumentId: BTC_CAD,
    Depth: 50,
  });
  // In a book row, index 6 is the price, index 8 the quantity and index 9 the side, where 1 means
  // sell offers.
  const [, , , , , , ask = 0, , offered = 0] = book.find((row) => row[9] === 1) ?? [];
  const order = { OMSId, AccountId, InstrumentId: BTC_CAD, Side: 0, OrderType: 1, Quantity: '0.001' };
  expect(await socket.request('SendOrder', order)).toMatchObject({ status: 'Accepted' });
  const level = [
    expect.any(Number),
    1,
    expect.any(Number),
    1,
    ask,
    1,
    ask,
    BTC_CAD,
    expect.closeTo(offered - 0.001, 8),
    1,
  ];
  // The purchase changes a single price level, which keeps its price and loses 0.001 of its
  // quantity.
  expect(await socket.event('Level2UpdateEvent')).toEqual([level]);
  expect(await socket.event('OrderStateEvent')).toMatchObject({ OrderState: 'FullyExecuted', Side: 'Buy' });
  const moved = [await socket.event('AccountPositionEvent'), await socket.event('AccountPositionEvent')];
  // The CAD balance falls by the price times 0.001: at a price of 100,000, it would go from 25,000
  // to 24,900.
  expect(moved.map((one) => [one.ProductId, one.Amount])).toEqual([
    [CAD, expect.closeTo(25000 - ask / 1000, 8)],
    [BTC, 0.185998],
  ]);

  const tooMuch = await socket.request('SendOrder', { ...order, Quantity: 5 });
  expect(tooMuch).toMatchObject({ status: 'Rejected', errormsg: 'Not Enough Funds' });
  expect(await socket.event('NewOrderRejectEvent')).toMatchObject({ RejectReason: 'Not_Enough_Funds' });

  // The exchange places this order, but its reply is lost.
  exchange.control.silence('SendOrder');
  // Uses `send`, because `request` would wait forever for the lost reply. The limit price contains
  // a thousands separator, which the exchange must accept.
  socket.send('SendOrder', { ...order, OrderType: 2, LimitPrice: '100,000.5' });
  expect(await socket.event('OrderStateEvent')).toMatchObject({ OrderState: 'Working', Price: 100000.5 });
  exchange.control.restore();
  exchange.control.dropSockets();
  await socket.closed;

  const newSocket = await connect();
  expect(await newSocket.request('WebAuthenticateUser', { SessionToken: '' })).toMatchObject({
    SessionToken: '',
  });
  expect(await newSocket.request('WebAuthenticateUser', { SessionToken })).toMatchObject({ SessionToken });
  // Exactly one order is open: the one whose reply was lost. The first order was executed in full
  // and the second was rejected.
  expect(await newSocket.request('GetOpenOrders', { OMSId, AccountId })).toHaveLength(1);
  await newSocket.request('Logout');
  expect(await newSocket.request('WebAuthenticateUser', { SessionToken })).toMatchObject({
    Authenticated: false,
  });
});

test('sends each event twice, and before the reply to the request that caused it, while `disorder` is on', async () => {
  const socket = await connect();
  await socket.request('AuthenticateUser', { UserName: 'olivia', Password: 'Maple2027!' });
  const { AccountId } = await socket.request('GetUserInfo', { OMSId });
  await socket.request('SubscribeAccountEvents', { OMSId, AccountId });
  exchange.control.disorder();
  const order = { OMSId, AccountId, InstrumentId: BTC_CAD, Side: 0, OrderType: 1, Quantity: '0.001' };
  socket.send('SendOrder', order);
  // The replies are delayed by 400, 60, 250 and 20 ms in turn. Four requests in a row use each
  // delay once and take at least 730 ms, longer than the longest single delay, so the reply to the
  // order has arrived by then.
  for (let count = 0; count < 4; count++) await socket.request('GetUserInfo', { OMSId });
  exchange.control.restore();
  const received = socket.names().filter((name) => name === 'SendOrder' || name === 'OrderTradeEvent');
  expect(received).toEqual(['OrderTradeEvent', 'OrderTradeEvent', 'SendOrder']);
});

test('returns an empty object if the client already has the current web configuration', async () => {
  // Loads the Node.js build of axios explicitly. By default, Jest loads the build for phones, which can't send requests
  // in Node.js.
  const http = jest.requireActual('axios/dist/node/axios.cjs');
  const fetchConfig = async (query = '') => (await http.get(`${exchange.apiUrl}v1/web-config${query}`)).data;
  const config = await fetchConfig();
  // The hash is computed from the configuration as received, so it must still match after the
  // conversion to JSON and back.
  expect(await fetchConfig(`?hash=${configHash(config)}`)).toEqual({});
  expect(await fetchConfig('?hash=another')).toEqual(config);
});

test('creates two-factor codes and device signatures that match known examples', () => {
  // 59,000 ms lies in the second 30-second period, so the code is derived from step 1.
  expect(getCurrentCode('GEZDGNBVGY3TQOJQGEZDGNBVGY3TQOJQ', 59_000)).toBe('287082');
  expect(createSignature('s3cret', '1700000000000', '42', 'key-1')).toBe(
    'bce4e98c9656184b4b0f10211aa226bd4fdab5b77b44ee8e7e86037b168301a2',
  );
});
