/*
 * Builds the products, the markets of the trading engine and the web configuration from the seed
 * tables. `createProducts` comes first, because `createMarkets` and `createConfig` both take its
 * result to build their instruments. The engine gets all instruments with volume and depth, while
 * the app's configuration leaves one out and has its own order.
 */
import type { Market, ProductConfig, WebConfig } from '../web_config';
import {
  createInstrumentConfig,
  INSTRUMENTS,
  LISTED_FIRST,
  type SeedInstrument,
  UNLISTED,
} from './instruments';
import { createCryptoProduct, PRODUCTS } from './products';

/**
 * The icons are missing here because their addresses depend on the origin, which is known only
 * when `createProducts` is called.
 */
const CURRENCIES: Omit<ProductConfig, 'iconMobile'>[] = [
  {
    productId: 5,
    symbol: 'CAD',
    type: 'NationalCurrency',
    fullName: 'Canadian Dollar',
    decimalPlaces: 2,
    color: '#D52B1E',
    depositConfigs: [],
    withdrawConfigs: [createFiatWithdrawConfig(51)],
  },
  {
    productId: 6,
    symbol: 'USD',
    type: 'NationalCurrency',
    fullName: 'US Dollar',
    decimalPlaces: 2,
    color: '#2E7D5B',
    depositConfigs: [],
    withdrawConfigs: [createFiatWithdrawConfig(61)],
  },
];

/** Returns the markets of the trading engine. The web configuration doesn't contain all of them, see `UNLISTED`. */
export function createMarkets(products: ProductConfig[]): Market[] {
  return INSTRUMENTS.map((seed) => ({
    ...createInstrumentConfig(seed, products),
    volume: seed.volume,
    depth: seed.depth,
  }));
}

export function createProducts(origin: string): ProductConfig[] {
  // Must be an absolute address: `getOrigin` reads the exchange's origin back from the icon of the
  // first product in the configuration.
  const icon = (symbol: string) => `${origin}/icons/${symbol}.png`;
  return [
    ...PRODUCTS.map((seed) => createCryptoProduct(seed, icon(seed.symbol))),
    ...CURRENCIES.map((currency) => ({ ...currency, iconMobile: icon(currency.symbol) })),
  ];
}

/**
 * Creates the web configuration as plain JSON data, without undefined fields. Otherwise, its hash would differ from the
 * one that the app calculates.
 */
export function createConfig(products: ProductConfig[]): WebConfig {
  // Pairs in `LISTED_FIRST` get their index there, for example 0, 1 and 2, and the others share
  // 99. Sorting is stable, so those keep their order from `INSTRUMENTS`.
  const place = ({ pair }: SeedInstrument) => (LISTED_FIRST.includes(pair) ? LISTED_FIRST.indexOf(pair) : 99);
  // `filter` returns a new array, so sorting it doesn't change `INSTRUMENTS`, whose order
  // `createMarkets` uses.
  const instruments = INSTRUMENTS.filter(({ pair }) => pair !== UNLISTED)
    .sort((a, b) => place(a) - place(b))
    .map((seed) => createInstrumentConfig(seed, products));
  // If this market is missing from the configuration, the US dollar product simply gets no
  // `convertConfigs`.
  const pair = instruments.find(({ symbol }) => symbol === 'USDCAD');
  const config: WebConfig = {
    products: products.map((product) =>
      product.symbol === 'USD' && pair
        ? { ...product, convertConfigs: [{ _id: 'usd-to-cad', instrumentId: pair.instrumentId }] }
        : product,
    ),
    instruments,
    withdrawRequire2FA: true,
    showGiftButton: true,
  };
  // The round trip also makes a deep copy, so the configuration shares no objects with `products`.
  return JSON.parse(JSON.stringify(config));
}

/**
 * A function declaration, so that `CURRENCIES` can call it above while the module loads.
 */
function createFiatWithdrawConfig(accountProviderId: number): ProductConfig['withdrawConfigs'][number] {
  return {
    accountProviderId,
    type: 'FIAT_WITHDRAW',
    network: 'Bank',
    suspended: false,
    templateForm: 'ADDRESS_ONLY',
  };
}
