import { createConfig, createProducts } from 'local_exchange/seed/config';
import { QOVA_CONFIG } from '@/config/qova_config';
import type { InstrumentConfig, ProductConfig } from '@/config/web_config';
import type { MarketRow } from '@/services/market_row';
import { getUnitPrices } from '@/services/trading/unit_prices';
import type { Level1Record } from '@/services/trading_manager';
import { getBalance, unpricedSymbols } from './get_balance';
import { getWallets, type Holdings, WalletTab } from './get_wallets';

const { Favourites, Crypto, Fiat } = WalletTab;
const { products, instruments } = createConfig(createProducts(''));
const idOf = (symbol: string) => products.find((product) => product.symbol === symbol)?.productId ?? 0;
const held = (symbol: string, Amount?: number, Hold = 0) => ({
  ProductId: idOf(symbol),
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
    held('BTC', 0.123456789, 0.1),
    held('ETH', 2),
    held('SOL', 0),
    held('USD', 100),
    held('CAD', 90),
    held('MAPL', 0),
  ],
  favourites: [idOf('ETH'), idOf('CAD')],
  markets: [{ instrumentId: 1, priceChangePercent24H: -1.5 } as MarketRow],
  prices: new Map<number, number | string>([
    [idOf('BTC'), '100000.1'],
    [idOf('ETH'), '5000'],
    [idOf('CAD'), 1],
    [idOf('USD'), 1.4],
    [idOf('SOL'), 0],
  ]),
};

test.each([
  ['favourites', Favourites, '', ['ETH', 'CAD']],
  ['currencies, the most valuable first', Fiat, '', ['USD', 'CAD']],
  ['what a search finds in any tab, private products too', Fiat, ' ap ', ['MAPL']],
  [
    'several that a search finds, the most valuable first',
    Favourites,
    't',
    ['BTC', 'ETH', 'LTC', 'DOT', 'ATOM', 'USDT'],
  ],
])('the cards are %s', (_, tab, search, symbols) => {
  expect(getWallets(holdings, tab, search).map(({ symbol }) => symbol)).toEqual(symbols);
});

test('a private product has its card while some of it is held or on hold', () => {
  const symbols = (...positions: Holdings['positions']) =>
    getWallets({ ...holdings, positions }, Crypto).map(({ symbol }) => symbol);
  expect(symbols(held('MAPL', 0))).not.toContain('MAPL');
  expect(symbols(held('MAPL', 0, 0.5))).toContain('MAPL');
});

test('amounts and values are cut, and what is unknown is left out', () => {
  const [bitcoin, ether] = getWallets(holdings, Crypto);
  expect(bitcoin).toMatchObject({ amount: '0.12345678', hold: '0.1', fiatValue: '12345.69', percent: -1.5 });
  expect(ether).toMatchObject({ isFavourite: true, fiatValue: '10000', percent: 0 });
  const solana = getWallets(holdings, Crypto, 'sol')[0]; // its price is missing
  expect(solana).toMatchObject({ amount: '0', fiatValue: undefined });
  const ripple = getWallets(holdings, Crypto, 'xrp')[0]; // its balance is
  expect(ripple).toMatchObject({ amount: undefined, fiatValue: undefined });
});

test('the balance counts what is on hold, converts by the rates, and waits for all that it needs', () => {
  const records = instruments.map(
    ({ instrumentId, product1Symbol, product2Symbol }): [number, Level1Record] => {
      const price = { BTCCAD: 100, ATOMUSD: 7 }[product1Symbol + product2Symbol] ?? 0;
      return [instrumentId, { InstrumentId: instrumentId, BestBid: price, BestOffer: price } as Level1Record];
    },
  );
  const positions = [held('BTC', 2, 1), held('ATOM', 1), held('USD', 10), held('CAD', 0.019)];
  const rates = { CAD: 1, USD: 0.7 };
  const balance = (count: number, known: Record<string, number> = rates) => {
    const summary = new Map(records.slice(0, count));
    return getBalance(positions, summary, getUnitPrices(summary, known), known, 0.555);
  };
  expect(balance(records.length)).toBe('224.84'); // 200 + 7 / 0.7 + 10 / 0.7 + 0.01 + 0.555
  expect(balance(records.length, { CAD: 1 })).toBe('200.56');
  expect(balance(records.length - 1)).toBe('224.84'); // a market that is halted takes nothing from the others
  expect(balance(0)).toBeUndefined();
  expect(balance(records.length, {})).toBeUndefined();
  positions.push(held('ETH'));
  expect(balance(records.length)).toBeUndefined();
});

test('what is held without a price is named; what only could be held is not', () => {
  expect(unpricedSymbols([...holdings.positions, held('HBAR', 5)], holdings.prices)).toEqual(['HBAR']);
});
