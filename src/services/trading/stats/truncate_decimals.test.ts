/*
 * Checks that 1.13 stays 1.13, although 1.13 * 100 is below 113 in floating point.
 */
import { truncateDecimals } from './truncate_decimals';

test('rounds negative numbers down, away from zero: -1.231 becomes -1.24', () => {
  expect([truncateDecimals(1.13, 2), truncateDecimals(-1.231, 2)]).toEqual([1.13, -1.24]);
});
