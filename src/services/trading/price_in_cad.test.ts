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
const MARKETS = [market('BTC', 'CAD', 100000.5), market('ATOM', 'USD', 7), market('ETH', 'CAD', 0)];

test('an asset can be bought regularly in whichever of its markets is open', () => {
  const open = (...pair: [string, string]) => [
    { instrumentId: OmsService.getInstrumentOfPair(...pair)?.id ?? 0, minAmount: 1, maxAmount: 2 },
  ];
  const bitcoin = OmsService.getProduct('BTC')?.productId ?? 0;
  expect([open('BTC', 'USD'), open('ETH', 'CAD')].map((one) => isRecurring(bitcoin, one))).toEqual([
    true,
    false,
  ]);
});

test.each([
  ['BTC', 'a CAD market as it stands', { USD: 0.7 }, '100000.5'],
  ['ATOM', 'another market, converted', { USD: 0.7 }, '10'],
  ['ATOM', 'cut to the decimals of that market', { USD: 0.9 }, '7.7777'],
  ['ATOM', 'without its rate', {}, undefined],
  ['ETH', 'without a price', { USD: 0.7 }, undefined],
  ['SOL', 'without a market row', { USD: 0.7 }, undefined],
  ['CAD', 'the base itself', {}, '1'],
  ['USD', 'another currency', { USD: 0.5 }, '2'],
])('%s: %s', (symbol, _, rates, price) => {
  const { productId = 0 } = OmsService.getProduct(symbol) ?? {};
  expect(priceInCad(productId, MARKETS, rates as Record<string, number>)).toBe(price);
});
