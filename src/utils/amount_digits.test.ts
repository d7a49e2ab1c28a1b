/*
 * Runs `withCents` on finished texts: dollars are cut or padded to two decimals, while texts
 * without digits and other assets stay unchanged.
 */
import { withCents } from './amount_digits';

test.each([
  ['25,000', 'CAD', '25,000.00'],
  ['1,234.5', 'USD', '1,234.50'],
  ['~ 24.8768', 'CAD', '~ 24.87'],
  ['--.--', 'CAD', '--.--'],
  ['-', 'CAD', '-'],
  ['0.185', 'BTC', '0.185'],
])('%s in %s reads %s', (text, symbol, shown) => {
  expect(withCents(text, symbol)).toBe(shown);
});
