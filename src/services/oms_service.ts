import { QOVA_CONFIG } from '@/config/qova_config';
import type { InstrumentConfig, ProductConfig } from '@/config/web_config';
import { ProductType } from '@/config/web_config';

/** Identifies a product or an instrument. A string is its symbol, and a number is its id. */
export type LookupKey = string | number | null | undefined;

/** Creates a lookup map for a list. Builds the map again only if the list has been replaced. */
function createIndex<Item, Key>(getList: () => readonly Item[], keyOf: (item: Item) => Key) {
  let list: readonly Item[] = [];
  let index: ReadonlyMap<Key, Item> = new Map();
  return () => {
    if (list !== getList()) {
      list = getList();
      index = new Map(list.map((item) => [keyOf(item), item]));
    }
    return index;
  };
}

const { getProducts, getInstruments } = QOVA_CONFIG;
const productsById = createIndex(getProducts, (p): LookupKey => p.productId);
const productsBySymbol = createIndex(getProducts, (p) => p.symbol);
const instrumentsById = createIndex(getInstruments, (i): LookupKey => i.id);
const instrumentsBySymbol = createIndex(getInstruments, (i) => i.symbol);

const product = (key: LookupKey) =>
  typeof key === 'string' ? productsBySymbol().get(key) : productsById().get(key);

const instrument = (key: LookupKey) =>
  typeof key === 'string' ? instrumentsBySymbol().get(key) : instrumentsById().get(key);

/** Returns a getter for one field of a product. */
const productField =
  <Name extends keyof ProductConfig>(name: Name) =>
  (key: LookupKey): ProductConfig[Name] | undefined =>
    product(key)?.[name];

/**
 * Looks up products and instruments in the web configuration. Returns undefined for an unknown product or instrument,
 * instead of falling back to a default one.
 */
export const OmsService = {
  get id() {
    return QOVA_CONFIG.apConfig.omsId;
  },
  get productsArray(): ProductConfig[] {
    return QOVA_CONFIG.getProducts();
  },
  get instrumentsArray(): InstrumentConfig[] {
    return QOVA_CONFIG.getInstruments();
  },
  get productsListById() {
    return productsById();
  },
  get productsListBySymbol() {
    return productsBySymbol();
  },
  get instrumentsListById() {
    return instrumentsById();
  },
  get instrumentsListBySymbol() {
    return instrumentsBySymbol();
  },

  getProduct: product,
  getInstrument: instrument,

  /** Returns an instrument's traded product, and the product in which its price is given. */
  getInstrumentProducts(key: LookupKey): [ProductConfig?, ProductConfig?] {
    const found = instrument(key);
    return found ? [product(found.product1Id), product(found.product2Id)] : [undefined, undefined];
  },

  /**
   * Returns false if the instrument or one of its products is unknown. The app can't show a name or a price for such a
   * market.
   */
  isConfigured: (instrumentId: number) => OmsService.getInstrumentProducts(instrumentId).every(Boolean),

  /** Returns the instrument that trades `symbol` at a price in `quoteSymbol`. Doesn't find the reverse pair. */
  getInstrumentOfPair(symbol: string, quoteSymbol: string) {
    return OmsService.instrumentsArray.find(
      (i) => i.product1Symbol === symbol && i.product2Symbol === quoteSymbol,
    );
  },

  getProductType: productField('type'),
  getProductShortDecimals: productField('shortDecimalPlaces'),
  getProductDepositForm: productField('depositForm'),
  getProductWithdrawTemplateType: productField('withdrawTemplateType'),
  getProductIcon: productField('icon'),
  getProductFullName: productField('fullName'),
  getProductAddressValidatorRegex: productField('addressValidatorRegex'),
  getProductColor: productField('color'),
  productHasLegacyAddress: productField('hasLegacyAddress'),
  productWhitelistingIsAllowed: productField('whitelistingAllowed'),
  productHasMultipleDepositKeys: productField('hasMultipleDepositKeys'),

  /** Returns the number of decimals of a product. For national currencies, returns `fiatDecimals` if that is given. */
  getProductDecimals(key: LookupKey, fiatDecimals?: number) {
    const found = product(key);
    return fiatDecimals && found?.type === ProductType.NationalCurrency ? fiatDecimals : found?.decimalPlaces;
  },
};
