import { amountText, CAD, withPrefix } from './amount_text';

const SOL = { symbol: 'SOL', decimalPlaces: 6 };
const USD = { symbol: 'USD', decimalPlaces: 8 };

test.each([
  ['dollars have their cents', amountText(1039.1, CAD), '1,039.10 CAD'],
  ['an asset has its own digits', amountText('1039.100', SOL), '1,039.1 SOL'],
  ['cut, not rounded', amountText('0.9999999', SOL), '0.999999 SOL'],
  ['cents are cut too', amountText('24.8768', USD), '24.87 USD'],
  ['what is less than a cent is no loss', amountText(-0.004, CAD, { prefix: '$' }), '$0.00 CAD'],
  ['a loss', amountText(-3619.189, CAD, { prefix: '$', isBare: true }), '-$3,619.18'],
  ['never an exponent', amountText(1e-7), '0.0000001'],
  ['not told', amountText(undefined, CAD, { prefix: '$' }), '-'],
  ['empty', amountText('', SOL), '-'],
  ['a loss in brackets', withPrefix('($', '-5.00'), '(-$5.00'],
])('%s', (_, shown, expected) => {
  expect(shown).toBe(expected);
});
