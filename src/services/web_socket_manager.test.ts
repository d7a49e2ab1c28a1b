import { GatewayClient, type GatewayMessage } from './web_socket_manager';

class FakeSocket {
  readyState = 0;
  url = 'ws://engine/';
  sent: string[] = [];
  onopen = () => {};
  onclose = (_event: object) => {};
  onerror = (_event: object) => {};
  onmessage = (_event: { data: string }) => {};

  send(text: string) {
    this.sent.push(text);
  }
  close() {
    this.readyState = 2;
  }
  open() {
    this.readyState = 1;
    this.onopen();
  }
  closed() {
    this.readyState = 3;
    this.onclose({ code: 1006 });
  }
  receive(n: string, payload: unknown, { m = 1, i = 0 } = {}) {
    const o = typeof payload === 'string' ? payload : JSON.stringify(payload);
    this.onmessage({ data: JSON.stringify({ m, i, n, o }) });
  }
  /** Answers the last request of this name. */
  reply(n: string, payload: unknown) {
    const request = this.frames.findLast((frame) => frame.n === n);
    this.receive(n, payload, { i: request.i });
  }
  get frames() {
    return this.sent.map((text) => JSON.parse(text));
  }
  get names() {
    return this.frames.map((frame) => `${frame.i} ${frame.n}`);
  }
}

let sockets: FakeSocket[];
let reports: string[];
let gateway: GatewayClient;

beforeEach(() => {
  jest.useFakeTimers();
  sockets = [];
  reports = [];
  const openSocket = () => {
    sockets.push(new FakeSocket());
    return sockets[sockets.length - 1] as unknown as WebSocket;
  };
  gateway = new GatewayClient({ signOut: () => reports.push('signed out') }, openSocket);
  gateway.connectStores({
    socketSession: (isUp) => reports.push(isUp ? 'up' : 'down'),
    positionChanged: ({ ProductId }) => reports.push(`position ${ProductId}`),
  });
});
afterEach(() => jest.useRealTimers());

/** Opens a socket and authenticates, as the session does. */
function connect() {
  gateway.initConnection(() => {
    gateway.request('WebAuthenticateUser', { SessionToken: '' });
  });
  const socket = sockets[sockets.length - 1];
  socket.open();
  socket.reply('WebAuthenticateUser', { Authenticated: false });
  return socket;
}

/** What became of a request so far. */
function outcome(request: Promise<unknown>) {
  const result: { is: unknown } = { is: 'pending' };
  request.then(
    (reply) => {
      result.is = { reply };
    },
    (failure) => {
      result.is = failure;
    },
  );
  return result;
}
const settled = () => jest.advanceTimersByTimeAsync(0);

test('what waits goes out one by one as frames come in, behind the authentication', async () => {
  const early = outcome(gateway.request('GetProducts', { OMSId: 1 }));
  const onOpen = jest.fn(() => {
    gateway.request('WebAuthenticateUser', { SessionToken: 'st' });
  });
  gateway.initConnection(onOpen);
  gateway.request('GetInstruments', {});
  gateway.setHandlers({ onMessage: () => {} });
  const [socket] = sockets;
  expect(socket.sent).toEqual([]);

  socket.open();
  expect(onOpen).toHaveBeenCalledTimes(1);
  expect(socket.sent).toEqual([
    '{"m":0,"i":2,"n":"WebAuthenticateUser","o":"{\\"SessionToken\\":\\"st\\"}"}',
  ]);
  expect(reports).toEqual(['down']);

  socket.reply('WebAuthenticateUser', {});
  expect(socket.names).toEqual(['2 WebAuthenticateUser', '4 GetProducts']);
  expect(reports).toEqual(['down', 'up']);

  gateway.request('GetOMSs', {});
  socket.receive('Level1UpdateEvent', {}, { m: 3 });
  expect(socket.names.slice(2)).toEqual(['6 GetOMSs', '8 GetInstruments']);

  socket.reply('GetProducts', [{ ProductId: 1 }]);
  await settled();
  expect(early.is).toEqual({ reply: [{ ProductId: 1 }] });
});

test.each<[string, unknown, number, unknown]>([
  ['a record', { OrderFee: 1 }, 1, { reply: { OrderFee: 1 } }],
  ['text that is no JSON', 'fine', 1, { reply: 'fine' }],
  ['nothing', 'null', 1, { reply: null }],
  ['an error frame without a refusal', { OrderFee: 1 }, 5, { reply: { OrderFee: 1 } }],
  ['a refusal', { result: false, errormsg: 'No', errorcode: 20 }, 1, { msg: 'No', code: 20 }],
  ['no such endpoint', 'Endpoint Not Found', 1, {}],
])('a request answered with %s', async (_, payload, m, expected) => {
  const socket = connect();
  const request = outcome(gateway.request('GetOrderFee', {}));
  socket.receive('GetOrderFee', payload, { m, i: 4 });
  await settled();
  expect(request.is).toEqual(expected);
});

test('what moves money is sent at once or not at all', async () => {
  const tryAll = () =>
    (['SendOrder', 'CancelReplaceOrder', 'CreateWithdrawTicket'] as const).map((name) =>
      outcome(gateway.request(name, {})),
    );
  const unsent = tryAll();
  gateway.initConnection();
  unsent.push(...tryAll());
  sockets[0].open();
  unsent.push(...tryAll());
  await settled();
  for (const request of unsent) expect(request.is).toEqual({});

  sockets[0].receive('AuthenticateUser', {});
  sockets[0].receive('Level1UpdateEvent', {}, { m: 3 });
  expect(sockets[0].sent).toEqual([]);

  const [order] = tryAll();
  expect(sockets[0].names[0]).toBe('2 SendOrder');
  sockets[0].closed();
  await settled();
  expect(order.is).toEqual({ isLost: true });

  connect();
  expect(sockets[1].names).toEqual(['8 WebAuthenticateUser']);
});

test('a lost socket takes along what was sent; what waits goes out on the next', async () => {
  const first = connect();
  const sent = outcome(gateway.request('GetOpenOrders', {}));
  first.closed();
  const waiting = outcome(gateway.request('GetUserInfo', {}));
  await settled();
  expect([gateway.connected, sent.is, waiting.is]).toEqual([false, { isLost: true }, 'pending']);
  expect(reports).toEqual(['down', 'up', 'down']);

  const second = connect();
  expect(second.names).toEqual(['6 WebAuthenticateUser', '8 GetUserInfo']);
  await jest.advanceTimersByTimeAsync(29_999);
  expect(waiting.is).toBe('pending');
  await jest.advanceTimersByTimeAsync(1);
  expect(waiting.is).toEqual({ isLost: true });
});

test('a socket that was replaced has no say any more', async () => {
  const first = connect();
  first.onerror({ message: 'reset by peer' });
  const second = connect();
  const request = outcome(gateway.request('GetOpenOrders', {}));
  reports = [];

  first.receive('GetOpenOrders', ['stale'], { i: 6 });
  first.receive('Logout', {});
  first.onerror({});
  first.closed();
  await settled();
  expect([gateway.connected, request.is, reports]).toEqual([true, 'pending', []]);

  second.reply('GetOpenOrders', ['fresh']);
  await settled();
  expect(request.is).toEqual({ reply: ['fresh'] });
});

test('signing out ends everything, and the closing of the socket frees the way for the next', async () => {
  const socket = connect();
  const handler = jest.fn();
  gateway.subscribe('orders', handler);
  const sent = outcome(gateway.request('GetOpenOrders', {}));
  const logout = outcome(gateway.request('Logout', {}));
  reports = [];

  socket.reply('Logout', {});
  const waiting = outcome(gateway.request('GetUserInfo', {}));
  await settled();
  expect([sent.is, logout.is, waiting.is]).toEqual([{ isLost: true }, { reply: undefined }, 'pending']);
  expect([socket.readyState, gateway.wS, gateway.connected, reports]).toEqual([
    2,
    null,
    false,
    ['signed out'],
  ]);
  expect(handler).not.toHaveBeenCalled();

  socket.closed();
  expect(reports).toEqual(['signed out', 'down']);

  gateway.reset();
  await settled();
  expect(waiting.is).toEqual({});
  expect(connect().names).toEqual(['2 WebAuthenticateUser']);
});

test('a request that nobody waits for any more is never sent', () => {
  let isWanted = true;
  gateway.request('AuthenticateUser', {}, () => isWanted);
  gateway.request('GetUserInfo', {}, () => true);
  isWanted = false;
  expect(connect().names).toEqual(['2 WebAuthenticateUser', '4 GetUserInfo']);
});

test.each(['before', 'after'])(
  'a connection lost %s a sign-out ends it, and the next session stays',
  async (when) => {
    const first = connect();
    if (when === 'before') first.closed();
    outcome(gateway.request('GetOpenOrders', {}));
    const logout = outcome(gateway.request('Logout', {}));
    if (when === 'after') first.closed();
    await settled();
    expect([logout.is, reports.at(-1)]).toEqual([{ reply: undefined }, 'signed out']);

    const next = connect();
    next.receive('Level1UpdateEvent', {}, { m: 3 });
    expect(next.names).toEqual(['2 WebAuthenticateUser']);
  },
);

test('an engine that no longer knows the session signs out once', () => {
  const unknown = () => sockets[sockets.length - 1].receive('GetOpenOrders', 'Endpoint Not Found');
  const signOuts = () => reports.filter((report) => report === 'signed out').length;

  connect();
  unknown();
  jest.advanceTimersByTime(900);
  unknown();
  expect(signOuts()).toBe(0);
  jest.advanceTimersByTime(100);
  expect(signOuts()).toBe(1);

  connect();
  unknown();
  jest.advanceTimersByTime(4999);
  unknown();
  jest.advanceTimersByTime(1);
  expect(signOuts()).toBe(1);
  unknown();
  jest.advanceTimersByTime(1000);
  expect(signOuts()).toBe(2);
});

test('every listener hears every frame, whatever the others do', () => {
  const socket = connect();
  const heard: string[] = [];
  const listen =
    (who: string) =>
    ({ method }: GatewayMessage) =>
      heard.push(`${who} ${method}`);
  const release = gateway.subscribe('a', ({ data }) => listen('replaced')(data));
  gateway.subscribe('b', () => {
    throw new Error('a fault in a screen');
  });
  gateway.subscribe('a', ({ data }) => listen('a')(data));
  release();
  const leave = gateway.setHandlers({ onMessage: listen('last screen') });
  gateway.setHandlers({ onMessage: listen('screen') });
  leave();

  socket.onmessage({ data: '<html>' });
  socket.onmessage({ data: 'null' });
  socket.receive('AccountPositionEvent', { ProductId: 3 }, { m: 3 });
  expect(heard).toEqual(['a AccountPositionEvent', 'screen AccountPositionEvent']);
  expect(reports).toContain('position 3');

  gateway.unsubscribe('a');
  gateway.clearHandlers();
  socket.receive('OrderStateEvent', {}, { m: 3 });
  expect(heard).toHaveLength(2);
});
