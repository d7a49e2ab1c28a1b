/*
 * Checks the result for one language with a comma, one without, and an invalid code.
 */
import { hasDecimalComma } from './decimal_comma';

/**
 * The invalid code falls back to the default language, which depends on the machine.
 */
const ofSystem = (0.5).toLocaleString().includes(',');

test.each([
  ['fr-CA', true],
  ['en-CA', false],
  ['en-US@posix', ofSystem],
])('checks whether a browser with the language %s uses a decimal comma: %s', (language, answer) => {
  Object.defineProperty(globalThis, 'navigator', { value: { language }, configurable: true });
  expect(hasDecimalComma()).toBe(answer);
});
