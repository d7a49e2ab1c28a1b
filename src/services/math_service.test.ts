import { MathService } from './math_service';

const { add, subtract, multiply, divide, decimalPlaces, toFormat } = MathService;

test.each([
  ['0.3, not 0.30000000000000004', multiply(0.1, 3), '0.3'],
  ['0.1, not 0.09999999999999998', subtract(1, 0.9), '0.1'],
  ['grouped texts', add('1,000.5', 2), '1002.5'],
  ['a third', divide(1, 3), '0.33333333333333333333'],
  ['cut, not rounded', divide(2, 3, 2), '0.66'],
  ['cut toward zero below it', subtract(-1.239, 0, 2), '-1.23'],
  ['whole numbers', multiply(2.5, 1.5, 0), '3'],
  ['plain however large', add('100000000000000000000', 1), '100000000000000000001'],
  ['plain however small', multiply('0.0000001', '0.0000001'), '0.00000000000001'],
  ['no such number', add('x', 1), 'NaN'],
  ['beyond all numbers', divide(1, 0), 'Infinity'],
  ['nothing over nothing', divide(0, 0), 'NaN'],
  ['a double again', decimalPlaces(0.123456789, 4), 0.1234],
  ['grouped', toFormat(1234.891, 2), '1,234.89'],
  ['padded', toFormat(0.5, 2, 2), '0.50'],
  ['0 decimals mean all', toFormat(-1234.5678, 0), '-1,234.5678'],
  ['an empty field', toFormat(''), '0'],
  ['a total beyond the book', toFormat(Number.POSITIVE_INFINITY, 2), 'Infinity'],
])('%s', (_, result, expected) => {
  expect(result).toBe(expected);
});
