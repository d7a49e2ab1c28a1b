import type { InstrumentConfig, ProductConfig } from '../web_config';

export interface SeedInstrument {
  instrumentId: number;
  pair: string;
  priceDecimals: number;
  quantityDecimals: number;
  minimum: number;
  /** Approximate value of all customers' trades in the market per day, in Canadian dollars. */
  volume: number;
  /** Value of the orders at each price of the order book, in Canadian dollars. */
  depth: number;
  /**
   * Smallest difference between two quantities. By default, it follows from `quantityDecimals`: 0.01 for two decimals.
   */
  step?: number;
  /** Smallest difference between two prices. By default, it follows from `priceDecimals`: 0.01 for two decimals. */
  priceStep?: number;
  visible?: boolean;
}

type Row = [
  pair: string,
  prices: number,
  quantities: number,
  minimum: number,
  volume: number,
  depth: number,
  step?: number,
  priceStep?: number,
];

const ROWS: Row[] = [
  ['BTC/CAD', 2, 6, 0.0001, 18_400_000, 2600],
  ['ETH/CAD', 2, 5, 0.001, 9_700_000, 2100],
  ['SOL/CAD', 2, 4, 0.01, 5_200_000, 1700],
  ['XRP/CAD', 4, 2, 1, 6_300_000, 1800],
  ['LTC/CAD', 2, 4, 0.01, 840_000, 900],
  ['ADA/CAD', 4, 2, 1, 1_150_000, 1000],
  ['DOGE/CAD', 5, 1, 10, 1_900_000, 1100],
  ['DOT/CAD', 4, 3, 0.1, 420_000, 700],
  ['LINK/CAD', 3, 3, 0.1, 960_000, 900],
  ['AVAX/CAD', 3, 3, 0.1, 710_000, 800, 0.005],
  ['USDC/CAD', 4, 2, 1, 3_400_000, 6000],
  ['USD/CAD', 4, 2, 1, 4_100_000, 9000],
  ['BTC/USD', 2, 6, 0.0001, 2_300_000, 1500],
  ['ETH/USD', 2, 5, 0.001, 1_100_000, 1200],
  ['ATOM/USD', 4, 3, 0.1, 130_000, 500, undefined, 0.0005],
  // A market whose order book contains only small orders.
  ['XLM/CAD', 5, 1, 5, 9_000, 30],
  ['BCH/CAD', 2, 4, 0.01, 60_000, 300],
  ['MAPL/CAD', 2, 4, 0.01, 12_000, 200],
  ['LTC/USD', 2, 4, 0.01, 25_000, 300],
  ['BTC/USDT', 2, 6, 0.0001, 480_000, 800],
  // A market in which nobody has traded yet.
  ['HBAR/CAD', 4, 2, 1, 0, 0],
];

/**
 * Bitcoin markets in currencies other than CAD. The web configuration lists them before the CAD market. Tests therefore
 * notice if the app uses an asset's first market instead of its CAD market.
 */
export const LISTED_FIRST = ['BTC/USDT', 'BTC/USD'];

const HIDDEN = ['BCH/CAD', 'MAPL/CAD'];
/** A market that the web configuration doesn't contain, so that tests notice if the app shows it. */
export const UNLISTED = 'LTC/USD';

export const INSTRUMENTS: SeedInstrument[] = ROWS.map(
  ([pair, priceDecimals, quantityDecimals, minimum, volume, depth, step, priceStep], i) => ({
    instrumentId: i + 1,
    pair,
    priceDecimals,
    quantityDecimals,
    minimum,
    volume,
    depth,
    step,
    priceStep,
    visible: HIDDEN.includes(pair) ? false : undefined,
  }),
);

export function createInstrumentConfig(seed: SeedInstrument, products: ProductConfig[]): InstrumentConfig {
  const [base, quote] = seed.pair.split('/').map((symbol) => products.find((one) => one.symbol === symbol));
  if (!base || !quote) throw new Error(`No product for ${seed.pair}`);
  return {
    instrumentId: seed.instrumentId,
    symbol: base.symbol + quote.symbol,
    product1Id: base.productId,
    product1Symbol: base.symbol,
    product2Id: quote.productId,
    product2Symbol: quote.symbol,
    quantityIncrement: seed.step ?? Number(`1e-${seed.quantityDecimals}`),
    priceIncrement: seed.priceStep ?? Number(`1e-${seed.priceDecimals}`),
    minimumQuantity: seed.minimum,
    priceDecimals: seed.priceDecimals,
    quantityDecimals: seed.quantityDecimals,
    visible: seed.visible,
  };
}
