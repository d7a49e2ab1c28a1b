import { lengthWithCommas, ungrouped } from './grouped_amount';

test.each([
  // what the field showed, what it holds now, and the amount with a number pad that has a point, or a comma
  ['1,234.5', '1,234.55', '1234.55', '1234.55'],
  ['1,234', '1,2345', '12345', '12345'],
  ['12', '12.', '12.', '12.'],
  ['', '1,234,567', '1234567', '1234567'],
  ['0', '0,', '0.', '0.'],
  ['1,234', '1,234,', '1234', '1234.'],
  ['1.5', '1.5,', '1.5', '1.5'],
  ['1,234', '1,', '1', '1'],
  ['0.', '0,5', '0.5', '0.5'],
  ['1,234.', '1,234,5', '12345', '1234.5'],
  ['', '0,5', '0.5', '0.5'],
  ['', '1 234,50 ', '1234.50', '1234.50'],
  ['10,500', '0,500', '0500', '0500'],
])('"%s" becoming "%s" is %s, and %s where commas are decimal', (shown, text, withPoint, withComma) => {
  expect([ungrouped(text, shown, false), ungrouped(text, shown, true)]).toEqual([withPoint, withComma]);
});

test('a length leaves room for the commas', () => {
  expect([undefined, 0, 10].map(lengthWithCommas)).toEqual([undefined, 0, 13]);
});
