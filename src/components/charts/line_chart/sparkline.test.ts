import { drawSparkline } from './sparkline';

const BOX = { width: 100, height: 40 };
const lineOf = (data: (number | null)[], look = {}) => drawSparkline(data, { ...BOX, ...look })?.line;

test.each([
  [
    'a line from edge to edge in the upper three quarters',
    lineOf([1, 3, 2]),
    'M0.00 30.00L50.00 0.00L100.00 15.00',
  ],
  ['a value of 0 as a point and not as a gap', lineOf([0, 4]), 'M0.00 30.00L100.00 0.00'],
  [
    'negative and positive values on the same scale',
    lineOf([-1, 0, 1]),
    'M0.00 30.00L50.00 15.00L100.00 0.00',
  ],
  ['a straight line across a missing value', lineOf([1, null, 3]), 'M0.00 30.00L100.00 0.00'],
  ['a constant series at the bottom', lineOf([5, 5]), 'M0.00 30.00L100.00 30.00'],
  ['a series of zeros at the bottom', lineOf([0, 0]), 'M0.00 30.00L100.00 30.00'],
  ['a constant negative series at the top', lineOf([-5, -5]), 'M0.00 0.00L100.00 0.00'],
  [
    'values on the scale of a given minimum and maximum',
    lineOf([1, 2], { minValue: 0, maxValue: 4 }),
    'M0.00 22.50L100.00 15.00',
  ],
  ['the line lower by a given distance', lineOf([1, 3], { shift: 2 }), 'M0.00 32.00L100.00 2.00'],
  ['nothing for a single value', lineOf([null, 1]), undefined],
  ['nothing for an empty series', lineOf([]), undefined],
])('a small line chart draws %s', (_, line, expected) => {
  expect(line).toBe(expected);
});
