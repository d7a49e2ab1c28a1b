/*
 * Checks that the fee is cut to 8 decimals before it is deducted, so both displayed texts add up
 * to the income: 2.12345678 + 997.87654322 = 1000. An unknown fee leaves both amounts unknown.
 */
import { feeTexts } from './order_fee';

test.each([
  ['a buy', '0.5', 'BTC', '0.001', '0.001', '0.499'],
  ['a sale for dollars', '1000', 'CAD', '2.5', '2.50', '997.50'],
  ['a fee of less than a cent', '2', 'CAD', '0.004', '0.004', '1.996'],
  ['a fee with too many decimals', '1000', 'CAD', '2.123456789', '2.12345678', '997.87654322'],
  ['a sale for bitcoin', '0.00002', 'BTC', '0.00000004', '0.00000004', '0.00001996'],
  ['an unknown fee', '1000', 'CAD', undefined, '--.--', '--.--'],
])('deducts the fee from the received amount: %s', (_, income, symbol, amount, fee, received) => {
  expect(feeTexts(income, symbol, amount)).toEqual({ fee, received });
});
