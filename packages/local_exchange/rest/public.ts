import type { ReleaseData } from '@/api/records/public';
import { configHash } from '@/utils/config_hash';
import { BigNumber } from '@/utils/decimal';
import { worth } from '../prices';
import type { RestArea } from '../types';

/** What everyone may ask, signed in or not. */
export const publicData: RestArea = {
  publicGetWebConfig: ({ query, world }) =>
    query.get('hash') === configHash(world.config) ? {} : world.config,

  /** What one unit of the asked currency is worth in each fiat currency. */
  publicGetFiatExchangeRates: ({ path, world }) =>
    Object.fromEntries(
      world.config.products
        .filter((product) => product.type === 'NationalCurrency')
        .map(({ symbol }) => [symbol, new BigNumber(worth(world, symbol, path.symbol)).dp(6).toNumber()]),
    ),

  publicGetExchangeRates: ({ path, world }) => ({
    rate: worth(world, path.symbol1, path.symbol2).dp(6).toNumber(),
  }),

  publicCheckIfCryptoAddressBlocked: ({ path }) => ({ blocked: path.address.toLowerCase().endsWith('dead') }),

  publicGetProductVersion: ({ path }): ReleaseData => ({
    version: path.version,
    notes: ['Prices load faster.', 'Small repairs here and there.'],
    required: false,
    hasNewFeature: false,
  }),

  /** Stands in for the remote flags that a phone reads from its push service. */
  remoteFlags: ({ world }) => world.switches.flags,
};
