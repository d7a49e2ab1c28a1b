/*
 * Checks how amounts are regrouped and cleaned while they are being typed, including a separator
 * at the end and a second decimal point, after which the rest is dropped.
 */
import { addCommas, removeCommas, replaceCommaWithDot } from './number_format';

test.each([
  [addCommas, '1000000.891', '1,000,000.891'],
  [addCommas, '1234.', '1,234.'],
  [addCommas, '1,234', '1,234'],
  [addCommas, '-1234.5', '-1,234.5'],
  [addCommas, '123', '123'],
  [addCommas, '', ''],
  [addCommas, '1.2.3', '1.2'],
  [addCommas, '9999,', '9,999.'],
  [removeCommas, '1,000,000', '1000000'],
  [removeCommas, '12,', '12.'],
  [removeCommas, '1,234,', '1,234.'],
  [replaceCommaWithDot, '1,5', '1.5'],
  [replaceCommaWithDot, undefined, ''],
])('%p converts "%s" to "%s"', (format, text, expected) => {
  // The cast lets the `undefined` row through, which only `replaceCommaWithDot` accepts.
  expect(format(text as string)).toBe(expected);
});
