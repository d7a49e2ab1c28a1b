/*
 * Pins down how reference and transaction types, given as names or numbers, become ledger labels.
 */
import { ApAccountTransactionReferenceTypeStr } from '@/services/trading/account_transactions';
import { entryLabel, transformReferenceType, transformTransactionType } from './entry_label';

// Equal labels are shown once, and "Other" adds nothing. A manual entry is the exception: its
// transaction type replaces the reference, even if it is "Other". The number 4 and the name
// "Transfer" lead to the same label.
test.each([
  ['Trade', 'Trade', 'Trade'],
  ['Trade', 'Fee', 'Trade / Fee'],
  ['Deposit', 'Other', 'Deposit'],
  ['OrderHold', 'Hold', 'Order Hold / Hold'],
  ['ManualEntry', 'Other', 'Other'],
  ['ManualEntry', '', 'Manual Entry'],
  ['Transfer', '102', 'Transfer / Staking / Deposit'],
  ['MarginOperatorTransferToMarginAccount', 'Fee', 'Margin Operator Transfer to Margin Account / Fee'],
  ['StakingReward', 'Other', ''],
  ['Deposit', 'SomethingNew', 'Deposit / SomethingNew'],
  ['Deposit', '', 'Deposit'],
  [4, 102, 'Transfer / Staking / Deposit'],
])('labels the reference type %p and the transaction type %p as "%s"', (reference, type, label) => {
  expect(entryLabel(reference, type)).toBe(label);
});

test('returns an empty label for the reference type of staking rewards, given as a name or a number', () => {
  // This enum maps StakingReward to a number, so looking up the name does not give the name back,
  // and transformReferenceType finds no label.
  expect(ApAccountTransactionReferenceTypeStr).toMatchObject({ StakingReward: 104, 104: 'StakingReward' });
  expect(['StakingReward', '104', 104].map(transformReferenceType)).toEqual(['', '', '']);
});

test('returns an unknown transaction type unchanged', () => {
  // The number 106 stays a number and is not turned into text.
  expect(['106', 106, 'Nothing'].map(transformTransactionType)).toEqual(['106', 106, 'Nothing']);
  expect(transformReferenceType('Nothing')).toBe('');
});
