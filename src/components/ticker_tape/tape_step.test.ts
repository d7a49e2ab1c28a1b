import { getNextOffset } from './tape_step';

test.each([
  ['by 20 points per second', getNextOffset(100, 1000, 500), 120],
  ['from the left edge after an overscroll', getNextOffset(-30, 50, 500), 1],
  ['back to the beginning after its end', getNextOffset(499.5, 50, 500), 0.5],
  ['not at all if all cards fit on the screen', getNextOffset(0, 50, -20), 0],
])('moves the ticker tape %s', (_, next, expected) => {
  expect(next).toBeCloseTo(expected);
});
