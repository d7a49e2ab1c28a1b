/*
 * Reads the exchange's products and instruments from the web configuration and completes them. The
 * control flow runs from readWebConfig through readList to one reader per record, so a record that
 * throws is dropped without affecting its neighbours. The finished products are handed to
 * readInstrument, which borrows their symbols. Repeated ids are removed afterwards, and the result
 * keeps the other fields of the configuration as they are after withoutNulls.
 */
import {
  type DepositProviderConfig,
  type InstrumentConfig,
  type ProductConfig,
  ProductType,
  type WebConfig,
  type WithdrawProviderConfig,
} from '@/config/web_config';
import { eachOnce } from '@/utils/each_once';
import { needed, neededText, number, numberOrZero, recordReader, text } from '@/utils/read_record';
import { withoutNulls } from '@/utils/without_nulls';
import { readList } from './read_list';
import { getDecimalsFromIncrement } from './trading/decimals';

type Provider = DepositProviderConfig | WithdrawProviderConfig;

const readProvider = recordReader<Pick<Provider, 'accountProviderId' | 'fee'>>({
  accountProviderId: needed(number),
  fee: number,
});

/**
 * Providers are compared by their complete JSON text and not by id, so only exact repetitions are
 * removed.
 */
const readProviders = <Way extends Provider>(list: unknown) =>
  eachOnce(readList(list, readProvider), (provider) => JSON.stringify(provider)) as Way[];

/**
 * Used only for a product that comes without decimals of its own.
 */
const DECIMALS = { [ProductType.NationalCurrency]: 2, [ProductType.CryptoCurrency]: 8 };

function readProduct(value: unknown): ProductConfig {
  const product = readProductFields(value) as ProductConfig;
  product.fullName ||= product.symbol; // without a name, whoever holds it would lose sight of it
  // `??=` leaves 0 alone, which is a valid number of decimals; `||=` would turn it into 2 or 8.
  product.decimalPlaces ??= DECIMALS[product.type];
  return product;
}

const readProductFields = recordReader<
  Pick<
    ProductConfig,
    'productId' | 'symbol' | 'type' | 'depositConfigs' | 'withdrawConfigs' | 'convertConfigs'
  > &
    Partial<Pick<ProductConfig, 'fullName' | 'decimalPlaces'>>
>({
  productId: needed(number),
  symbol: neededText,
  // Anything but a national currency is read as a cryptocurrency, so this field can't make a
  // product unreadable.
  type: (type) => (type === ProductType.NationalCurrency ? type : ProductType.CryptoCurrency),
  fullName: text,
  decimalPlaces: number,
  depositConfigs: readProviders<DepositProviderConfig>,
  withdrawConfigs: readProviders<WithdrawProviderConfig>,
  // The arrow function delays the access to readConversion, which is initialized only after this
  // statement.
  convertConfigs: (list) => readList(list, readConversion),
});

const readConversion = recordReader<{ _id: string; instrumentId: number }>({
  _id: neededText,
  instrumentId: needed(number),
});

/**
 * These fields have a value once an instrument has been read. The ids are needed, and numberOrZero
 * supplies a number for minimumQuantity. The remaining fields may be undefined until
 * readInstrument derives them.
 */
type Sure = 'instrumentId' | 'product1Id' | 'product2Id' | 'minimumQuantity';

const readInstrumentFields = recordReader<
  Pick<InstrumentConfig, Sure> & Partial<Omit<InstrumentConfig, Sure | 'id' | 'visible'>>
>({
  instrumentId: needed(number),
  product1Id: needed(number),
  product2Id: needed(number),
  minimumQuantity: numberOrZero,
  symbol: text,
  product1Symbol: text,
  product2Symbol: text,
  quantityIncrement: number,
  priceIncrement: number,
  priceDecimals: number,
  quantityDecimals: number,
});

/** Symbols are also the products', and steps and decimals follow from each other. */
function readInstrument(value: unknown, products: readonly ProductConfig[]): InstrumentConfig {
  const instrument = readInstrumentFields(value);
  // Searches only products that could be read, so an instrument of a dropped product finds no
  // symbol here and depends on the one it brings along.
  const symbolOf = (id: number) => products.find(({ productId }) => productId === id)?.symbol;
  const product1Symbol = neededText(instrument.product1Symbol || symbolOf(instrument.product1Id));
  const product2Symbol = neededText(instrument.product2Symbol || symbolOf(instrument.product2Id));
  const [priceIncrement, priceDecimals] = stepOf(instrument.priceIncrement, instrument.priceDecimals);
  const [quantityIncrement, quantityDecimals] = stepOf(
    instrument.quantityIncrement,
    instrument.quantityDecimals,
  );
  // The order matters: the spread may contain undefined or empty values, which the fields after it
  // overwrite.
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
 * Completes a pair of step and decimals from whichever half is there. Without a step, 3 decimals
 * become `1e-3`, which is 0.001. Without decimals, getDecimalsFromIncrement derives them from the
 * step. If both are given, neither is checked against the other.
 */
const stepOf = (step?: number, decimals = getDecimalsFromIncrement(step)) =>
  [step ?? Number(`1e-${decimals}`), decimals] as const;

/** The exchange as the app works with it. Changes the records: what is stored and hashed has been written by then. */
export function readWebConfig(config: WebConfig): WebConfig {
  withoutNulls(config);
  // This must happen before the instruments are read, because readInstrument searches the finished
  // list.
  const products = eachOnce(readList(config.products, readProduct), ({ productId }) => productId);
  const instruments = eachOnce(
    readList(config.instruments, (one) => readInstrument(one, products)),
    ({ instrumentId }) => instrumentId,
  );
  // Unreadable products are skipped without an exception, so only this check stops a configuration
  // that has none left.
  if (!products.length) throw new Error('The web configuration names no products');
  return { ...config, products, instruments };
}
