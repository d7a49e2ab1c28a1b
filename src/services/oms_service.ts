import { QOVA_CONFIG } from '@/config/qova_config';
import type { InstrumentConfig, ProductConfig } from '@/config/web_config';
import { ProductType } from '@/config/web_config';

/** A text is a symbol, a number an id; anything else finds nothing. */
export type LookupKey = string | number | null | undefined;

// Of two records with one key, the later counts.
const product = (key: LookupKey) =>
  OmsService.productsArray.findLast((p) =>
    typeof key === 'string' ? p.symbol === key : p.productId === key,
  );

const instrument = (key: LookupKey) =>
  OmsService.instrumentsArray.findLast((i) => (typeof key === 'string' ? i.symbol === key : i.id === key));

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
    return new Map(OmsService.productsArray.map((p) => [p.productId, p]));
  },
  get productsListBySymbol() {
    return new Map(OmsService.productsArray.map((p) => [p.symbol, p]));
  },
  get instrumentsListById() {
    return new Map(OmsService.instrumentsArray.map((i) => [i.id, i]));
  },
  get instrumentsListBySymbol() {
    return new Map(OmsService.instrumentsArray.map((i) => [i.symbol, i]));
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

  getProductType: (key: LookupKey) => product(key)?.type,

  /** A caller may set the decimals of fiat currencies only. */
  getProductDecimals(key: LookupKey, fiatDecimals?: number) {
    const found = product(key);
    return fiatDecimals && found?.type === ProductType.NationalCurrency ? fiatDecimals : found?.decimalPlaces;
  },
};
