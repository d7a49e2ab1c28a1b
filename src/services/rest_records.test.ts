import { i18n } from '@/translations';
import { fetchAddressBook } from './address_book';
import { fetchBankAccounts } from './bank_accounts';
import { failureText } from './failure_text';
import { fetchMarkets } from './fetch_markets';
import { parsePortfolioPoint, parseStakingPoint, parseWalletRow } from './portfolio_records';
import { fetchPriceAlerts } from './price_alerts';
import { RestApiService } from './rest_api_service';
import {
  parseRedemptionTerms,
  parseStakingPlan,
  parseStakingStatistics,
  parseStakingSubscription,
} from './staking/staking_records';
import { fetchRecurringInstruments } from './trading/recurring_instruments';
import { fetchTrustedContacts } from './trusted_contacts';

const {
  bankAccountsApi,
  cryptoAddressesApi,
  marketsApi,
  priceMovementAlertsApi,
  recurringPurchasesApi,
  trustedContactsApi,
} = RestApiService;
const alert = { _id: 'a', instrumentSymbol: 'BTCCAD', condition: { type: 'PRICE_LESS_THAN', value: 5 } };
const MAX = Number.POSITIVE_INFINITY;

/** Mocks the response of an API call. */
const mockResponse = (api: object, method: string, data?: unknown) =>
  jest.spyOn(api as Record<string, () => Promise<unknown>>, method).mockResolvedValue(data && { data });

test.each([
  [
    'priceMovementAlertsGet',
    priceMovementAlertsApi,
    fetchPriceAlerts,
    [alert, alert, { ...alert, _id: 'b', condition: undefined }, { ...alert, instrumentSymbol: '' }],
    [{ ...alert, createdAt: '' }],
  ],
  [
    'cryptoAddressesGet',
    cryptoAddressesApi,
    fetchAddressBook,
    [{ _id: 'a', productId: '1', accountProviderId: '7', tag: 12345 }, { _id: 'b' }],
    [{ _id: 'a', productId: 1, accountProviderId: 7, address: '', tag: '12345' }],
  ],
  [
    'getUserTrustedContacts',
    trustedContactsApi,
    fetchTrustedContacts,
    [{ _id: 'a', firstName: 'Ada' }, {}],
    [{ _id: 'a', firstName: 'Ada', lastName: '', email: '' }],
  ],
  [
    'recurringPurchasesGetInstrumentConfigs',
    recurringPurchasesApi,
    fetchRecurringInstruments,
    [{ instrumentId: '1' }, { minAmount: 5 }],
    [{ instrumentId: 1, minAmount: 0, maxAmount: MAX }],
  ],
  [
    'marketsGetMarketsForMobileApp',
    marketsApi,
    fetchMarkets,
    [{ instrumentId: '1', price: '5.5', weeklyChartData: ['5', null] }, {}],
    [{ instrumentId: 1, price: 5.5, weeklyChartData: [5] }],
  ],
] as const)(
  'leaves out only unusable records from the response to %s',
  async (method, api, read, sent, expected) => {
    mockResponse(api, method, sent);
    expect(await read()).toMatchObject(expected);
    expect(await read()).toHaveLength(expected.length);
  },
);

test('rejects a response in which all records are invalid, instead of returning an empty list', async () => {
  mockResponse(priceMovementAlertsApi, 'priceMovementAlertsGet', [{}]);
  const failure = await fetchPriceAlerts().catch((error) => error);
  expect(i18n.t(failureText(failure))).toMatch('Something went wrong');
  mockResponse(priceMovementAlertsApi, 'priceMovementAlertsGet');
  expect(await fetchPriceAlerts()).toEqual([]);
});

test('accepts a list that contains only a record of an unsupported kind', async () => {
  const foreign = { _id: 'a', type: 'WIRE_TRANSFER', accountNumber: 4417 };
  mockResponse(bankAccountsApi, 'bankAccountsGet', [foreign]);
  expect(await fetchBankAccounts()).toEqual([{ ...foreign, accountNumber: undefined }]);
  mockResponse(cryptoAddressesApi, 'cryptoAddressesGet', [{ _id: 'a', name: 'Ada' }]);
  expect(await fetchAddressBook()).toEqual([]);
});

const planWithoutYield = {
  id: '3',
  productId: '7',
  redemptionPolicies: [{}, { type: 'NORMAL', cooldown: '3' }],
};

test('keeps staking records with missing fields', () => {
  const plan = planWithoutYield;
  expect(parseStakingSubscription({ id: '1', plan: { ...plan } })).toMatchObject({
    id: 1,
    plan: { id: 3, productId: 7, apy: '', redemptionPolicies: [{ type: 'NORMAL', cooldown: 3 }] },
    amount: '',
    pendingAmount: 0,
    createdAt: '',
  });
  expect(parseStakingSubscription({ plan, amount: '1.5' })).toMatchObject({ plan: undefined, amount: '1.5' });
  expect(parseStakingPlan({ id: 3, productId: 7, apy: 5 })).toMatchObject({ redemptionPolicies: [] });
  expect(parseStakingStatistics({ productId: 7 })).toMatchObject({
    stakingAmount: '',
    pendingAmountNotional: 0,
  });
});

test('rejects a staking plan without a yield', () => {
  expect(() => parseStakingPlan({ ...planWithoutYield })).toThrow();
});

test.each([
  { totalAmount: '10', totalStakingAmount: '10' },
  { totalAmount: '10', penaltyAmount: '1', penalty: '10' },
])('accepts the redemption terms %j', (terms) => {
  expect(parseRedemptionTerms({ ...terms })).toMatchObject(terms);
});

test.each([
  [{ totalAmount: '10', penalty: 10 }],
  [{ totalAmount: 'ten', penaltyAmount: 'one', penalty: 10 }],
  [undefined],
])('rejects the redemption terms %j without reporting a connection problem', (terms) => {
  let failure: unknown;
  try {
    parseRedemptionTerms(terms);
  } catch (error) {
    failure = error;
  }
  expect(failureText(failure)).toBe('personal_information:error');
});

test('adds up the values in the points of the portfolio and staking charts, even if they arrive as strings', () => {
  const entries = [
    [1, '1.5', 30, 'CAD'],
    [2, 2, '40', 'CAD'],
  ];
  expect(parsePortfolioPoint([1, entries])).toEqual([1, 3.5]);
  expect(parseStakingPoint([1, entries])).toEqual([1, 70]);
  expect(() => parsePortfolioPoint([1, [[1, null]]])).toThrow();
  expect(parseWalletRow({ productId: '1', priceCharts: [[], [['1', '5']]] })).toMatchObject({
    productId: 1,
    priceCharts: [[], [[1, 5]]],
  });
});
