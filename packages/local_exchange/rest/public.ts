import type { ReleaseData } from '@/api/records/public';
import { configHash } from '@/utils/config_hash';
import { BigNumber } from '@/utils/decimal';
import { getExchangeRate } from '../prices';
import type { RestArea } from '../types';

/** REST operations that don't require an access token. */
export const publicData: RestArea = {
  publicGetWebConfig: ({ query, world }) =>
    query.get('hash') === configHash(world.config) ? {} : world.config,

  /** Returns the value of one unit of the requested currency in each fiat currency. */
  publicGetFiatExchangeRates: ({ path: { symbol: baseSymbol = '' }, world }) =>
    Object.fromEntries(
      world.config.products
        .filter((product) => product.type === 'NationalCurrency')
        .map(({ symbol }) => [
          symbol,
          new BigNumber(getExchangeRate(world, baseSymbol, symbol)).dp(6).toNumber(),
        ]),
    ),

  publicGetExchangeRates: ({ path: { symbol1 = '', symbol2 = '' }, world }) => ({
    rate: getExchangeRate(world, symbol1, symbol2).dp(6).toNumber(),
  }),

  publicCheckIfCryptoAddressBlocked: ({ path: { address = '' } }) => ({
    blocked: address.toLowerCase().endsWith('dead'),
  }),

  publicGetProductVersion: ({ path: { version = '' } }): ReleaseData => ({
    version,
    notes: ['Prices load faster.', 'Small repairs here and there.'],
    required: false,
    hasNewFeature: false,
  }),

  /** Returns the app's feature flags. Browsers load them from here, and phones from Firebase. */
  remoteFlags: ({ world }) => world.switches.flags,
};
