import { formatNumber } from './number_text_format';

test.each([
  ['undefined as zero', formatNumber(undefined), '0.00'],
  ['a string that is not a number as zero', formatNumber('abc'), '0.00'],
  ['a number with thousands separators and two decimals', formatNumber(1234.5), '1,234.50'],
  [
    'a number without trailing zeros',
    formatNumber(1234.5, { fixedDecimalScale: false, decimalScale: 8 }),
    '1,234.5',
  ],
  ['a number rounded half up', formatNumber('0.125'), '0.13'],
  ['a small number without an exponent', formatNumber(1e-7, { decimalScale: 8 }), '0.00000010'],
  ['a very large number without an exponent', formatNumber(1e21), '1,000,000,000,000,000,000,000.00'],
  ['a long number without its decimals', formatNumber('1234567.01', { cutLength: 9 }), '1,234,567'],
  [
    'a small number with fewer decimals',
    formatNumber('0.0000012345', { cutLength: 9, decimalScale: 10 }),
    '0.00000123',
  ],
  [
    'a shortened number with its trailing zeros',
    formatNumber('12345.600001', { cutLength: 9, decimalScale: 6 }),
    '12,345.600',
  ],
  [
    'a small number with at least one digit that is not zero',
    formatNumber('0.000000001', { cutLength: 9, decimalScale: 9 }),
    '0.000000001',
  ],
  [
    'a number that is only one character too long without shortening it',
    formatNumber('12345.678', { cutLength: 9, decimalScale: 3 }),
    '12,345.678',
  ],
  [
    'a long integer without shortening it',
    formatNumber(1234567890, { cutLength: 9, decimalScale: 0 }),
    '1,234,567,890',
  ],
])('formats %s', (_, shown, expected) => {
  expect(shown).toBe(expected);
});
