/*
 * Checks CAD prices and recurring purchases against the configuration of the local exchange.
 * Products and instruments must be set first, because the helpers below look up instrument ids by
 * pair, and the tested functions find their markets through `OmsService`.
 */
import { createConfig, createProducts } from 'local_exchange/seed/config';
import { QOVA_CONFIG } from '@/config/qova_config';
import type { InstrumentConfig, ProductConfig } from '@/config/web_config';
import type { MarketRow } from '../market_row';
import { OmsService } from '../oms_service';
import { priceInCad } from './price_in_cad';
import { isRecurring } from './recurring_instruments';

const { products, instruments } = createConfig(createProducts(''));
QOVA_CONFIG.setProducts(products as ProductConfig[]);
QOVA_CONFIG.setInstruments(instruments as InstrumentConfig[]);

const market = (base: string, quote: string, price: number) =>
  ({ instrumentId: OmsService.getInstrumentOfPair(base, quote)?.instrumentId, price }) as MarketRow;
/**
 * ATOM has only a USD price here, so it needs a conversion. The price 0 for ETH counts as unknown,
 * and SOL has no row at all.
 */
const MARKETS = [market('BTC', 'CAD', 100000.5), market('ATOM', 'USD', 7), market('ETH', 'CAD', 0)];

test('allows recurring purchases of an asset if at least one of its markets allows them', () => {
  // Builds a configuration list with a single instrument, so each call of `isRecurring` sees one
  // market.
  const open = (...pair: [string, string]) => [
    { instrumentId: OmsService.getInstrumentOfPair(...pair)?.id ?? 0, minAmount: 1, maxAmount: 2 },
  ];
  const bitcoin = OmsService.getProduct('BTC')?.productId ?? 0;
  // ETH/CAD doesn't make bitcoin available, because only an instrument's first product counts.
  expect([open('BTC', 'USD'), open('ETH', 'CAD')].map((one) => isRecurring(bitcoin, one))).toEqual([
    true,
    false,
  ]);
});

// 7 USD at a rate of 0.9 is 7.777…, which is cut to the four decimals of the market. National
// currencies return before the market lookup, so CAD and USD need no row in `MARKETS`.
test.each([
  ['BTC', 'the price of its CAD market', { USD: 0.7 }, '100000.5'],
  ['ATOM', 'a converted price if there is no CAD market', { USD: 0.7 }, '10'],
  ['ATOM', "a converted price with its market's decimals", { USD: 0.9 }, '7.7777'],
  ['ATOM', 'undefined without an exchange rate', {}, undefined],
  ['ETH', 'undefined without a price', { USD: 0.7 }, undefined],
  ['SOL', 'undefined without market data', { USD: 0.7 }, undefined],
  ['CAD', '1, because CAD is the base currency', {}, '1'],
  ['USD', 'the exchange rate of another currency', { USD: 0.5 }, '2'],
])('returns the price of one %s in CAD: %s', (symbol, _, rates, price) => {
  const { productId = 0 } = OmsService.getProduct(symbol) ?? {};
  expect(priceInCad(productId, MARKETS, rates as Record<string, number>)).toBe(price);
});
