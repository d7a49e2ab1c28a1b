/*
 * Checks how amounts become the text of an input field, and which order sizes count as invalid.
 * The table calls the functions while it is being built, before its first test runs, so each case
 * only compares a finished string.
 */
import {
  formatInputValue,
  getTotalValueOnChangeOrderSize,
  getValueForFieldNumber,
  isMoreDigitsThanLimit,
  isOrderSizeOutOfLimit,
} from './order_input';

/**
 * Works because `formatInputValue` calls the setter synchronously, so `value` is set before it is
 * returned. Without `decimals`, only the commas are removed.
 */
const typed = (text: string, decimals?: number) => {
  let value = '';
  formatInputValue((next) => {
    value = next;
  }, decimals)(text);
  return value;
};

// The exact total needs decimal arithmetic: 0.57 * 100 is 56.99999999999999 in floating point and
// would be cut to 56.99.
test.each([
  ['a number, rounded down', getValueForFieldNumber(12.34999), '12.34'],
  ['a trailing decimal point', getValueForFieldNumber('12.'), '12.'],
  ['a whole number', getValueForFieldNumber(12.999, 0), '12'],
  ['a small number without an exponent', getValueForFieldNumber(1e-7, 8), '0.0000001'],
  ['nothing for 0', getValueForFieldNumber(0), ''],
  ['a typed zero', getValueForFieldNumber('0'), '0'],
  ['a number without its commas', getValueForFieldNumber('1,234.567'), '1234.56'],
  ['a trailing comma as a decimal point', getValueForFieldNumber('12,'), '12.'],
  ['nothing for infinity', getValueForFieldNumber(Number.POSITIVE_INFINITY), ''],
  ['a typed amount, rounded down', typed('1234.567', 2), '1234.56'],
  ['a typed amount with all decimals', typed('1,234.567'), '1234.567'],
  ['a total', getTotalValueOnChangeOrderSize('0.5', 3, 2), '1.5'],
  ['an exact total', getTotalValueOnChangeOrderSize('0.57', 100, 2), '57'],
  ['nothing for a total of 0', getTotalValueOnChangeOrderSize('0', 100, 2), ''],
  ['nothing for an infinite total', getTotalValueOnChangeOrderSize('1', Number.POSITIVE_INFINITY, 2), ''],
])('shows %s in an amount field', (_, shown, expected) => {
  expect(shown).toBe(expected);
});

test('recognises order sizes with too many decimals, and sizes that are missing, 0 or negative', () => {
  // The default limit is 3, so four decimals are too many.
  expect(['0.001', '0.0001', '12'].map((size) => isMoreDigitsThanLimit(size))).toEqual([false, true, false]);
  expect(['', '0', '0.01', '-1'].map((size) => isOrderSizeOutOfLimit(size))).toEqual([
    true,
    true,
    false,
    true,
  ]);
});
