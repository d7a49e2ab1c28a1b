/*
 * Feeds raw engine payloads to `parsePayload` under a method or event name and checks what comes
 * back: converted records, `INVALID_PAYLOAD`, or a refusal left as it was. List replies mostly go
 * through `read`, which wraps the given records in an array. The products are set once for all
 * tests, because position records are completed from them.
 */
import { QOVA_CONFIG } from '@/config/qova_config';
import type { ProductConfig } from '@/config/web_config';
import { parsePayload } from './engine_parsers';
import { INVALID_PAYLOAD } from './engine_request';

/**
 * The cast hides that `parsePayload` can also return `INVALID_PAYLOAD`, so this helper suits only
 * lists in which at least one record is valid.
 */
const read = (name: string, ...records: unknown[]) =>
  parsePayload(name, records) as Record<string, unknown>[];

// Links id 1 to BTC, so that a position with only the id gets its symbol, and one with only the
// symbol gets its id.
beforeAll(() => QOVA_CONFIG.setProducts([{ productId: 1, symbol: 'BTC' } as ProductConfig]));

// Each row holds a method, a raw record and the fields expected from it. The same number can mean
// different things: status 8 is `Pending2Fa` for a withdrawal, but `Confirmed` for a deposit.
test.each([
  [
    'GetAccountPositions',
    { ProductId: '1', Amount: '2.5' },
    { ProductId: 1, ProductSymbol: 'BTC', Amount: 2.5, Hold: 0 },
  ],
  ['GetAccountPositions', { ProductSymbol: 'BTC', Amount: null }, { ProductId: 1, Amount: undefined }],
  [
    'GetOpenOrders',
    { OrderId: 7, Side: 1, OrderType: '3', OrderState: 'Working' },
    { Side: 'Sell', OrderType: 'StopMarket', OrderState: 'Working' },
  ],
  ['GetOpenOrders', { OrderId: 7, OrderType: 'Stop' }, { OrderType: 'StopMarket' }],
  [
    'GetOpenOrders',
    { OrderId: 7, Side: null, OrderType: 'Newest', InstrumentId: 3 },
    { Side: 'Unknown', OrderType: 'Unknown', Instrument: 3, OrigOrderId: 7 },
  ],
  [
    'GetAccountTrades',
    { Side: 0, Quantity: '1', Price: 2, TradeTimeMS: '2027-01-15T12:00:00Z' },
    { Side: 'Buy', Quantity: 1, TradeTimeMS: Date.UTC(2027, 0, 15, 12) },
  ],
  ['GetWithdrawTickets', { Status: 8, RequestCode: 'a' }, { Status: 'Pending2Fa', CreatedTimestamp: 0 }],
  ['GetDepositTickets', { Status: 8, Amount: 1 }, { Status: 'Confirmed' }],
  ['GetDepositTickets', { Status: 'Newest', Amount: 1 }, { Status: 'Newest', AssetName: '' }],
  [
    'GetAccountTransactions',
    { TransactionType: 104, ReferenceType: 4, CR: 1 },
    { TransactionType: '104', ReferenceType: 'Transfer', CR: 1, DR: 0 },
  ],
  [
    'GetAccountTransactions',
    { TransactionType: 'StakingReward', DR: 0, CR: 0 },
    { TransactionType: '104', DR: 0 },
  ],
])('parses a "%s" record: %j', (name, sent, expected) => {
  expect(read(name, sent)).toMatchObject([expected]);
});

test.each([
  ['GetOpenOrders', { Quantity: 1 }],
  ['GetAccountTrades', { Side: 'Buy', Price: 1 }],
  ['GetAccountTrades', { Quantity: 1, Price: 1 }],
  ['GetAccountTransactions', { CR: 0 }],
  ['GetDepositTickets', { Status: 'New' }],
  ['GetLevel1Summary', '{"InstrumentId":'],
  ['SubscribeLevel2', [1, 2, 3]],
])('rejects a "%s" reply whose only record is invalid: %j', (name, record) => {
  // `toBe` checks for the shared object itself, because `EngineRequest.settle` recognises an
  // invalid payload by identity.
  expect(parsePayload(name, [record])).toBe(INVALID_PAYLOAD);
});

test('removes invalid and repeated records from a list that the engine sends all at once', () => {
  const [first, second] = [{ OrderId: 1 }, { OrderId: 2 }];
  // The spread makes a new object with the same `OrderId`, so the repeat can't be found by object
  // identity.
  expect(read('GetOpenOrders', first, null, second, { ...first }).map(({ OrderId }) => OrderId)).toEqual([
    1, 2,
  ]);
});

test('replaces invalid records with undefined in a list that the engine sends in several parts', () => {
  const [first, second] = [{ OrderId: 1 }, { OrderId: 2 }];
  // To request the next part of the order history, the app counts all received records, including invalid ones.
  expect(read('GetOrderHistory', first, null, second)).toMatchObject([first, undefined, second]);
});

test('accepts an empty list of open orders from the engine', () => {
  // An empty list is a valid answer, unlike a list in which no record can be parsed.
  expect(parsePayload('GetOpenOrders', [])).toEqual([]);
});

test("returns the engine's refusal of a request unchanged", () => {
  const refusal = { result: false, errormsg: 'No' };
  expect(parsePayload('GetOpenOrders', refusal)).toBe(refusal);
});

test("marks a reply or event as invalid if its payload can't be parsed", () => {
  // `null` isn't a refusal, so it reaches the list parser and fails there.
  expect(parsePayload('GetOpenOrders', null)).toBe(INVALID_PAYLOAD);
  expect(parsePayload('OrderStateEvent', {})).toBe(INVALID_PAYLOAD);
});

test.each([
  ['SendOrder', { status: 'Accepted', errormsg: '' }, { status: 'Accepted' }],
  [
    'SendOrder',
    { status: 'Rejected', errormsg: 'Not_Enough_Funds' },
    { status: 'Rejected', errormsg: 'Not Enough Funds' },
  ],
  ['CancelReplaceOrder', 'Not enough funds', { status: 'Rejected', errormsg: 'Not enough funds' }],
  ['CreateWithdrawTicket', { result: true }, { result: true }],
  ['CreateWithdrawTicket', { TFaAuthenticated: false }, { TFaAuthenticated: false }],
])('parses the reply to "%s": %j', (name, reply, expected) => {
  expect(parsePayload(name, reply)).toMatchObject(expected);
});

test('converts account ids from strings to numbers in every reply', () => {
  expect(parsePayload('AuthenticateUser', { User: { AccountId: '7' } })).toMatchObject({
    User: { AccountId: 7 },
  });
  expect(parsePayload('GetUserInfo', { AccountId: '7' })).toEqual({ AccountId: 7 });
  // The text '7' and the number 7 are the same account, so one id remains, and `null` is dropped.
  expect(read('GetUserAccounts', '7', 7, null)).toEqual([7]);
});
