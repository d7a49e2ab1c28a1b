import { createConfig, createProducts } from 'local_exchange/seed/config';
import { QOVA_CONFIG } from '@/config/qova_config';
import type { InstrumentConfig, ProductConfig } from '@/config/web_config';
import type { MarketRow } from '@/services/market_row';
import { findMarkets } from './find_markets';

const { products, instruments } = createConfig(createProducts(''));

beforeAll(() => {
  QOVA_CONFIG.setProducts(products as ProductConfig[]);
  QOVA_CONFIG.setInstruments(instruments as InstrumentConfig[]);
});

test.each([
  ['a symbol in small letters', 'btc', ['BTCUSDT', 'BTCUSD', 'BTCCAD']],
  ['a name in capitals', 'COSMOS', ['ATOMUSD']],
  ['what a market is priced in', 'us doll', ['BTCUSD', 'USDCAD', 'ETHUSD', 'ATOMUSD']],
  ['what several names share', 'coin', ['BTCUSDT', 'BTCUSD', 'BTCCAD', 'LTCCAD', 'DOGECAD', 'USDCCAD']],
  ['a market that nobody is shown', 'bitcoin cash', []],
  ['a name with blanks around it', ' cosmos ', ['ATOMUSD']],
  ['nothing that there is', 'btcc', []],
])('a search finds %s', (_, query, found) => {
  const markets = instruments.map(({ instrumentId }) => ({ instrumentId }) as MarketRow);
  const symbolOf = (market: MarketRow) =>
    instruments.find(({ instrumentId }) => instrumentId === market.instrumentId)?.symbol;
  expect(findMarkets(markets, query).map(symbolOf)).toEqual(found);
});
