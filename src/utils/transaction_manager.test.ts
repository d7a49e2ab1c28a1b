/*
 * Checks the arrow icons and status texts of `TransactionManager`, with the real translations.
 */
import { TransactionManager } from './transaction_manager';
import { type TransactionSide, TransactionType } from './transaction_vocabulary';

test('returns different arrows for incoming and outgoing money', () => {
  const icon = (type: TransactionType, side?: TransactionSide) =>
    TransactionManager.getIconByTransaction({ type, side });
  const { Trade, Deposit, Withdraw, Transfer } = TransactionType;
  expect([icon(Trade, 'Buy'), icon(Deposit)]).toEqual(['call-received', 'call-received']);
  expect([icon(Trade, 'Sell'), icon(Withdraw), icon(Transfer)]).toEqual(Array(3).fill('call-made'));
  // The result is `false`, not `undefined`, because `returnIfMade` returns its failed comparison.
  expect(TransactionManager.returnIfMade('call-received', 'style')).toBe(false);
});

test('returns display text for known ticket statuses, but not for unknown ones', () => {
  // "constructor" exists on every object's prototype, so it would be found without the
  // own-property check. "UserCanceled" has one l, but the table's key has two.
  const names = ['Confirmed2Fa', 'AvsPending', 'Failed', 'UserCanceled', 'constructor', undefined];
  expect(names.map(TransactionManager.getStatus)).toEqual([
    'Processing',
    'Processing',
    'Admin Processing',
    ...Array(3),
  ]);
});
