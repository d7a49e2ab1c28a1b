import { entryLabel, transformReferenceType, transformTransactionType } from './entry_label';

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

test('returns an unknown transaction type unchanged', () => {
  expect(['106', 106, 'Nothing'].map(transformTransactionType)).toEqual(['106', 106, 'Nothing']);
  // Unknown reference types have no label.
  expect(['StakingReward', '103', 103, 'Nothing'].map(transformReferenceType)).toEqual(['', '', '', '']);
});
