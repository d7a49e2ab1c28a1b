/*
 * Checks how the engine's reply, a JSON array packed into a string, becomes deposit addresses, and
 * that a reply without an address ends in a thrown error.
 */
import { parseDepositKeys } from './deposit_keys';

const status = '{"IsSuccessful":true}';
const failure = { msg: 'Could not generate a new key. Please try again later.' };

// Status records, empty strings and null are dropped before the order is reversed. `rAddress?dt=`
// gives the tag '' rather than no tag, because the separator is present.
test.each([
  [['first', 'second', status], { keys: ['second', 'first'] }],
  [['', null, 'only'], { keys: ['only'] }],
  [['rAddress?dt=123', 'other'], { keys: ['rAddress'], tag: '123' }],
  [[status, 'GAddress?memoId=9'], { keys: ['GAddress'], memo: '9' }],
  [['rAddress?dt='], { keys: ['rAddress'], tag: '' }],
])('parses the deposit addresses in %j', (list, expected) => {
  expect(parseDepositKeys({ result: true, DepositInfo: JSON.stringify(list) })).toEqual(expected);
});

test.each([
  [{ DepositInfo: '["address"]' }],
  [{ result: true }],
  [{ result: true, DepositInfo: 'address' }],
  [{ result: true, DepositInfo: '[]' }],
  [{ result: true, DepositInfo: JSON.stringify([status]) }],
])("throws an error if the engine's reply %j contains no deposit address", (reply) => {
  expect(() => parseDepositKeys(reply)).toThrow(expect.objectContaining(failure));
});
