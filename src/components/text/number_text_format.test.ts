import { formatNumber } from './number_text_format';

test.each([
  ['nothing', formatNumber(undefined), '0.00'],
  ['no number', formatNumber('abc'), '0.00'],
  ['grouped and padded', formatNumber(1234.5), '1,234.50'],
  ['not padded', formatNumber(1234.5, { fixedDecimalScale: false, decimalScale: 8 }), '1,234.5'],
  ['half up', formatNumber('0.125'), '0.13'],
  ['never an exponent', formatNumber(1e-7, { decimalScale: 8 }), '0.00000010'],
  ['a very large one', formatNumber(1e21), '1,000,000,000,000,000,000,000.00'],
  ['shortened to its integer part', formatNumber('1234567.01', { cutLength: 9 }), '1,234,567'],
  ['shortened small', formatNumber('0.0000012345', { cutLength: 9, decimalScale: 10 }), '0.00000123'],
  ['zeros stay', formatNumber('12345.600001', { cutLength: 9, decimalScale: 6 }), '12,345.600'],
  ['the last digit stays', formatNumber('0.000000001', { cutLength: 9, decimalScale: 9 }), '0.000000001'],
  [
    'one too long is short enough',
    formatNumber('12345.678', { cutLength: 9, decimalScale: 3 }),
    '12,345.678',
  ],
  ['nothing to cut', formatNumber(1234567890, { cutLength: 9, decimalScale: 0 }), '1,234,567,890'],
])('%s', (_, shown, expected) => {
  expect(shown).toBe(expected);
});
