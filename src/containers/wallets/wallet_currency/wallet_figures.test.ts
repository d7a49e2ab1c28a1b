import { type ProductConfig, ProductType } from '@/config/web_config';
import { TimeRange } from '@/stores/utils_store';
import { averageDecimals, priceChange, totalBalance, type WalletData, walletValue } from './wallet_figures';

const { CryptoCurrency, NationalCurrency } = ProductType;
const wallet = {
  productId: 1,
  available: 0.1,
  onHold: 0.2,
  staking: '1.5',
  availableCad: 1000.1,
  onHoldCad: '2000.209',
} as WalletData;

test.each([
  ['BTC', CryptoCurrency, '3000.3'],
  ['CAD', NationalCurrency, '1.8'],
  ['USD', NationalCurrency, '1.8'],
])('a wallet of %s is worth its dollars', (symbol, type, value) => {
  expect(walletValue(wallet, { symbol, type } as ProductConfig).toFixed()).toBe(value);
  expect(walletValue(undefined, { symbol, type } as ProductConfig).toFixed()).toBe('0');
});

test('amounts add up exactly, and what is missing counts as nothing', () => {
  expect(totalBalance(wallet).toFixed()).toBe('1.8');
  expect(totalBalance(undefined).toFixed()).toBe('0');
  const change = (pricePercentage: number[]) => priceChange({ ...wallet, pricePercentage }, TimeRange.Week);
  expect([change([1, 2, -2.5]), change([1]), change([])].map(Number)).toEqual([-2.5, 0, 0]);
});

test('what cost less than a cent is not said to have cost nothing', () => {
  expect(['0.00001234', '0.00000000', 0.01, 90561.34].map((price) => averageDecimals(price, 8))).toEqual([
    8, 2, 2, 2,
  ]);
});
