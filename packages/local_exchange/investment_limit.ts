import { BigNumber } from '@/utils/decimal';
import { getExchangeRate } from './prices';
import type { World } from './types';
import type { InstrumentConfig } from './web_config';

/**
 * Maximum amount in Canadian dollars that an account may invest in one asset. The assets in `UNLIMITED` have no
 * maximum.
 */
const INVESTMENT_LIMIT = 30_000;
const UNLIMITED = ['BTC', 'ETH', 'LTC', 'BCH', 'USDC', 'USD'];

/**
 * Returns how much of an instrument's asset an account may still buy, in dollars and in units. Returns undefined if the
 * asset has no limit.
 */
export function getRemainingInvestment(world: World, accountId: number, instrument: InstrumentConfig) {
  const { product1Id, product1Symbol, quantityDecimals } = instrument;
  if (UNLIMITED.includes(product1Symbol)) return undefined;
  const price = getExchangeRate(world, product1Symbol, 'CAD');
  const held = world.accounts.position(accountId, product1Id).amount;
  const amount = BigNumber.max(0, new BigNumber(INVESTMENT_LIMIT).minus(held.times(price)));
  return { amount: amount.dp(2), quantity: amount.div(price).dp(quantityDecimals) };
}
