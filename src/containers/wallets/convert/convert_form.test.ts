import { cadOf, canAskForQuote, exceedsBalance, typeCad } from './convert_form';

const RATE = 1.25;

test.each([
  // Columns: typed amounts, text of the USD field, text of the CAD field
  [{ usd: '12.34' }, '12.34', '15.425'],
  [{ usd: '12.' }, '12.', '15'],
  [{ usd: '.' }, '.', '0'],
  [{ usd: '' }, '', ''],
  [typeCad('100', RATE), '80', '100'],
  [typeCad('0.01234567', RATE), '0', '0.01234567'],
  [typeCad('9.99', RATE), '7.99', '9.99'],
  [typeCad('.', RATE), '0', '.'],
  [typeCad('', RATE), '', ''],
])('fills in both fields after the input %j: "%s" USD and "%s" CAD', (entry, usd, cad) => {
  expect([entry.usd, cadOf(entry, RATE)]).toEqual([usd, cad]);
  if (!('cad' in entry)) expect(cadOf(entry)).toBe('');
});

test.each([
  // Columns: amount, balance, whether a quote can be requested, whether the amount exceeds the balance
  ['64.1', '64.1', true, false],
  ['64.11', '64.1', false, true],
  ['1', '64.1', true, false],
  ['0.99', '64.1', false, false],
  ['', '64.1', false, false],
  ['5', undefined, false, false],
])(
  'validates a conversion of "%s" USD with a balance of %p and a minimum of 1',
  (usd, available, isRight, isTooMuch) => {
    const limits = { available, minimum: 1 };
    expect(canAskForQuote({ usd }, limits)).toBe(isRight);
    expect(exceedsBalance({ usd }, limits)).toBe(isTooMuch);
  },
);
