import { hasDecimalComma } from './decimal_comma';

const ofSystem = (0.5).toLocaleString().includes(',');

test.each([
  ['fr-CA', true],
  ['en-CA', false],
  ['en-US@posix', ofSystem],
])('a browser in %s writes a comma: %s', (language, answer) => {
  Object.defineProperty(globalThis, 'navigator', { value: { language }, configurable: true });
  expect(hasDecimalComma()).toBe(answer);
});
