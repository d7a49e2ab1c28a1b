/*
 * Checks the calculation of partial balances and the choice of message for an amount, with a table
 * of cases for each. The messages are translated before they are compared, so these tests depend
 * on the translations as well as on the rules.
 */
import { i18n } from '@/translations';
import { canConfirmAmount, getAmountProblem, getPartOfBalance } from './amount_rules';

// Results are cut, never rounded up: half of 3 is 1.5, which becomes 1 with 0 decimals. Rounding
// up the whole of 0.123456789 would give more than the balance. The result 0.0000001 must not be
// written as 1e-7, because `getAmountProblem` rejects letters and minus signs.
test.each([
  [0.75, '0.3', 6, '0.225'],
  [1, '0.123456789', 8, '0.12345678'],
  [0.25, 0.0000004, 8, '0.0000001'],
  [0.5, '3', 0, '1'],
  [1, undefined, 8, '0'],
])('calculates the part %p of a balance of %p', (part, available, decimals, expected) => {
  expect(getPartOfBalance(part, { available, decimals })).toBe(expected);
});

test.each([
  // Columns: amount, available balance, minimum, expected message, whether the amount can be confirmed.
  ['', '10', '1', '', false],
  ['10', '10.00', '1', '', true],
  ['1', '10', '1.0', '', true],
  ['10.00000001', '10', '1', 'You do not have enough funds', false],
  ['0.5', '10', 1, 'Minimum value 1', false],
  ['0.5', '0.1', '1.50', 'Minimum value 1.5', false],
  ['', '0.1', '1', 'Not enough funds', false],
  ['2', '0.1', '1', 'Not enough funds', false],
  ['', 0, undefined, 'Not enough funds', false],
  ['0', '10', undefined, '', false],
  ['.', '10', undefined, 'Invalid amount', false],
  ['-1', '10', undefined, 'Invalid amount', false],
  ['1e-20', '10', undefined, 'Invalid amount', false],
  ['5', undefined, undefined, '', false],
])(
  'amount "%s" with a balance of %p and a minimum of %p shows "%s"',
  (text, available, minimum, problem, canConfirm) => {
    // Neither function under test reads `decimals`, so its value doesn't affect these cases.
    const limits = { decimals: 8, available, minimum };
    expect(i18n.t(getAmountProblem(text, limits))).toBe(problem);
    expect(canConfirmAmount(text, limits)).toBe(canConfirm);
  },
);
