/** @jest-environment node */
import { createServer, type IncomingMessage } from 'node:http';
import type { AddressInfo } from 'node:net';
import { crashReports } from '@/platform/crash_reports';
import { createRestApi } from './rest_api_service';

interface Call {
  path: string;
  headers: IncomingMessage['headers'];
  body: string;
}

type Reply = [status: number, body?: unknown];

let calls: Call[];
let answer: (call: Call) => Reply | Promise<Reply>;

const server = createServer(async (request, response) => {
  let body = '';
  for await (const piece of request) body += piece;
  const call = { path: `${request.method} ${request.url}`, headers: request.headers, body };
  calls.push(call);
  const [status, reply] = await answer(call);
  response.writeHead(status, { 'content-type': 'application/json' });
  response.end(reply === undefined ? undefined : JSON.stringify(reply));
});

const token = (exp: unknown) => `e30.${Buffer.from(JSON.stringify({ exp })).toString('base64url')}.s`;
const now = () => Date.now() / 1000;
const EXPIRED = token(now() - 1);
const FRESH = token(now() + 600);

const signedOut = jest.fn();
const reported = jest.spyOn(crashReports, 'report').mockImplementation(() => {});
let rest: ReturnType<typeof createRestApi>;

beforeAll(() => new Promise<void>((done) => server.listen(0, '127.0.0.1', done)));
afterAll(() => {
  server.closeAllConnections();
  server.close();
});
beforeEach(() => {
  jest.clearAllMocks();
  calls = [];
  answer = () => [200, { done: true }];
  rest = createRestApi(`http://127.0.0.1:${(server.address() as AddressInfo).port}/`);
  rest.connectStores({ signedOut });
  rest.setSessionAPToken('engine token');
});

const sentTokens = () => calls.map(({ path, headers }) => [path.split('/').at(-1), headers.authorization]);
const failureOf = (call: Promise<unknown>) =>
  call.then(
    () => 'no failure',
    (failure) => failure,
  );

test('lays its headers over those of the caller, and the token only when there is one', async () => {
  const options = { headers: { authorization: 'captcha', accept: 'text/html', 'x-own': '1' } };
  await rest.authApi.authSignIn({ token: 'st' } as never, options);
  rest.setToken2(FRESH);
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
      headers: expect.objectContaining({ ...headers, authorization: `Bearer ${FRESH}` }),
    },
  ]);
  expect(calls.map((call) => call.headers['content-type'])).toEqual(['application/json', 'application/json']);
});

test.each([
  ['has run out', EXPIRED],
  ['can not be read', 'no token'],
])('three calls with a token that %s share one renewal', async (_, old) => {
  answer = ({ path }) => [200, path.endsWith('refresh') ? { accessToken: FRESH } : { done: true }];
  rest.setToken2(old);
  const get = () => rest.userApi.userGetUserAndVerificationTicket();
  const replies = await Promise.all([get(), get(), get()]);

  expect(replies.map((reply) => reply?.data)).toEqual(Array(3).fill({ done: true }));
  const sent = ['user', `Bearer ${FRESH}`];
  expect(sentTokens()).toEqual([['refresh', undefined], sent, sent, sent]);
  expect(calls[0].body).toBe('{"token":"engine token"}');
});

test('a renewal that failed is tried again by the next call', async () => {
  let renewal: Reply = [503, { error: 'later' }];
  answer = ({ path }) => (path.endsWith('refresh') ? renewal : [200, 1]);
  rest.setToken2(EXPIRED);
  await rest.userApi.userGetUserAndVerificationTicket();
  renewal = [200, { accessToken: FRESH }];
  await rest.userApi.userGetUserAndVerificationTicket();

  expect(sentTokens()).toEqual([
    ['refresh', undefined],
    ['user', `Bearer ${EXPIRED}`],
    ['refresh', undefined],
    ['user', `Bearer ${FRESH}`],
  ]);
  expect(reported).toHaveBeenCalledTimes(1);
});

test('whoever signs out during a renewal stays signed out, and the call is not sent', async () => {
  answer = () => {
    rest.setToken2('');
    return [200, { accessToken: FRESH }];
  };
  rest.setToken2(EXPIRED);
  expect(await failureOf(rest.userApi.userGetUserAndVerificationTicket())).toBeInstanceOf(Error);
  answer = () => [200, 1];
  await rest.publicApi.publicGetWebConfig();
  expect(sentTokens()).toEqual([
    ['refresh', undefined],
    ['web-config', undefined],
  ]);
});

test('a refused token signs out once, and the caller gets the reply without the request', async () => {
  answer = () => [401, { error: 'Unauthorized', errorCode: 'SYS0002' }];
  rest.setToken2(FRESH);
  const call = () => failureOf(rest.userApi.userGetUserAndVerificationTicket());
  const failures = await Promise.all([call(), call()]);

  for (const failure of failures) {
    expect(Object.keys(failure)).toEqual(['status', 'headers', 'data']);
    expect(failure).toMatchObject({ status: 401, data: { error: 'Unauthorized', errorCode: 'SYS0002' } });
  }
  expect(signedOut).toHaveBeenCalledTimes(1);
  expect(reported).toHaveBeenCalledTimes(2);
  expect(JSON.stringify(reported.mock.calls)).not.toContain(FRESH);

  answer = () => [400, { error: 'Invalid recaptcha' }];
  expect(await failureOf(rest.authApi.authSignIn())).toMatchObject({ status: 400 });
  expect(calls.at(-1)?.headers.authorization).toBeUndefined();
  expect(signedOut).toHaveBeenCalledTimes(1);
});

test.each([[undefined], [''], [false], [0], [null]])(
  'a success that says %p resolves with nothing',
  async (body) => {
    answer = () => [200, body];
    expect(await rest.priceMovementAlertsApi.priceMovementAlertsDelete('1')).toBeUndefined();
  },
);

test.each([
  ['offline', 'http://127.0.0.1:1/'],
  ['never answered', ''],
])('%s: the caller gets a message and a code, and nothing of the request', async (_, address) => {
  answer = () => new Promise(() => {});
  const api = address ? createRestApi(address) : rest;
  api.setToken2(FRESH);
  const failure = await failureOf(api.assetConverterApi.convertAssets(1, {} as never, { timeout: 100 }));
  expect(failure).toBeInstanceOf(Error);
  expect({ ...failure, message: failure.message }).toEqual({
    message: expect.stringMatching(/./),
    code: expect.stringMatching(/^ECONN/),
  });
  expect(signedOut).not.toHaveBeenCalled();
});
