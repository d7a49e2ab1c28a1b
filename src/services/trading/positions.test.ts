/*
 * Checks that `getAvailableBalance` drops decimals which a floating-point number can't hold
 * reliably, and keeps them if the amount in the product's smallest units is at most
 * `Number.MAX_SAFE_INTEGER`.
 */
import { QOVA_CONFIG } from '@/config/qova_config';
import type { ProductConfig } from '@/config/web_config';
import { getAvailableBalance } from './positions';

const [SHIB, ETH] = [1, 2];
QOVA_CONFIG.setProducts([
  { productId: SHIB, symbol: 'SHIB', decimalPlaces: 8 } as ProductConfig,
  { productId: ETH, symbol: 'ETH', decimalPlaces: 18 } as ProductConfig,
]);

// The received amount, not the remainder, decides the cut. 888888888.12345678 has 9 digits before
// the point, which leaves 15 - 9 = 6 decimals, even if only 888.123456 remains after the hold.
test.each([
  // Columns: product, balance, amount on hold, what the user can spend.
  [SHIB, '888888888.12345678', '0', '888888888.123456'],
  [SHIB, '888888888.12345678', '888888888.12345678', '0'],
  [SHIB, '888888888.12345678', '888888000', '888.123456'],
  [SHIB, '1000000000', '0.1', '999999999.9'],
  [SHIB, '12345678.12345678', '0', '12345678.12345678'],
  [ETH, '0.123456789012345678', '0', '0.123456789012345'],
  [ETH, '0.000000000000000001', '0', '0.000000000000000001'],
])(
  'never offers more than the account has, although numbers are inexact: product %d, balance %s, on hold %s',
  (ProductId, balance, hold, expected) => {
    // `Number` causes the same loss of digits as an amount received as a number.
    const position = { ProductId, ProductSymbol: '', Amount: Number(balance), Hold: Number(hold) };
    expect(getAvailableBalance(position)).toBe(expected);
  },
);
