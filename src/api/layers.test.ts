import type { AxiosResponse } from 'axios';
import { BASE_PATH } from './base_api';
import { Configuration, type RequestOptions } from './configuration';
import {
  setApiKeyToObject,
  setBasicAuthToObject,
  setBearerAuthToObject,
  setOAuthToObject,
} from './credentials';
import { createHttpClient } from './http_client';
import { AuthApi, AuthApiFactory } from './operations/auth';
import { CryptoAddressesApi } from './operations/crypto_addresses';
import { MissingDepositsApi } from './operations/missing_deposits';
import { PortfolioApi } from './operations/portfolio';
import { PublicApi } from './operations/public';
import { RecurringPurchasesApi } from './operations/recurring_purchases';
import { StakingApi } from './operations/staking';
import { StatementsApi } from './operations/statements';
import { UserApi } from './operations/user';
import type { UserProfile } from './records/user';

const sent: RequestOptions[] = [];
const http = {
  request: async (options: RequestOptions) => {
    sent.push(options);
    return { data: 'the reply' } as AxiosResponse;
  },
};

const shared = [new Configuration(), 'https://exchange.test/v1', http] as const;
const auth = new AuthApi(...shared);
const addresses = new CryptoAddressesApi(...shared);
const deposits = new MissingDepositsApi(...shared);
const portfolio = new PortfolioApi(...shared);
const open = new PublicApi(...shared);
const purchases = new RecurringPurchasesApi(...shared);
const staking = new StakingApi(...shared);
const statements = new StatementsApi(...shared);
const user = new UserApi(...shared);

const moment = new Date('2024-01-02T03:04:05Z');
// A value that the types forbid, but that a caller could pass nevertheless.
const nothing = null as unknown as undefined;
const missing = undefined as never;

beforeEach(() => {
  sent.length = 0;
});

// Each case has a name, a call, and the expected request: method, address, content type and body.
test.each<[string, () => Promise<unknown>, string]>([
  ['an operation without a query', () => open.publicGetWebConfig(), 'GET /web-config'],
  [
    'a path parameter with special characters',
    () => auth.authGetPublicUserInfo('a b/c?#%$&@é'),
    'GET /auth/user/a%20b%2Fc%3F%23%25%24%26%40%C3%A9',
  ],
  [
    'a path parameter with dots',
    () => open.publicGetProductVersion('Mobile', '1.2.3'),
    'GET /product-version/Mobile/1.2.3',
  ],
  [
    'an empty path parameter',
    () => addresses.cryptoAddressesUnwhitelist(''),
    'POST /user/addresses//unwhitelist',
  ],
  [
    'a list in the query',
    () => staking.stakingGetSubscriptionsQueueState(0, [3, 1, 2]),
    'GET /user/staking/queue-state?accountId=0&ids=3&ids=1&ids=2',
  ],
  [
    'an empty list in the query, which is omitted',
    () => staking.stakingGetSubscriptionsQueueState(5, []),
    'GET /user/staking/queue-state?accountId=5',
  ],
  [
    'null in the query',
    () => portfolio.portfolioGetMobileInfo(5, 7, nothing),
    'GET /user/portfolio/mobile?accountId=5&baseFiatId=7&productId=null',
  ],
  [
    'a date with its time',
    () => purchases.recurringPurchasesGetTickets(0, 100, 5, 360, undefined, moment, 'as it is'),
    'GET /user/recurring-purchases/tickets?page=0&size=100&accountId=5&timezoneOffset=360' +
      '&from=2024-01-02T03%3A04%3A05.000Z&to=as+it+is',
  ],
  [
    'a date without its time, in UTC',
    () => statements.getStatementDailyConfirmation(new Date('2024-03-01T22:00:00-05:00'), 5),
    'GET /user/statements/daily-confirmation?date=2024-03-02&accountId=5',
  ],
  [
    'a query whose order differs from that of the arguments',
    () => statements.getStatementList(0, 10, 5, 'MONTHLY', moment),
    'GET /user/statements/list?page=0&size=10&statementType=MONTHLY&startDate=2024-01-02T03%3A04%3A05.000Z&accountId=5',
  ],
  [
    'a missing body, which becomes an empty record',
    () => auth.authSignIn(),
    'POST /auth/sign-in application/json {}',
  ],
  [
    'a query and a body',
    () => deposits.missingDepositsSubmitInteracETransfer(0, { amount: 1, code: '', email: '', name: '' }),
    'POST /user/missing-deposits/interac?accountId=0 application/json {"amount":1,"code":"","email":"","name":""}',
  ],
  [
    'a string as the body, which is sent unchanged',
    () => user.userCloseAccount('"so" long' as never),
    'POST /user/close-account application/json "so" long',
  ],
  [
    'a body with a different content type than JSON',
    () => user.userCloseAccount('a=1' as never, { headers: { 'Content-Type': 'text/plain' } }),
    'POST /user/close-account text/plain a=1',
  ],
  [
    'a missing body with a different content type than JSON',
    () => auth.authSignIn(undefined, { headers: { 'Content-Type': 'text/plain' } }),
    'POST /auth/sign-in text/plain ',
  ],
])('creates the request for %s', async (_, call, request) => {
  expect(await call()).toEqual({ data: 'the reply' });
  const { method, url, headers, data } = sent[0] ?? {};
  const parts = [
    `${method} ${url?.replace('https://exchange.test/v1', '')}`,
    headers?.['Content-Type'],
    data,
  ];
  expect(parts.filter((part) => part !== undefined).join(' ')).toBe(request);
});

test('sends string bodies unchanged', async () => {
  const bodies: unknown[] = [];
  const client = createHttpClient();
  client.defaults.adapter = async (config) => {
    bodies.push(config.data);
    return { config, status: 200, statusText: '', headers: {}, data: '' };
  };
  const api = new UserApi(undefined, undefined, client);
  for (const text of ['plain', '"quoted"', ' {} ']) await api.userCloseAccount(text as never);
  expect(bodies).toEqual(['plain', '"quoted"', ' {} ']);
});

test.each<[string, () => Promise<unknown>]>([
  [
    'Required parameter id was null or undefined when calling stakingPartialUnstake.',
    () => staking.stakingPartialUnstake(5, missing),
  ],
  [
    'Required parameter email was null or undefined when calling authBusinessesLogin.',
    () => auth.authBusinessesLogin(missing, missing),
  ],
  [
    'Parameter username cannot be ".." when calling authGetPublicUserInfo.',
    () => auth.authGetPublicUserInfo('..'),
  ],
  [
    'Parameter id cannot be "." when calling cryptoAddressesDelete.',
    () => addresses.cryptoAddressesDelete('.'),
  ],
])('rejects invalid arguments without sending a request: %s', async (message, call) => {
  await expect(call()).rejects.toThrow(message);
  expect(sent).toEqual([]);
});

test('an option of a single call overrides the same option in the configuration', async () => {
  const configuration = new Configuration({
    baseOptions: { timeout: 5, headers: { base: '1', both: '1' } },
  });
  await new AuthApi(configuration, 'https://exchange.test', http).authSignIn({} as never, {
    headers: { both: '2', authorization: 'captcha' },
  });
  expect(sent[0]).toMatchObject({ timeout: 5 });
  expect(sent[0]?.headers).toMatchObject({ base: '1', both: '2', authorization: 'captcha' });
});

test('the address in the configuration overrides the address that the client was created with', async () => {
  const configuration = new Configuration({ basePath: 'https://other.test' });
  await new AuthApi(configuration, 'https://exchange.test', http).authSignIn({} as never);
  expect(sent[0]?.url).toBe('https://other.test/auth/sign-in');
});

test('a client that was created without an address uses the development server', async () => {
  await AuthApiFactory(undefined, undefined, http).authSignIn();
  expect(sent[0]?.url).toBe(`${BASE_PATH}/auth/sign-in`);
});

test.each([
  ['Application/JSON ; charset=utf-8', true],
  ['application/vnd.qova+json', true],
  ['application/json-patch+json', true],
  ['application/jsonp', false],
  ['text/plain', false],
  [null, false],
])('for the content type "%s", `isJsonMime` returns %s', (mime, isJson) => {
  expect(new Configuration().isJsonMime(mime)).toBe(isJson);
});

test('sends credentials only if the configuration contains them', async () => {
  const configuration = new Configuration({
    apiKey: async (name) => `key of ${name}`,
    username: 'me',
    accessToken: async (scheme, scopes) => `${scheme} ${scopes}`,
  });
  const target = {};
  for (const settings of [undefined, new Configuration(), configuration]) {
    expect(target).toEqual({});
    await setApiKeyToObject(target, 'x-key', settings);
    await setOAuthToObject(target, 'oauth', ['read', 'write'], settings);
    setBasicAuthToObject(target, settings);
  }
  expect(target).toEqual({
    'x-key': 'key of x-key',
    Authorization: 'Bearer oauth read,write',
    auth: { username: 'me', password: undefined },
  });
  await setBearerAuthToObject(target, new Configuration({ accessToken: 'token' }));
  expect(target).toMatchObject({ Authorization: 'Bearer token' });
});

// Wrong uses of the app's API clients. If the types allow one of them, the type check fails. These functions never run.
void [
  // @ts-expect-error an instrument is missing
  () => user.getAccountComplianceAmount(5),
  // @ts-expect-error ids of accounts are numbers
  () => user.getAccountComplianceAmount('5', 1),
  // @ts-expect-error nothing but request options
  () => user.userGetPendingDeals(1),
  // @ts-expect-error no such policy type
  () => staking.stakingRedeem(1, 5, { policyType: 'SOON' }),
  // @ts-expect-error the reply may have no body
  async () => (await user.userGetUserAndVerificationTicket()).data,
  // @ts-expect-error the back end's own mark never goes back
  (profile: UserProfile) => user.userUpdateAddress(profile.address),
  // @ts-expect-error no such operation
  () => auth.authSignOut(),
];
