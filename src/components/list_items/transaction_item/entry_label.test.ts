import { entryLabel, transformReferenceType, transformTransactionType } from './entry_label';

test.each([
  ['Trade', 'Trade', 'Trade'],
  ['Trade', 'Fee', 'Trade / Fee'],
  ['Deposit', 'Other', 'Deposit'],
  ['OrderHold', 'Hold', 'Order Hold / Hold'],
  ['ManualEntry', 'Other', 'Other'],
  ['ManualEntry', '', 'Manual Entry'],
  ['Transfer', '102', 'Transfer / Staking / Deposit'],
  ['Transfer', 105, 'Transfer / Promo Code / Reward'],
  [14, 8, 'Margin Operator Transfer to Margin Account / Margin Relinquish'],
  [102, 'Other', ''],
  ['Deposit', 'SomethingNew', 'Deposit / SomethingNew'],
])('an entry of %p and %p is labelled "%s"', (reference, type, label) => {
  expect(entryLabel(reference, type)).toBe(label);
});

test('kinds that nobody knows', () => {
  expect([106, 'AffiliateReward', '1'].map(transformTransactionType)).toEqual([106, 'AffiliateReward', '1']);
  expect(['StakingReward', '103', 104, 'Nothing'].map(transformReferenceType)).toEqual(['', '', '', '']);
});
