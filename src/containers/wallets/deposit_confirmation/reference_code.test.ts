/*
 * Pins the exact codes and answers, because the exchange must arrive at the same values to match a
 * deposit to its customer.
 */
import { getReferenceCode, getSecurityAnswer } from './reference_code';

const alice = {
  userName: 'alice',
  registeredName: 'alice',
  accountId: 5678,
  user: { userId: 1234, createdAt: '2023-04-05T16:07:08.000Z' },
};

// Only the first hyphen becomes an A. For `a-lice`, `A-1234-5678` turns into `AA1234-5678`, so the
// separator before the account number remains. Account 0 is left out.
test.each([
  // Columns: changes to the user's data, reference code, security answer
  [{}, 'AL1234A5678X1607', '8BF59E1ED0'],
  [{ userName: 'ALICE' }, 'AL1234A5678X1607', '8BF59E1ED0'],
  [{ registeredName: undefined }, 'AL1234A5678X1607', '8BF59E1ED0'],
  [{ userName: 'a', registeredName: 'bob' }, 'A1234A5678X1607', 'E5C6D666CB'],
  [{ userName: 'a-lice' }, 'AA1234-5678X1607', 'E59BF487FF'],
  [{ accountId: 0 }, 'AL1234AX1607', '8BF59E1ED0'],
  [{ user: { userId: 1234, createdAt: '' } }, '', '8BF59E1ED0'],
  [{ user: null }, '', ''],
])(
  'calculates the reference code and the security answer for deposits of a user with the data %j',
  (change, code, answer) => {
    expect(getReferenceCode({ ...alice, ...change })).toBe(code);
    expect(getSecurityAnswer({ ...alice, ...change })).toBe(answer);
  },
);
