import { MathService } from './math_service';

const { add, subtract, multiply, divide, decimalPlaces, toFormat } = MathService;

test.each([
  ['0.3, not 0.30000000000000004', multiply(0.1, 3), '0.3'],
  ['0.1, not 0.09999999999999998', subtract(1, 0.9), '0.1'],
  ['accepts text with commas', add('1,000.5', 2), '1002.5'],
  ['limits endless decimals', divide(1, 3), '0.33333333333333333333'],
  ['rounds down', divide(2, 3, 2), '0.66'],
  ['rounds negative numbers towards zero', subtract(-1.239, 0, 2), '-1.23'],
  ['rounds down to whole numbers', multiply(2.5, 1.5, 0), '3'],
  ['writes large numbers without an exponent', add('100000000000000000000', 1), '100000000000000000001'],
  ['writes small numbers without an exponent', multiply('0.0000001', '0.0000001'), '0.00000000000001'],
  ["returns NaN for text that isn't a number", add('x', 1), 'NaN'],
  ['returns infinity for a division by zero', divide(1, 0), 'Infinity'],
  ['returns NaN for zero divided by zero', divide(0, 0), 'NaN'],
  ['returns a number with limited decimals', decimalPlaces(0.123456789, 4), 0.1234],
  ['formats thousands with commas', toFormat(1234.891, 2), '1,234.89'],
  ['pads with zeros', toFormat(0.5, 2, 2), '0.50'],
  ['shows all decimals if 0 are requested', toFormat(-1234.5678, 0), '-1,234.5678'],
  ['shows 0 for an empty string', toFormat(''), '0'],
  ['shows infinity as a word', toFormat(Number.POSITIVE_INFINITY, 2), 'Infinity'],
])('calculates with exact decimals: %s', (_, result, expected) => {
  expect(result).toBe(expected);
});
