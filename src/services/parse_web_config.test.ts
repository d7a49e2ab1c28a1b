/*
 * Runs parseWebConfig on small configurations made from one cryptocurrency, one national currency
 * and the market between them. The cases alter or drop fields of these complete records, and
 * expect the parser to restore the fields or to leave the record out.
 */
import type { WebConfig } from '@/config/web_config';
import { parseWebConfig } from './parse_web_config';

const bitcoin = {
  productId: 1,
  symbol: 'BTC',
  type: 'CryptoCurrency',
  fullName: 'Bitcoin',
  decimalPlaces: 8,
};
const dollar = {
  productId: 7,
  symbol: 'CAD',
  type: 'NationalCurrency',
  fullName: 'Dollar',
  decimalPlaces: 2,
};
/**
 * The fields agree with each other: 2 decimals belong to the increment 0.01, 3 to 0.001, and the
 * symbol joins both product symbols. A dropped field can therefore be derived again with the same
 * value.
 */
const market = {
  instrumentId: 3,
  symbol: 'BTCCAD',
  product1Id: 1,
  product1Symbol: 'BTC',
  product2Id: 7,
  product2Symbol: 'CAD',
  quantityIncrement: 0.001,
  priceIncrement: 0.01,
  minimumQuantity: 0.1,
  priceDecimals: 2,
  quantityDecimals: 3,
};
const read = (products: unknown[], instruments: unknown[] = []) =>
  parseWebConfig({ products, instruments } as WebConfig);

test.each([
  [{ ...bitcoin, productId: '1', decimalPlaces: '8' }, bitcoin],
  [{ ...bitcoin, fullName: null }, { fullName: 'BTC' }],
  [{ ...dollar, decimalPlaces: undefined }, dollar],
  [bitcoin, { depositConfigs: [], withdrawConfigs: [] }],
  [
    { ...bitcoin, depositConfigs: [null, {}, { accountProviderId: '5' }] },
    { depositConfigs: [{ accountProviderId: 5 }] },
  ],
])('fills in the missing fields of the product %j', (sent, expected) => {
  // toMatchObject compares only the fields that a row names, so a row can list just the defaults
  // it is about.
  expect(read([sent]).products).toMatchObject([expected]);
});

test.each([
  { symbol: '', product1Symbol: undefined },
  { product2Symbol: null, priceIncrement: '0.01' },
  { priceIncrement: undefined, quantityIncrement: undefined },
  { priceDecimals: undefined, quantityDecimals: undefined },
])('fills in the missing fields of an instrument with %j', (fields) => {
  // Both products are passed because a missing product symbol is looked up by its id.
  expect(read([bitcoin, dollar], [{ ...market, ...fields }]).instruments).toEqual([{ ...market, id: 3 }]);
});

test('removes duplicate and invalid records from the web configuration', () => {
  const config = read([bitcoin, { ...bitcoin }, null, { symbol: 'X' }, dollar], [market, {}, { ...market }]);
  expect(config.products.map(({ symbol }) => symbol)).toEqual(['BTC', 'CAD']);
  expect(config.instruments).toHaveLength(1);
  // The only product has no id, so none is left and the whole configuration is refused.
  expect(() => read([{ symbol: 'X' }])).toThrow();
});
