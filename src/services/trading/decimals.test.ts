import { getDecimalsFromIncrement, toFixed } from './decimals';

test.each([
  [0.01, 2],
  [1e-8, 8],
  [0.00000125, 8],
  [1, 0],
  [undefined, 0],
])('returns the number of decimals of the price step %p: %p', (increment, decimals) => {
  expect(getDecimalsFromIncrement(increment)).toBe(decimals);
});

test.each([
  [2.5e-7, '0.00000025'],
  [1.5e25, '15000000000000000000000000'],
  [0.5, '0.5'],
  [undefined, ''],
])('writes %p without an exponent as "%s"', (value, text) => {
  expect(toFixed(value)).toBe(text);
});
