import { canWithdraw, exceedsFunds, partOfFunds } from './withdraw_rules';

test.each([
  // Columns: balance, fee, amounts for 25%, 50%, 75% and 100%
  ['125', 25, ['25', '50', '75', '100']],
  ['100.37', 25, ['18.84', '37.68', '56.52', '75.37']],
  ['64.1', 25, ['9.77', '19.55', '29.32', '39.1']],
  ['19.99', 0.01, ['4.99', '9.99', '14.98', '19.98']],
  ['10', 25, ['0', '0', '0', '0']],
  [undefined, 25, ['0', '0', '0', '0']],
])(
  'calculates the amounts of the percentage buttons for a balance of %p and a fee of %p',
  (available, fee, parts) => {
    expect([0.25, 0.5, 0.75, 1].map((part) => partOfFunds(part, { available, fee }))).toEqual(parts);
  },
);

test.each([
  // Columns: amount, balance, whether the amount can be withdrawn, whether it exceeds the balance
  ['39.1', '64.10', true, false],
  ['39.11', '64.10', false, true],
  ['5.', '64.10', true, false],
  ['', '64.10', false, false],
  ['.', '64.10', false, false],
  ['0', '64.10', false, false],
  ['-1', '64.10', false, false],
  ['1', '10', false, true],
  ['1', undefined, false, true],
])(
  'validates a bank withdrawal of "%s" with a balance of %p and a fee of 25',
  (amount, available, isRight, isTooMuch) => {
    expect(canWithdraw(amount, { available, fee: 25 })).toBe(isRight);
    expect(exceedsFunds(amount, { available, fee: 25 })).toBe(isTooMuch);
  },
);
