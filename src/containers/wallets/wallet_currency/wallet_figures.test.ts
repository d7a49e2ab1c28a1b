import { type ProductConfig, ProductType } from '@/config/web_config';
import { TimeRange } from '@/stores/utils_store';
import {
  getAverageDecimals,
  getPriceChange,
  getTotalBalance,
  getWalletValue,
  type WalletData,
} from './wallet_figures';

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
])('returns the value of a %s wallet in dollars, truncated to cents', (symbol, type, value) => {
  expect(getWalletValue(wallet, { symbol, type } as ProductConfig).toFixed()).toBe(value);
});

test('leaves the balance and the value of a wallet unknown if the available amount is missing', () => {
  const product = { type: CryptoCurrency } as ProductConfig;
  for (const unknown of [undefined, { ...wallet, available: undefined, availableCad: undefined }])
    expect([getTotalBalance(unknown), getWalletValue(unknown, product)].map(Number)).toEqual([NaN, NaN]);
});

test('returns the total balance of a wallet, and the price change of its asset or 0 if the change is unknown', () => {
  expect(getTotalBalance(wallet).toFixed()).toBe('1.8');
  const change = (pricePercentage: number[]) =>
    getPriceChange({ ...wallet, pricePercentage }, TimeRange.Week);
  expect([change([1, 2, -2.5]), change([1]), change([])].map(Number)).toEqual([-2.5, 0, 0]);
});

test('shows average prices below one cent with the decimals of the market, and not as $0.00', () => {
  expect(['0.00001234', '0.00000000', 0.01, 90561.34].map((price) => getAverageDecimals(price, 8))).toEqual([
    8, 2, 2, 2,
  ]);
});
