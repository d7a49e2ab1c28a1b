import { drawSparkline } from './sparkline';

const BOX = { width: 100, height: 40 };
const lineOf = (data: (number | null)[], look = {}) => drawSparkline(data, { ...BOX, ...look })?.line;

test.each([
  ['from edge to edge in the upper three quarters', lineOf([1, 3, 2]), 'M0.00 30.00L50.00 0.00L100.00 15.00'],
  ['0 where 0 is', lineOf([0, 4]), 'M0.00 30.00L100.00 0.00'],
  ['above and below zero alike', lineOf([-1, 0, 1]), 'M0.00 30.00L50.00 15.00L100.00 0.00'],
  ['past a missing value', lineOf([1, null, 3]), 'M0.00 30.00L100.00 0.00'],
  ['a flat series at the bottom', lineOf([5, 5]), 'M0.00 30.00L100.00 30.00'],
  ['only zeros at the bottom', lineOf([0, 0]), 'M0.00 30.00L100.00 30.00'],
  ['a flat series below zero at the top', lineOf([-5, -5]), 'M0.00 0.00L100.00 0.00'],
  ['in a range given', lineOf([1, 2], { minValue: 0, maxValue: 4 }), 'M0.00 22.50L100.00 15.00'],
  ['moved down', lineOf([1, 3], { shift: 2 }), 'M0.00 32.00L100.00 2.00'],
  ['nothing for one value', lineOf([null, 1]), undefined],
  ['nothing for an empty series', lineOf([]), undefined],
])('it draws %s', (_, line, expected) => {
  expect(line).toBe(expected);
});
