import { QOVA_CONFIG } from '@/config/qova_config';
import type { InstrumentConfig, ProductConfig } from '@/config/web_config';
import { ProductType } from '@/config/web_config';

/** A text is a symbol, a number an id; anything else finds nothing. */
export type LookupKey = string | number | null | undefined;

/**
 * The records by a key. Built once for each list, for every row of a list looks something up; of two records with
 * one key, the later counts.
 */
function indexed<Item, Key>(read: () => readonly Item[], keyOf: (item: Item) => Key) {
  let list: readonly Item[] = [];
  let index: ReadonlyMap<Key, Item> = new Map();
  return () => {
    if (list !== read()) {
      list = read();
      index = new Map(list.map((item) => [keyOf(item), item]));
    }
    return index;
  };
}

const { getProducts, getInstruments } = QOVA_CONFIG;
const productsById = indexed(getProducts, (p): LookupKey => p.productId);
const productsBySymbol = indexed(getProducts, (p) => p.symbol);
const instrumentsById = indexed(getInstruments, (i): LookupKey => i.id);
const instrumentsBySymbol = indexed(getInstruments, (i) => i.symbol);

const product = (key: LookupKey) =>
  typeof key === 'string' ? productsBySymbol().get(key) : productsById().get(key);

const instrument = (key: LookupKey) =>
  typeof key === 'string' ? instrumentsBySymbol().get(key) : instrumentsById().get(key);

/** Reads one field of a product. */
const productField =
  <Name extends keyof ProductConfig>(name: Name) =>
  (key: LookupKey): ProductConfig[Name] | undefined =>
    product(key)?.[name];

/** Answers from the web configuration; what it doesn't know is undefined, never another record. */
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

  /** The traded product and the one it is priced in. */
  getInstrumentProducts(key: LookupKey): [ProductConfig?, ProductConfig?] {
    const found = instrument(key);
    return found ? [product(found.product1Id), product(found.product2Id)] : [undefined, undefined];
  },

  /** What lacks its instrument or one of its products could be neither named nor priced. */
  isConfigured: (instrumentId: number) => OmsService.getInstrumentProducts(instrumentId).every(Boolean),

  /** The instrument that trades the first symbol against the second, in this order. */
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

  /** A caller may set the decimals of fiat currencies only. */
  getProductDecimals(key: LookupKey, fiatDecimals?: number) {
    const found = product(key);
    return fiatDecimals && found?.type === ProductType.NationalCurrency ? fiatDecimals : found?.decimalPlaces;
  },
};
