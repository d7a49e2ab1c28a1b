/*
 * Checks that versions are compared number by number: "1.10.0" beats "1.9.9" because 10 > 9, and
 * missing or empty parts count as 0.
 */
import { isNewerVersion } from './is_newer_version';

test.each([
  ['1.10.0', '1.9.9', true],
  ['1.9.9', '1.10.0', false],
  ['2', '1.99.99', true],
  ['1.2', '1.2.0', false],
  ['1.2.0.1', '1.2', true],
  ['', '1.0.0', false],
])(
  'checks whether version "%s" is newer than the installed version "%s": %s',
  (offered, present, expected) => {
    expect(isNewerVersion(offered, present)).toBe(expected);
  },
);
