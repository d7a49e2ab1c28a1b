import type { ReleaseData } from '@/api/records/public';
import { configHash } from '@/utils/config_hash';
import { BigNumber } from '@/utils/decimal';
import { getExchangeRate } from '../prices';
import type { RestArea } from '../types';

/** Operations that don't require signing in. */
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

  /** Replaces the remote flags that phones read from the push service. */
  remoteFlags: ({ world }) => world.switches.flags,
};
