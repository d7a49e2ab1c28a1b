/*
 * Turns the web configuration from the back end into products and instruments whose gaps are
 * filled. Field parsers convert single values first, then parseProduct and parseInstrument add
 * defaults that depend on other fields. Products are parsed before instruments, because
 * instruments take missing symbols from them. An invalid record costs only itself, but a
 * configuration without a single valid product throws.
 */
import {
  type DepositProviderConfig,
  type InstrumentConfig,
  type ProductConfig,
  ProductType,
  type ProviderConfig,
  type WebConfig,
  type WithdrawProviderConfig,
} from '@/config/web_config';
import { number, numberOrZero, recordParser, requiredNumber, requiredText, text } from '@/utils/parse_record';
import { uniqueBy } from '@/utils/unique_by';
import { withoutNulls } from '@/utils/without_nulls';
import { parseList } from './parse_list';
import { getDecimalsFromIncrement } from './trading/decimals';

const parseProvider = recordParser<Pick<ProviderConfig, 'accountProviderId' | 'fee'>>({
  accountProviderId: requiredNumber,
  fee: number,
});

/**
 * The JSON text of the whole provider is the key, so two providers with the same accountProviderId
 * but different fees both stay.
 */
const parseProviders = <Kind extends ProviderConfig>(list: unknown) =>
  uniqueBy(parseList(list, parseProvider), (provider) => JSON.stringify(provider)) as Kind[];

const DECIMALS = { [ProductType.NationalCurrency]: 2, [ProductType.CryptoCurrency]: 8 };

/**
 * The cast runs ahead of the facts: fullName and decimalPlaces may be missing until the next two
 * statements fill them. `||=` also replaces an empty name, while `??=` keeps 0 decimals.
 */
function parseProduct(value: unknown): ProductConfig {
  const product = parseProductFields(value) as ProductConfig;
  product.fullName ||= product.symbol; // a wallet without a name would be invisible
  product.decimalPlaces ??= DECIMALS[product.type];
  return product;
}

const parseProductFields = recordParser<
  Pick<
    ProductConfig,
    'productId' | 'symbol' | 'type' | 'depositConfigs' | 'withdrawConfigs' | 'convertConfigs'
  > &
    Partial<Pick<ProductConfig, 'fullName' | 'decimalPlaces'>>
>({
  productId: requiredNumber,
  symbol: requiredText,
  // An unknown type counts as a cryptocurrency instead of making the product invalid. Such a
  // product gets 8 decimals if it has none of its own.
  type: (type) => (type === ProductType.NationalCurrency ? type : ProductType.CryptoCurrency),
  fullName: text,
  decimalPlaces: number,
  depositConfigs: parseProviders<DepositProviderConfig>,
  withdrawConfigs: parseProviders<WithdrawProviderConfig>,
  // parseConversion is a constant declared further down, so it may only be read inside a function
  // that runs after the module has loaded.
  convertConfigs: (list) => parseList(list, parseConversion),
});

const parseConversion = recordParser<{ _id: string; instrumentId: number }>({
  _id: requiredText,
  instrumentId: requiredNumber,
});

type RequiredField = 'instrumentId' | 'product1Id' | 'product2Id' | 'minimumQuantity';

const parseInstrumentFields = recordParser<
  Pick<InstrumentConfig, RequiredField> & Partial<Omit<InstrumentConfig, RequiredField | 'id' | 'visible'>>
>({
  instrumentId: requiredNumber,
  product1Id: requiredNumber,
  product2Id: requiredNumber,
  minimumQuantity: numberOrZero,
  symbol: text,
  product1Symbol: text,
  product2Symbol: text,
  quantityIncrement: number,
  priceIncrement: number,
  priceDecimals: number,
  quantityDecimals: number,
});

/**
 * Parses an instrument. Derives missing symbols from the products. Derives missing increments from the number of
 * decimals, and vice versa.
 */
function parseInstrument(value: unknown, products: readonly ProductConfig[]): InstrumentConfig {
  const instrument = parseInstrumentFields(value);
  const symbolOf = (id: number) => products.find(({ productId }) => productId === id)?.symbol;
  // `||` treats an empty symbol like a missing one. If the product isn't in the list either,
  // requiredText throws and parseList leaves the instrument out.
  const product1Symbol = requiredText(instrument.product1Symbol || symbolOf(instrument.product1Id));
  const product2Symbol = requiredText(instrument.product2Symbol || symbolOf(instrument.product2Id));
  const [priceIncrement, priceDecimals] = stepOf(instrument.priceIncrement, instrument.priceDecimals);
  const [quantityIncrement, quantityDecimals] = stepOf(
    instrument.quantityIncrement,
    instrument.quantityDecimals,
  );
  // The spread has to come first, so that the derived values replace the missing ones.
  return {
    ...instrument,
    id: instrument.instrumentId,
    symbol: instrument.symbol || product1Symbol + product2Symbol,
    product1Symbol,
    product2Symbol,
    priceIncrement,
    priceDecimals,
    quantityIncrement,
    quantityDecimals,
  };
}

/**
 * A default parameter applies only to undefined, so a step and decimals that were both sent stay
 * as they are. With 2 decimals and no step, `1e-2` gives 0.01. With a step alone, the decimals are
 * calculated from it.
 */
const stepOf = (step?: number, decimals = getDecimalsFromIncrement(step)) =>
  [step ?? Number(`1e-${decimals}`), decimals] as const;

/**
 * Parses the web configuration. Modifies the object that is passed, so store or hash the original response before this
 * call.
 */
export function parseWebConfig(config: WebConfig): WebConfig {
  withoutNulls(config);
  const products = uniqueBy(parseList(config.products, parseProduct), ({ productId }) => productId);
  const instruments = uniqueBy(
    parseList(config.instruments, (instrument) => parseInstrument(instrument, products)),
    ({ instrumentId }) => instrumentId,
  );
  // parseList returns an empty list when no record is valid, so this case has to be caught here.
  // An empty list of instruments is accepted.
  if (!products.length) throw new Error('The web configuration has no products');
  return { ...config, products, instruments };
}
