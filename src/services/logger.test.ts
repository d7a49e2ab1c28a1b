import { MAIN_CONFIG } from '@/config/main_config';
import { crashReports } from '@/platform/crash_reports';
import { Logger } from './logger';

const report = jest.spyOn(crashReports, 'report').mockImplementation(() => {});
const print = jest.spyOn(console, 'log').mockImplementation(() => {});

beforeEach(() => {
  MAIN_CONFIG.ENABLE_LOGS = true;
  MAIN_CONFIG.ENABLE_SOCKETS_LOGS = true;
});
afterEach(() => jest.clearAllMocks());

/** Returns everything that was written to the console and to crash reports. */
const written = () => JSON.stringify([print.mock.calls, report.mock.calls]);

const S = 'hunter2-Secret';
const frame = (n: string, o: object) => ({ m: 0, i: 2, n, o: JSON.stringify(o) });
const withCause = new Error('outer', { cause: new Error(`refused: {"SessionToken":"${S}"}`) });

test.each<[string, unknown]>([
  ['sign-in', { UserName: 'ann', Password: S }],
  ['sign-in message to the gateway', frame('AuthenticateUser', { UserName: 'ann', Password: S })],
  ['gateway message as a string', JSON.stringify(frame('AuthenticateUser', { APIKey: S, Signature: S }))],
  ['two-factor code', frame('Authenticate2FA', { Code: S })],
  ['withdrawal with a code', { TfaType: 'Google', TFaCode: S, payload: '{"Amount":1}' }],
  ['new two-factor key', { ManualCode: S }],
  ['codes from an email or a text message', { phoneCode: S, mfa_code: S, code: S }],
  ['stored keys', [{ deviceId: '1', apiKey: S, apiSecret: S }]],
  ['tokens', new Map([['accessToken', { value: S }]])],
  ['request headers', { headers: { 'x-own': S } }],
  ['failed call of the HTTP client', Object.assign(new Error('401'), { config: { data: S }, request: S })],
  ['request with its body', { url: '/auth/sign-in', data: S }],
  ['address with a query', `GET https://api.example/v1/auth/login?email=ann&x=${S} failed`],
  ['relative address with a query', `/auth/login?x=${S}`],
  ['bearer token in a sentence', `sent authorization: Bearer ${S}`],
  ['JSON inside a sentence', `Unexpected reply {"a":"b","Password" : "x ${S}"}`],
  ['JSON in a cut JSON string', `{"n":"AuthenticateUser","o":"{\\"a\\":1,\\"Password\\":\\"x ${S}\\"`],
  ['form text', `grant=x&password=${S}`],
  ['error with a cause', withCause],
])('never logs secrets: %s', (_, value) => {
  Logger.log('what happened', value);
  Logger.socketLog('what happened', value);
  Logger.error('what happened', value);

  expect(written()).toContain('what happened');
  expect(written()).not.toContain(S);
});

test('keeps error codes, messages and stacks in crash reports', () => {
  class Refused extends Error {
    name = 'Refused';
    status = 400;
  }
  const cases: [unknown, unknown][] = [
    [
      { msg: 'Not enough funds', code: 104 },
      { msg: 'Not enough funds', code: 104 },
    ],
    [
      { result: false, errorcode: 20, errormsg: 'No' },
      { result: false, errorcode: 20, errormsg: 'No' },
    ],
    [
      { Use2FA: true, SessionToken: '' },
      { Use2FA: true, SessionToken: '' },
    ],
    [
      { status: 400, data: { errorCode: 'AUTH001' } },
      { status: 400, data: { errorCode: 'AUTH001' } },
    ],
    [new Refused('Bad'), expect.objectContaining({ name: 'Refused', message: 'Bad', status: 400 })],
    [new Refused('Bad'), expect.objectContaining({ stack: expect.stringContaining('logger.test') })],
  ];
  for (const [given, expected] of cases) {
    Logger.error(given);
    expect(JSON.parse(report.mock.lastCall?.[0] ?? '')).toEqual([expected]);
  }
});

test('creates a crash report of limited size from values of any type', () => {
  const circle: Record<string, unknown> = { name: 'circle' };
  circle.self = circle;
  const trap = {
    get field() {
      throw new Error('no');
    },
    next: 'still there',
  };
  const closed = new Proxy(
    {},
    {
      ownKeys() {
        throw new Error('no');
      },
    },
  );
  let deep: unknown = 'end';
  for (let i = 0; i < 50_000; i++) deep = { deep };
  const strange = [
    circle,
    trap,
    closed,
    10n,
    Symbol('s'),
    () => 1,
    undefined,
    Number.NaN,
    new Date(Number.NaN),
  ];

  Logger.error(...strange);
  expect(report.mock.lastCall?.[0]).toContain('still there');

  const huge = [
    'x'.repeat(5_000_000),
    Array(1_000_000).fill('row'),
    new Uint8Array(5_000_000),
    deep,
    '/'.repeat(90_000),
  ];
  for (const value of huge) {
    Logger.error(value);
    expect(report.mock.lastCall?.[0].length).toBeLessThan(100_000);
  }
  expect(report).toHaveBeenCalledTimes(1 + huge.length);

  report.mockImplementationOnce(() => {
    throw new Error('reporter is down');
  });
  expect(() => Logger.error('x')).not.toThrow();
});

test('reports the same failure only once, even if a request is retried', () => {
  for (const status of [502, 502, 503, 502]) Logger.error('GET /orders', { status });
  expect(report).toHaveBeenCalledTimes(2);
});

test('prints only the types of logs that are enabled, but always reports errors', () => {
  Logger.socketLog('On message', { method: 'SubscribeLevel2' }, { n: 'Level2UpdateEvent' });
  expect(print.mock.lastCall?.[0]).toBe('Level2UpdateEvent');

  print.mockClear();
  MAIN_CONFIG.ENABLE_LOGS = false;
  MAIN_CONFIG.ENABLE_SOCKETS_LOGS = false;
  Logger.log('a');
  Logger.socketLog('b');
  Logger.error('c');
  expect(print).not.toHaveBeenCalled();
  expect(report.mock.calls).toEqual([['["c"]']]);
});
