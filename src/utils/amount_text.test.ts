/*
 * Checks the finished strings of `amountText` and `withPrefix`, which run while the table is
 * built, so the test body only compares two strings.
 */
import { amountText, CAD, withPrefix } from './amount_text';

const SOL = { symbol: 'SOL', decimalPlaces: 6 };
/**
 * Has 8 decimal places on purpose: dollars are recognised by their symbol, so 24.8768 is still cut
 * to 24.87 and this number is ignored.
 */
const USD = { symbol: 'USD', decimalPlaces: 8 };

test.each([
  ['shows dollars with cents', amountText(1039.1, CAD), '1,039.10 CAD'],
  ['shows an asset with its own decimals', amountText('1039.100', SOL), '1,039.1 SOL'],
  ['rounds down', amountText('0.9999999', SOL), '0.999999 SOL'],
  ['rounds dollars down to cents', amountText('24.8768', USD), '24.87 USD'],
  ['shows a loss of less than a cent as zero', amountText(-0.004, CAD, { prefix: '$' }), '$0.00 CAD'],
  [
    'puts the minus sign of a loss before the dollar sign',
    amountText(-3619.189, CAD, { prefix: '$', isBare: true }),
    '-$3,619.18',
  ],
  ['never shows an exponent', amountText(1e-7), '0.0000001'],
  ['shows a dash for a missing amount', amountText(undefined, CAD, { prefix: '$' }), '-'],
  ['shows a dash for an empty string', amountText('', SOL), '-'],
  ['puts a bracket before the minus sign', withPrefix('($', '-5.00'), '(-$5.00'],
])('formats an amount: %s', (_, shown, expected) => {
  expect(shown).toBe(expected);
});
