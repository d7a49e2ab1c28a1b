import { cadOf, canAskForQuote, exceedsBalance, typeCad, typeUsd } from './convert_form';

const RATE = 1.25;

test.each([
  // typed in US dollars, what stands in both fields
  ['12.34', '12.34', '15.425'],
  ['12.', '12.', '15'],
  ['12.345', '8', '10'],
  ['.5', '8', '10'],
  ['', '', ''],
])('"%s" US dollars', (text, usd, cad) => {
  const entry = typeUsd({ usd: '8' }, text);
  expect([entry.usd, cadOf(entry, RATE)]).toEqual([usd, cad]);
  expect(cadOf(entry)).toBe('');
});

test.each([
  ['100', '80', '100'],
  ['0.01234567', '0', '0.01234567'],
  ['0.123456789', '8', '10'],
  ['9.99', '7.99', '9.99'],
  ['', '', ''],
])('"%s" Canadian dollars', (text, usd, cad) => {
  const entry = typeCad({ usd: '8' }, text, RATE);
  expect([entry.usd, cadOf(entry, RATE)]).toEqual([usd, cad]);
});

test('each decimal that followed from US dollars can be deleted', () => {
  const [rate, entry] = ['1.37831234', { usd: '33.33' }];
  expect(cadOf(entry, rate)).toBe('45.9391502922');
  expect(typeCad(entry, '45.939150292', rate).cad).toBe('45.939150292');
});

test.each([
  // amount, available, can be quoted, is too much
  ['64.1', '64.1', true, false],
  ['64.11', '64.1', false, true],
  ['1', '64.1', true, false],
  ['0.99', '64.1', false, false],
  ['', '64.1', false, false],
  ['5', undefined, false, false],
])('"%s" of %p, at least 1', (usd, available, isRight, isTooMuch) => {
  const limits = { available, minimum: 1 };
  expect(canAskForQuote({ usd }, limits)).toBe(isRight);
  expect(exceedsBalance({ usd }, limits)).toBe(isTooMuch);
});
