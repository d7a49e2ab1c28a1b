/*
 * Checks balances, prices, daily changes and portfolio values in CAD for both `StatsService`
 * objects. One of them takes products and instruments as arguments in the engine's format, the
 * other reads the configured lists, which are therefore set before each test. All tests share one
 * small market whose numbers reveal which instrument a value came from.
 */
import { QOVA_CONFIG } from '@/config/qova_config';
import type { InstrumentConfig, ProductConfig } from '@/config/web_config';
import type { Level1Record } from '../../trading_manager';
import type { EnginePosition } from '../engine_position';
import { StatsService } from './stats_service';
import { StatsService as UserStatsService } from './user_stats_service';

const product = (productId: number, symbol: string, type: string, decimalPlaces: number) =>
  ({ productId, symbol, type, decimalPlaces }) as ProductConfig;
const BTC = product(1, 'BTC', 'CryptoCurrency', 8);
const ETH = product(2, 'ETH', 'CryptoCurrency', 8);
const NEW = product(3, 'NEW', 'CryptoCurrency', 8);
const CAD = product(7, 'CAD', 'NationalCurrency', 2);
const USD = product(8, 'USD', 'NationalCurrency', 2);
const products = [BTC, ETH, NEW, CAD, USD];

/**
 * Sets only the fields that these tests need; the cast hides that the rest of the configuration is
 * absent.
 */
const market = (instrumentId: number, first: ProductConfig, second: ProductConfig) =>
  ({
    instrumentId,
    product1Id: first.productId,
    product2Id: second.productId,
    product2Symbol: second.symbol,
  }) as InstrumentConfig;
const inCad = market(11, BTC, CAD);
const instruments = [market(10, BTC, USD), inCad, market(12, ETH, BTC), market(13, ETH, USD)];

/**
 * The daily change equals the instrument's id, so an expected change of 11 means that instrument
 * 11 was chosen.
 */
const summary = (InstrumentId: number, LastTradedPx: number) =>
  ({ InstrumentId, LastTradedPx, Rolling24HrPxChangePercent: InstrumentId }) as Level1Record;
/**
 * BTC/USD and ETH/BTC have a price of 1, so a value that is calculated from the wrong market
 * differs clearly from the expected one.
 */
const records = [summary(10, 1), summary(11, 60_000), summary(12, 1), summary(13, 2000)];
const level1 = StatsService.transformLvl1(records);

const rates = { USD: 0.8 }; // `rates` needs no entry for CAD, whose exchange rate is always 1
const held = (ProductId: number, Amount?: number, Hold = 0): EnginePosition => ({
  ProductId,
  ProductSymbol: products.find((one) => one.productId === ProductId)?.symbol ?? '',
  Amount,
  Hold,
});
/**
 * Covers the special cases too: part of the BTC is on hold, product 3 has no market, and product
 * 99 is in no product list.
 */
const positions = [held(1, 1.5, 0.25), held(2, 2), held(3, 9), held(7, 100.559), held(8, 10), held(99, 5)];

beforeEach(() => {
  QOVA_CONFIG.setProducts(products);
  QOVA_CONFIG.setInstruments(instruments);
});

test("converts the engine's valuation of a position to CAD", () => {
  const notional = { ...held(8, 10), NotionalValue: 10, NotionalProductSymbol: 'USD' };
  // The rate is divided by, not multiplied with: 10 / 0.8 = 12.5.
  expect(StatsService.getPositionNotionalValue(notional, rates)).toBe(12.5);
  expect(StatsService.getPositionNotionalValue(notional, {})).toBe(0);
});

test("returns the exact balances of an instrument's products", () => {
  // In floating point, 1 - 0.9 is 0.09999999999999998, so the expected 0.1 requires decimal
  // arithmetic.
  const two = StatsService.getPositionForInstrument([held(1, 1, 0.9), held(7, 1.5, 0.25)], inCad);
  expect(two).toEqual({ positionProduct1: 0.1, positionProduct2: 1.25 });
  expect(StatsService.getPositionForInstrument([], inCad)).toEqual({
    positionProduct1: 0,
    positionProduct2: 0,
  });
  // There is no CAD position, so only the id is known, which comes from the instrument.
  expect(UserStatsService.getActiveInstrumentBalances([held(1, 2, 1)], inCad)).toEqual({
    p1: { id: 1, name: 'BTC', balance: 1 },
    p2: { id: 7, name: '', balance: 0 },
  });
});

test('returns the balances of known products, rounded down to the decimals of each product', () => {
  // The input may contain nested lists. Product 99 is unknown and is dropped, CAD keeps 2 decimals
  // and BTC keeps 8.
  const cut = UserStatsService.formatPositions([[held(7, 1.139)], held(99, 1), held(1, 0.123456789)]);
  expect(cut.map(({ Amount }) => Amount)).toEqual([1.13, 0.12345678]);
});

test('calculates prices, daily changes and the total value of an account', () => {
  // The functions are called without their object, so they must not use `this`.
  const { getProductsLastTradePx, getTotalPortfolioValue, getProductsDailyChange } = UserStatsService;
  // BTC takes its price from the CAD market although the USD market is listed first. ETH has no
  // CAD market: 2000 / 0.8 = 2500.
  expect([...(getProductsLastTradePx(rates, level1, 7) ?? [])]).toEqual([
    [1, 60_000],
    [2, 2500],
    [3, 0],
  ]);
  expect([...(getProductsDailyChange(level1, 7) ?? [])]).toEqual([
    [1, 11],
    [2, 13],
    [3, 0],
  ]);
  // Amounts on hold count too: 1.5 * 60000 + 2 * 2500 + 100.559 + 12.5 = 95113.059, which is
  // rounded down. Products 3 and 99 add nothing.
  expect(getTotalPortfolioValue(positions, rates, 7, level1)).toBe('95113.05');
  expect(UserStatsService.calculatePortfolioDistribution(level1, rates, positions.slice(0, 2), 7)).toEqual([
    { currency: 'BTC', amount: 1.25, fiatValue: 90_000 },
    { currency: 'ETH', amount: 2, fiatValue: 5000 },
  ]);
  // Until the market summary is complete, the daily changes are undefined and the total value is 0.
  expect(getProductsDailyChange(new Map(), 7)).toBeUndefined();
  expect(getTotalPortfolioValue(positions, rates, 7, null)).toBe('0');
});

test("calculates the same values with the engine's lists of products and instruments as with the configured lists", () => {
  const engineInstruments = instruments.map((one) => ({
    InstrumentId: one.instrumentId,
    Product1: one.product1Id,
    Product2: one.product2Id,
    Product2Symbol: one.product2Symbol,
    QuantityIncrement: 0.0001,
    PriceIncrement: 0.01,
  }));
  const engineProducts = products.map(({ productId, type }) => ({ ProductId: productId, ProductType: type }));
  const changes = StatsService.getProductsDailyChange(engineProducts, engineInstruments, level1, 7);
  expect([...(changes ?? [])]).toEqual([
    [1, 11],
    [2, 13],
    [3, 0],
  ]);
  const shares = StatsService.calculatePortfolioDistribution(
    products,
    engineInstruments,
    records,
    rates,
    positions,
  );
  // This function takes no quote product, and here BTC is valued at its USD price: 1.5 * 1 / 0.8 =
  // 1.875. Products 3 and 99 are left out because they have no price.
  expect(shares.map(({ currency, fiatValue }) => [currency, fiatValue])).toEqual([
    ['ETH', 5000],
    ['CAD', 100.559],
    ['USD', 12.5],
    ['BTC', 1.875],
  ]);
});

// A positive part is shown as "<1%" even if the total is 0, where no percentage can be calculated.
test.each([
  [1, 3, '33.3%'],
  [1, 2, '50%'],
  [1, 200, '<1%'],
  [0, 100, '0%'],
  [5, 0, '<1%'],
])('formats the share of %p in a total of %p as %s', (part, total, text) => {
  expect(UserStatsService.getPortfolioPercentage(part, total)).toBe(text);
});
