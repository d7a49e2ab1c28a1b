/** @jest-environment node */
import { createServer, type IncomingMessage } from 'node:http';
import type { AddressInfo } from 'node:net';
import NetInfo from '@react-native-community/netinfo';
import { crashReports } from '@/platform/crash_reports';
import { waitUntil } from '../../test/wait_until';
import { createRestApi } from './rest_api_service';

interface Call {
  path: string;
  headers: IncomingMessage['headers'];
  body: string;
}

/** A response of the back end. If the status is 0, the back end closes the connection without a response. */
type Reply = [status: number, body?: unknown, contentType?: string];

let calls: Call[];
let answer: (call: Call) => Reply | Promise<Reply>;

const server = createServer(async (request, response) => {
  let body = '';
  for await (const piece of request) body += piece;
  const call = { path: `${request.method} ${request.url}`, headers: request.headers, body };
  calls.push(call);
  const [status, reply, type = 'application/json'] = await answer(call);
  if (!status) return request.socket.destroy();
  response.writeHead(status, { 'content-type': type });
  response.end(reply === undefined ? undefined : JSON.stringify(reply));
});

const token = (exp: unknown, iat?: number) =>
  `e30.${Buffer.from(JSON.stringify({ exp, iat })).toString('base64url')}.s`;
const now = () => Date.now() / 1000;
const NEW = token(now() + 3600);

const signedOut = jest.fn();
let reported: jest.SpyInstance;
let rest: ReturnType<typeof createRestApi>;

beforeAll(() => new Promise<void>((done) => server.listen(0, '127.0.0.1', done)));
afterAll(() => {
  server.closeAllConnections();
  server.close();
});
beforeEach(() => {
  jest.clearAllMocks();
  reported = jest.spyOn(crashReports, 'report').mockImplementation(() => {});
  calls = [];
  answer = () => [200, { done: true }];
  rest = createRestApi(`http://127.0.0.1:${(server.address() as AddressInfo).port}/`);
  rest.connectStores({ signedOut });
  rest.setSessionAPToken('engine token');
});

const failureOf = (call: Promise<unknown>) =>
  call.then(
    () => 'no failure',
    (failure) => failure,
  );

test("replaces the caller's headers with the standard headers and the access token", async () => {
  const options = { headers: { authorization: 'captcha', accept: 'text/html', 'x-own': '1' } };
  await rest.authApi.authSignIn({ token: 'st' } as never, options);
  rest.setToken2(NEW);
  await rest.publicApi.publicGetWebConfig(undefined, options);

  const headers = { accept: 'application/json', 'cache-control': 'no-cache', 'x-own': '1' };
  expect(calls).toEqual([
    {
      path: 'POST /v1/auth/sign-in',
      body: '{"token":"st"}',
      headers: expect.objectContaining({ ...headers, authorization: 'captcha' }),
    },
    {
      path: 'GET /v1/web-config',
      body: '',
      headers: expect.objectContaining({ ...headers, authorization: `Bearer ${NEW}` }),
    },
  ]);
  expect(calls.map((call) => call.headers['content-type'])).toEqual(['application/json', 'application/json']);
});

describe('renews expired access tokens', () => {
  const OLD = token(now() + 900);
  const names = new Map([
    [undefined, 'none'],
    [`Bearer ${OLD}`, 'old'],
    [`Bearer ${NEW}`, 'new'],
  ]);
  const isRenewal = ({ path }: Call) => path === 'POST /v1/auth/refresh';
  const sent = () =>
    calls.map((call) => (isRenewal(call) ? 'renewal' : names.get(call.headers.authorization)));
  const moveMoney = () => rest.assetConverterApi.convertAssets(1, { amount: '5' } as never);

  afterEach(() => jest.restoreAllMocks());
  const pass = (seconds: number) => jest.spyOn(Date, 'now').mockReturnValue(Date.now() + seconds * 1000);

  const renewed: Reply = [200, { accessToken: NEW }];
  const refused: Reply = [401, { error: 'Unauthorized' }];
  const broken: Reply = [503, { error: 'later' }];

  type Case = [
    tokenState: string,
    result: unknown,
    secondsSinceSignIn: number,
    acceptedToken: string,
    renewalResponse: Reply,
    expectedRequests: string,
  ];
  test.each<Case>([
    ['is valid for 90 seconds', 'done', 810, 'old', renewed, 'old'],
    ['expires in 59 seconds', 'done', 841, 'old', renewed, 'old renewal'],
    ["expires in 59 seconds and can't be renewed", 'done', 841, 'old', refused, 'old renewal'],
    ['has expired', 'done', 901, 'new', renewed, 'renewal new'],
    ['has expired and the renewal fails', 'renewal_failed', 901, 'new', broken, 'renewal'],
    ['has expired and the renewal is refused', 'session_ended', 901, 'new', refused, 'renewal'],
    // The token seems valid, but the back end refuses it, because the phone's clock is slow or the token was revoked.
    ['is refused', 'done', 0, 'new', renewed, 'old renewal new'],
    ['is refused and the renewal fails', 'renewal_failed', 0, 'new', broken, 'old renewal'],
    ['is refused and the renewal is refused', 'session_ended', 0, 'new', refused, 'old renewal'],
    ['is refused even after the renewal', 'session_ended', 0, 'none', renewed, 'old renewal new'],
  ])(
    'sends the request, renews the token or ends the session if the access token %s (result: "%s")',
    async (_, result, secondsSinceSignIn, acceptedToken, renewalResponse, expectedRequests) => {
      answer = (call) => {
        if (isRenewal(call)) return renewalResponse;
        return names.get(call.headers.authorization) === acceptedToken ? [200, { done: true }] : refused;
      };
      rest.setToken2(OLD);
      pass(secondsSinceSignIn);
      const reply = await moveMoney().then(
        () => 'done',
        ({ notSent }) => notSent,
      );
      expect(reply).toBe(result);
      expect(signedOut).toHaveBeenCalledTimes(result === 'session_ended' ? 1 : 0);
      if (secondsSinceSignIn === 841) await waitUntil(() => calls.length > 1);
      expect(sent().sort().join(' ')).toBe(expectedRequests.split(' ').sort().join(' '));
    },
  );

  test('renews a short-lived access token in the last quarter of its lifetime', async () => {
    answer = (call) => (isRenewal(call) ? renewed : [200, 1]);
    rest.setToken2(token(now() + 40));
    pass(29);
    await moveMoney();
    expect(sent()).not.toContain('renewal');
    pass(2);
    await moveMoney();
    await moveMoney();
    expect(sent()).toContain('renewal');
    expect(sent().at(-1)).toBe('new');
  });

  test.each(['ahead', 'behind'])(
    "renews the access token before it expires, even if the phone's clock is an hour %s",
    async (way) => {
      const there = now() + (way === 'ahead' ? -3600 : 3600);
      answer = (call) => (isRenewal(call) ? renewed : [200, 1]);
      rest.setToken2(token(there + 900, there));
      pass(839);
      await moveMoney();
      expect(sent()).not.toContain('renewal');
      pass(2);
      await moveMoney();
      await waitUntil(() => sent().includes('renewal'));
    },
  );

  test('renews the access token only once for several concurrent calls', async () => {
    let refuseSlowly = (_: Reply) => {};
    answer = (call) => {
      if (isRenewal(call)) return renewed;
      if (names.get(call.headers.authorization) === 'new') return [200, 1];
      return call.body.includes('slow') ? new Promise((done) => (refuseSlowly = done)) : refused;
    };
    rest.setToken2(OLD);
    const slow = rest.assetConverterApi.convertAssets(1, { slow: true } as never);
    await Promise.all([moveMoney(), moveMoney(), moveMoney()]);
    refuseSlowly(refused);
    expect(await slow).toMatchObject({ status: 200 });
    expect(sent().filter((one) => one === 'renewal')).toHaveLength(1);
    expect(calls.map(({ body }) => body).filter((body) => body.includes('slow'))).toHaveLength(2);
  });

  test('stays signed out if the user signs out while a token is being renewed, and never sends the request that needed the token', async () => {
    answer = () => {
      rest.setToken2('');
      return renewed;
    };
    rest.setToken2('no token');
    expect(await failureOf(moveMoney())).toMatchObject({ notSent: 'session_ended' });
    answer = () => [200, 1];
    await rest.publicApi.publicGetWebConfig();
    expect(sent()).toEqual(['renewal', 'none']);
  });
});

test('signs out only once if the back end refuses the session in several responses', async () => {
  answer = () => [401, { error: 'Unauthorized', errorCode: 'SYS0002' }];
  rest.setToken2(NEW);
  const call = () => failureOf(rest.userApi.userGetUserAndVerificationTicket());
  expect(await Promise.all([call(), call()])).toEqual([
    expect.objectContaining({ notSent: 'session_ended' }),
    expect.objectContaining({ notSent: 'session_ended' }),
  ]);
  expect(signedOut).toHaveBeenCalledTimes(1);
  expect(reported).toHaveBeenCalledTimes(2);
  // Crash reports must not contain tokens.
  expect(JSON.stringify(reported.mock.calls)).not.toMatch(new RegExp(`${NEW}|engine token`));

  // If a request without a token is refused, the session doesn't end.
  const failure = await call();
  expect(Object.keys(failure)).toEqual(['status', 'headers', 'data', 'isLost', 'isUnanswered']);
  expect(failure).toMatchObject({ status: 401, data: { error: 'Unauthorized', errorCode: 'SYS0002' } });
  expect(calls.at(-1)?.headers.authorization).toBeUndefined();
  expect(signedOut).toHaveBeenCalledTimes(1);
});

test.each([[undefined], [''], [false], [0], [null]])(
  'resolves with undefined if a successful response contains %p',
  async (body) => {
    answer = () => [200, body];
    expect(await rest.priceMovementAlertsApi.priceMovementAlertsDelete('1')).toBeUndefined();
  },
);

test.each([
  ['a missing connection', 'http://127.0.0.1:1/'],
  ['a missing response', ''],
])('rejects after %s with an error that contains a message, but not the request', async (_, address) => {
  answer = () => new Promise(() => {});
  const api = address ? createRestApi(address) : rest;
  api.setToken2(NEW);
  const failure = await failureOf(api.assetConverterApi.convertAssets(1, {} as never, { timeout: 100 }));
  expect(failure).toBeInstanceOf(Error);
  expect({ ...failure, message: failure.message }).toEqual({
    message: expect.stringMatching(/./),
    isLost: true,
    isUnanswered: true,
  });
  expect(signedOut).not.toHaveBeenCalled();
});

test.each([
  ['text/html; charset=utf-8', 'Please sign in'],
  ['application/json', '\n<!doctype html><title>Sign in</title>'],
])('treats a successful response as lost if it is a web page (%s: %j)', async (type, page) => {
  answer = () => [200, page, type];
  expect(await failureOf(rest.assetConverterApi.convertAssets(1, {} as never))).toMatchObject({
    isLost: true,
  });
  expect(await failureOf(rest.publicApi.publicGetWebConfig())).toBeInstanceOf(Error);
});

test('sends only GET requests while the phone is offline', async () => {
  const goOffline = () => jest.mocked(NetInfo.fetch).mockResolvedValueOnce({ isConnected: false } as never);
  goOffline();
  const change = await failureOf(rest.assetConverterApi.convertAssets(1, {} as never));
  expect(change).toMatchObject({ notSent: 'offline' });
  goOffline();
  await rest.publicApi.publicGetWebConfig();
  expect(calls.map(({ path }) => path)).toEqual(['GET /v1/web-config']);

  // The access token has expired, and renewing it fails because of the missing connection.
  answer = () => [503];
  rest.setToken2('no token');
  expect(await failureOf(rest.publicApi.publicGetWebConfig())).toMatchObject({ notSent: 'offline' });
});

test('sends all requests while the phone does not know yet whether it is online', async () => {
  jest.mocked(NetInfo.fetch).mockResolvedValueOnce({ isConnected: null } as never);
  await rest.assetConverterApi.convertAssets(1, {} as never);
  expect(calls).toHaveLength(1);
});

test('retries a request without a response only if it is a GET request and has no captcha token', async () => {
  answer = () => new Promise(() => {});
  const soon = { timeout: 50 };
  await failureOf(rest.publicApi.publicGetWebConfig(undefined, soon));
  await failureOf(
    rest.authApi.authGetPublicUserInfo('olivia', { ...soon, headers: { authorization: 'captcha' } }),
  );
  await failureOf(rest.assetConverterApi.convertAssets(1, {} as never, soon));
  expect(calls.map(({ path }) => path)).toEqual([
    'GET /v1/web-config',
    'GET /v1/web-config',
    'GET /v1/auth/user/olivia',
    expect.stringMatching(/^POST .*convert/),
  ]);
});

test.each([
  ['is lost', NEW, 0, 2],
  ['contains an error', NEW, 503, 1],
  ['to the renewal of the access token is lost', 'expired', 0, 2],
  ['to the renewal of the access token contains an error', 'expired', 503, 1],
])(
  'sends a GET request again only if a response is lost: the response %s',
  async (_, accessToken, status, expected) => {
    answer = () => [status];
    rest.setToken2(accessToken);
    await failureOf(rest.publicApi.publicGetWebConfig());
    expect(calls).toHaveLength(expected);
  },
);
