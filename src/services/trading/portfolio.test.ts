/*
 * Checks how holdings are valued in Canadian dollars, in two steps: `getUnitPrices` turns market
 * records and exchange rates into unit prices, and `getPositionValue` multiplies a balance by
 * them. The products and instruments are placed in the shared configuration when the module loads,
 * before the tests run.
 */
import { QOVA_CONFIG } from '@/config/qova_config';
import type { InstrumentConfig, ProductConfig } from '@/config/web_config';
import type { Level1Record } from '../trading_manager';
import { getPositionValue } from './portfolio';
import { getUnitPrices } from './unit_prices';

const product = (productId: number, symbol: string, type: string, decimalPlaces: number) =>
  ({ productId, symbol, type, decimalPlaces }) as ProductConfig;
const BTC = product(1, 'BTC', 'CryptoCurrency', 8);
const ETH = product(2, 'ETH', 'CryptoCurrency', 8);
const NEW = product(3, 'NEW', 'CryptoCurrency', 8);
const CAD = product(7, 'CAD', 'NationalCurrency', 2);
const USD = product(8, 'USD', 'NationalCurrency', 2);

const market = (instrumentId: number, { productId: product1Id }: ProductConfig, second: ProductConfig) =>
  ({
    instrumentId,
    product1Id,
    product2Id: second.productId,
    product2Symbol: second.symbol,
    priceDecimals: 2,
  }) as InstrumentConfig;

QOVA_CONFIG.setProducts([BTC, ETH, NEW, CAD, USD]);
QOVA_CONFIG.setInstruments([
  market(10, BTC, USD),
  market(11, BTC, CAD),
  market(12, ETH, BTC),
  market(13, ETH, USD),
]);

/**
 * The price 1 marks markets that must not be used: BTC has a CAD market, and ETH is priced through
 * USD, not BTC. A wrong choice would show up in the results.
 */
const level1 = new Map([
  [10, { LastTradedPx: 1 } as Level1Record],
  [11, { LastTradedPx: 60_000, BestBid: 60_000.5, BestOffer: 60_001 } as Level1Record],
  [12, { LastTradedPx: 1 } as Level1Record],
  [13, { LastTradedPx: 2000 } as Level1Record],
]);
const rates = { USD: 0.8 }; // `rates` needs no entry for CAD, whose exchange rate is always 1
const held = (ProductId: number, Amount: number, Hold = 0) => ({
  ProductId,
  ProductSymbol: '',
  Amount,
  Hold,
});

test('converts unit prices to CAD, and returns 0 for products without a market or an exchange rate', () => {
  const prices = (by = rates as Record<string, number>) =>
    [...getUnitPrices(level1, by).values()].map(String);
  // The prices follow the order of `setProducts`. BTC is the middle of bid and offer, (60000.5 +
  // 60001) / 2, not the last trade. ETH is 2000 / 0.8, and USD is 1 / 0.8.
  expect(prices()).toEqual(['60000.75', '2500', '0', '1', '1.25']);
  expect(prices({})).toEqual(['60000.75', '0', '0', '1', '0']);
});

// Both the balance and the value are rounded down. 1.25 BTC × 60000.75 is 75000.9375, which gives
// 75000.93. 10.019 USD is first cut to 10.01, and 10.01 / 0.8 gives 12.51; without the first cut,
// it would be 12.52.
test.each([
  ['amount on hold excluded', held(1, 1.5, 0.25), BTC, true, '75000.93'],
  ['amount on hold included', held(1, 1.5, 0.25), BTC, false, '90001.12'],
  ['US dollars', held(8, 10.019), USD, true, '12.51'],
  ['no position', undefined, BTC, true, '0'],
  ['unknown price', held(99, 1), product(99, 'X', 'CryptoCurrency', 8), true, '0'],
])('calculates the value of a position in Canadian dollars: %s', (_, position, of, withoutHold, value) => {
  const prices = getUnitPrices(level1, rates);
  expect(getPositionValue(position, prices, rates, CAD, of, withoutHold)).toBe(value);
});
