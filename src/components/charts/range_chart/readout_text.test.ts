import { clockText, dayText, fixedText, shortText } from './readout_text';

const date = new Date(2027, 0, 5, 9, 3, 7).getTime(); // Local time, so that the test passes in every time zone.

test.each([
  [fixedText(1234.5, 2), '$1,234.50'],
  [fixedText(0.00000123, 8), '$0.00000123'],
  [fixedText(-1234567, 0), '-$1,234,567'],
  [shortText(1234.5, 2), '$1,234.5'],
  [shortText(1234.56789, 8), '$1,234.568'],
  [clockText(date), '09:03:07'],
  [dayText(date), '05/01/2027'],
])('shows the value or time at the cursor of a chart as "%s"', (text, expected) => {
  expect(text).toBe(expected);
});
