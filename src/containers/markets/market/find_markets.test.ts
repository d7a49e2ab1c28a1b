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
  ['a symbol in lower case', 'btc', ['BTCUSDT', 'BTCUSD', 'BTCCAD']],
  ['a name in upper case', 'COSMOS', ['ATOMUSD']],
  ['the beginning of a currency name', 'us doll', ['BTCUSD', 'USDCAD', 'ETHUSD', 'ATOMUSD']],
  ['a part of several names', 'coin', ['BTCUSDT', 'BTCUSD', 'BTCCAD', 'LTCCAD', 'DOGECAD', 'USDCCAD']],
  ['the name of a hidden market', 'bitcoin cash', []],
  ['a name with blanks around it', ' cosmos ', ['ATOMUSD']],
  ['text that spans two symbols', 'btcc', []],
])('shows the right markets when the user searches for %s', (_, query, found) => {
  const markets = instruments.map(({ instrumentId }) => ({ instrumentId }) as MarketRow);
  const symbolOf = (market: MarketRow) =>
    instruments.find(({ instrumentId }) => instrumentId === market.instrumentId)?.symbol;
  expect(findMarkets(markets, query).map(symbolOf)).toEqual(found);
});
