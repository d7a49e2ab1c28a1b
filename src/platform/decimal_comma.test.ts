import { hasDecimalComma } from './decimal_comma';

const ofSystem = (0.5).toLocaleString().includes(',');

test.each([
  ['fr-CA', true],
  ['en-CA', false],
  ['en-US@posix', ofSystem],
])('detects the decimal comma in a browser with the language %s: %s', (language, answer) => {
  Object.defineProperty(globalThis, 'navigator', { value: { language }, configurable: true });
  expect(hasDecimalComma()).toBe(answer);
});
