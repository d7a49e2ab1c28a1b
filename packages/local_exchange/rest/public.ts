import type { ReleaseData } from '@/api/records/public';
import { configHash } from '@/utils/config_hash';
import { BigNumber } from '@/utils/decimal';
import { worth } from '../prices';
import type { RestArea } from '../types';

/** What everyone may ask, signed in or not. */
export const publicData: RestArea = {
  publicGetWebConfig: ({ query, world }) =>
    query.get('hash') === configHash(world.config) ? {} : world.config,

  /** How many units of each fiat currency one of the asked currency buys. */
  publicGetFiatExchangeRates: ({ path: { symbol: asked = '' }, world }) =>
    Object.fromEntries(
      world.config.products
        .filter((product) => product.type === 'NationalCurrency')
        .map(({ symbol }) => [symbol, new BigNumber(worth(world, asked, symbol)).dp(6).toNumber()]),
    ),

  publicGetExchangeRates: ({ path: { symbol1 = '', symbol2 = '' }, world }) => ({
    rate: worth(world, symbol1, symbol2).dp(6).toNumber(),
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

  /** Stands in for the remote flags that a phone reads from its push service. */
  remoteFlags: ({ world }) => world.switches.flags,
};
