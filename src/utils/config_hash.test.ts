/*
 * Compares `configHash` with the default hash of `object-hash`, using accents and an emoji so that
 * the UTF-8 conversion matters too.
 */
import hash from 'object-hash';
import { configHash } from './config_hash';

test('returns the hash that the back end calculates', () => {
  const config = {
    products: [{ symbol: 'BTC', fullName: 'Bitcoin – é 🍁', decimals: 8, addressPattern: null }],
    instruments: [],
    withdrawRequire2FA: true,
  };
  expect(configHash(config)).toBe(hash(config));
});
