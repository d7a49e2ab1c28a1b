import { createConfig, createProducts } from 'local_exchange/seed/config';
import { QOVA_CONFIG } from '@/config/qova_config';
import type { InstrumentConfig, ProductConfig } from '@/config/web_config';
import type { MarketRow } from '@/services/market_row';
import { getUnitPrices } from '@/services/trading/unit_prices';
import type { Level1Record } from '@/services/trading_manager';
import { getBalance, getUnpricedSymbols } from './get_balance';
import { getWallets, type Holdings, WalletTab } from './get_wallets';

const { Favorites, Crypto, Fiat } = WalletTab;
const { products, instruments } = createConfig(createProducts(''));
const getProductId = (symbol: string) =>
  products.find((product) => product.symbol === symbol)?.productId ?? 0;
const createPosition = (symbol: string, Amount?: number, Hold = 0) => ({
  ProductId: getProductId(symbol),
  ProductSymbol: symbol,
  Amount,
  Hold,
});

beforeAll(() => {
  QOVA_CONFIG.setProducts(products as ProductConfig[]);
  QOVA_CONFIG.setInstruments(instruments as InstrumentConfig[]);
});

const holdings: Holdings = {
  positions: [
    createPosition('BTC', 0.123456789, 0.1),
    createPosition('ETH', 2),
    createPosition('SOL', 0),
    createPosition('USD', 100),
    createPosition('CAD', 90),
    createPosition('MAPL', 0),
  ],
  favorites: [getProductId('ETH'), getProductId('CAD')],
  markets: [{ instrumentId: 1, priceChangePercent24H: -1.5 } as MarketRow],
  prices: new Map<number, number | string>([
    [getProductId('BTC'), '100000.1'],
    [getProductId('ETH'), '5000'],
    [getProductId('CAD'), 1],
    [getProductId('USD'), 1.4],
    [getProductId('SOL'), 0],
  ]),
};

test.each([
  ['only the favourites in the favourites tab', Favorites, '', ['ETH', 'CAD']],
  ['national currencies with the highest value first', Fiat, '', ['USD', 'CAD']],
  ['search results from all tabs, including products not offered to the public', Fiat, ' ap ', ['MAPL']],
  [
    'several search results with the highest value first',
    Favorites,
    't',
    ['BTC', 'ETH', 'LTC', 'DOT', 'ATOM', 'USDT'],
  ],
])('lists the right wallets for the selected tab and the search text: %s', (_, tab, search, symbols) => {
  expect(getWallets(holdings, tab, search).map(({ symbol }) => symbol)).toEqual(symbols);
});

test('shows a product that is not offered to the public only if its balance or its amount on hold is above 0', () => {
  const symbols = (...positions: Holdings['positions']) =>
    getWallets({ ...holdings, positions }, Crypto).map(({ symbol }) => symbol);
  expect(symbols(createPosition('MAPL', 0))).not.toContain('MAPL');
  expect(symbols(createPosition('MAPL', 0, 0.5))).toContain('MAPL');
});

test('truncates the amount and the value of a wallet instead of rounding them', () => {
  const [bitcoin, ether] = getWallets(holdings, Crypto);
  expect(bitcoin).toMatchObject({ amount: '0.12345678', hold: '0.1', fiatValue: '12345.69', percent: -1.5 });
  expect(ether).toMatchObject({ isFavorite: true, fiatValue: '10000', percent: 0 });
});

test("leaves a wallet's value undefined if the price or the balance of the product is unknown", () => {
  const solana = getWallets(holdings, Crypto, 'sol')[0]; // The price of SOL is unknown.
  expect(solana).toMatchObject({ amount: '0', fiatValue: undefined });
  const ripple = getWallets(holdings, Crypto, 'xrp')[0]; // The balance of XRP is unknown.
  expect(ripple).toMatchObject({ amount: undefined, fiatValue: undefined });
});

test('calculates the total balance in CAD, including amounts on hold, once all required data has loaded', () => {
  const records = instruments.map(
    ({ instrumentId, product1Symbol, product2Symbol }): [number, Level1Record] => {
      const price = { BTCCAD: 100, ATOMUSD: 7 }[product1Symbol + product2Symbol] ?? 0;
      return [instrumentId, { InstrumentId: instrumentId, BestBid: price, BestOffer: price } as Level1Record];
    },
  );
  const positions = [
    createPosition('BTC', 2, 1),
    createPosition('ATOM', 1),
    createPosition('USD', 10),
    createPosition('CAD', 0.019),
  ];
  const rates = { CAD: 1, USD: 0.7 };
  const balance = (count: number, known: Record<string, number> = rates) => {
    const summary = new Map(records.slice(0, count));
    return getBalance(positions, summary, getUnitPrices(summary, known), known, 0.555);
  };
  // The user's holdings are worth 200 CAD in BTC, 10 in ATOM, 14.28 in USD, 0.01 in CAD and 0.555 in stakes.
  expect(balance(records.length)).toBe('224.84');
  expect(balance(records.length, { CAD: 1 })).toBe('200.56');
  // If one market has no prices, the total still includes all products that are traded in other markets.
  expect(balance(records.length - 1)).toBe('224.84');
  expect(balance(0)).toBeUndefined();
  expect(balance(records.length, {})).toBeUndefined();
  positions.push(createPosition('ETH'));
  expect(balance(records.length)).toBeUndefined();
});

test('lists the symbols of products that the user owns and whose price is unknown', () => {
  expect(getUnpricedSymbols([...holdings.positions, createPosition('HBAR', 5)], holdings.prices)).toEqual([
    'HBAR',
  ]);
});
