/*
 * Checks the conversion between the engine's payloads and records through the public functions and
 * real message classes. The first table runs each payload through `transformResponse` and then
 * passes the result to `toWire`, so one row covers both directions. The later tests cover
 * enumerations, lists and fields with JSON text, where invalid input has a different result for
 * each kind of field.
 */
import {
  AccountFee,
  CreateDepositTicketRequest,
  DepositInfo,
  DepositTicket,
  GetAccountProvidersResponse,
  UserInfo,
  WithdrawTicket,
} from './back_office';
import { GetLevel2SnapshotRequest, OpenOrder, toWire, transformResponse } from './index';

/**
 * Includes milliseconds because `toISOString` writes them. Without them, the written dates would
 * differ from this string.
 */
const created = '2026-03-04T05:06:07.000Z';

// A row without `written` expects to get its payload back exactly. The others state what changes,
// for example "Sell" is read as 1 and is also written as 1.
test.each([
  {
    what: 'renamed keys, including those of nested records',
    type: GetAccountProvidersResponse,
    payload: {
      errormsg: null,
      AccountProviderInfos: [{ OMSId: 1, BalanceConfigProfile: { IsEnabled: true } }, { Config: '{}' }],
    },
    record: {
      errorMessage: null,
      accountProviderInfos: [{ omsId: 1, balanceConfigProfile: { isEnabled: true } }, { config: '{}' }],
    },
  },
  {
    what: 'enumeration members that are sent by name or by number',
    type: OpenOrder,
    payload: { Side: 'Sell', OrderType: 2 },
    record: { side: 1, orderType: 2 },
    written: { Side: 1, OrderType: 2 },
  },
  {
    what: 'a default value for a missing field',
    type: GetLevel2SnapshotRequest,
    payload: { OMSId: 1 },
    record: { omsId: 1, depth: 100 },
    written: { OMSId: 1, Depth: 100 },
  },
  {
    what: 'numbers and booleans that arrive as strings',
    type: AccountFee,
    payload: { AccountId: '7', IsActive: 'False', FeeAmt: '0.25' },
    record: { accountId: 7, isActive: false, feeAmount: 0.25 },
    written: { AccountId: 7, IsActive: false, FeeAmt: 0.25 },
  },
  {
    what: 'empty and null fields, which are omitted',
    type: AccountFee,
    payload: { IsActive: '', FeeAmt: null },
    record: {},
    written: {},
  },
  {
    what: 'dates',
    type: UserInfo,
    payload: { DateTimeCreated: created, LockedTime: Date.parse(created), PendingCodeTime: 'never' },
    record: { dateTimeCreated: new Date(created), lockedTime: new Date(created) },
    written: { DateTimeCreated: created, LockedTime: created },
  },
  {
    what: 'undeclared keys, except those that would overwrite a declared field',
    type: OpenOrder,
    payload: JSON.parse('{ "OrderId": 5, "NewKey": [1], "price": 9, "__proto__": { "side": 1 } }'),
    record: { orderId: 5, NewKey: [1] },
    written: { OrderId: 5, NewKey: [1] },
  },
])('converts a payload to a record and back: $what', ({ type, payload, record, written = payload }) => {
  const read = transformResponse<object>(type, payload);
  expect(read).toBeInstanceOf(type);
  // `toEqual` ignores properties that are undefined, so this doesn't prove that a key is absent.
  expect({ ...read }).toEqual(record);
  expect(toWire<object>(type, read)).toEqual(written);
});

// Null and "" count as 0, which is the member `Unknown`. Names must match by case, so "working"
// finds nothing, and neither does 9, which has no member.
test.each([
  ['Working', 1],
  ['1', 1],
  [' 1 ', 1],
  [1, 1],
  [null, 0],
  ['', 0],
  ['working', undefined],
  [9, undefined],
  [undefined, undefined],
])('parses the order state %p as %p', (OrderState, expected) => {
  expect(transformResponse(OpenOrder, { OrderState }).orderState).toBe(expected);
});

// "Stop" is not a member of `OrderType`, so only that field is dropped. "Buy" becomes 0 and must
// survive, because conversion omits undefined values, not all falsy ones.
test('keeps the other fields of an open order if its type is unknown', () => {
  const payload = { OrderId: 8, OrderType: 'Stop', Side: 'Buy', Price: 0.5, Instrument: 3 };
  // A list of payloads gives a list of records in the same order, so this skips order 7.
  const [, order] = transformResponse(OpenOrder, [{ OrderId: 7 }, payload]);
  // Comparing entries reveals a key that is present with an undefined value, and sorting makes the
  // order of the field table irrelevant.
  expect(Object.entries(order ?? {}).sort()).toEqual([
    ['instrument', 3],
    ['orderId', 8],
    ['price', 0.5],
    ['side', 0],
  ]);
});

describe('converts fields that contain JSON strings to records and back', () => {
  const info = { TXId: 'ab' };

  // In the second row, `DepositInfo` is an object instead of a string. It can't be parsed, so the
  // record is empty. In a list, such elements are kept as they are.
  test.each([
    [DepositTicket, {}, { depositInfo: {}, comments: [] }],
    [DepositTicket, { DepositInfo: info, Comments: null }, { depositInfo: {}, comments: [] }],
    [
      DepositTicket,
      { DepositInfo: JSON.stringify(info), Comments: ['{"Text":"late"}', { Text: 'later' }, 'latest'] },
      { depositInfo: { txId: 'ab' }, comments: [{ Text: 'late' }, { Text: 'later' }, 'latest'] },
    ],
    [WithdrawTicket, {}, { templateForm: {}, withdrawTransactionDetails: null, comments: [] }],
    [
      WithdrawTicket,
      { TemplateForm: '{"Withdraw Method":"EFT","Else":1}', WithdrawTransactionDetails: '{"TxId":"cd"}' },
      {
        templateForm: { fiatWithdrawMethod: 'EFT', Else: 1 },
        withdrawTransactionDetails: { txId: 'cd' },
        comments: [],
      },
    ],
  ])('parses JSON strings in the fields of %p: %j', (type, payload, record) => {
    // No row sends attachments, so each result must have the default empty list.
    expect(transformResponse<object>(type, payload)).toEqual({ ...record, attachments: [] });
  });

  // "{" is neither empty nor "null", so it reaches the parser, whose error isn't caught for this
  // field.
  test('throws if the transaction details of a withdrawal are invalid JSON', () => {
    expect(() => transformResponse(WithdrawTicket, { WithdrawTransactionDetails: '{' })).toThrow();
  });

  test('sends the information about a deposit as a JSON string', () => {
    // Reading renames "TXId" to `txId`, so the string below shows that writing restores the
    // engine's key before encoding.
    const depositInfo = transformResponse(DepositInfo, info);
    expect(toWire(CreateDepositTicketRequest, { amount: 5, depositInfo })).toEqual({
      Amount: 5,
      DepositInfo: '{"TXId":"ab"}',
    });
  });

  // Write functions also run for missing values, so this one has to return undefined instead of
  // text such as "{}".
  test('omits missing information about a deposit from the request', () => {
    expect(toWire(CreateDepositTicketRequest, {})).toEqual({});
  });
});
