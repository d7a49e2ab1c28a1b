import { nextOffset } from './tape_step';

test.each([
  ['20 points a second', nextOffset(100, 1000, 500), 120],
  ['on from the left edge after an overscroll', nextOffset(-30, 50, 500), 1],
  ['past the end, back to the beginning', nextOffset(499.5, 50, 500), 0.5],
  ['still, when the cards fit', nextOffset(0, 50, -20), 0],
])('it moves %s', (_, next, expected) => {
  expect(next).toBeCloseTo(expected);
});
