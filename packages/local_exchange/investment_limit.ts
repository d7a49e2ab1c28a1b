import { BigNumber } from '@/utils/decimal';
import { worth } from './prices';
import type { World } from './types';
import type { InstrumentConfig } from './web_config';

/** What one account may put into an asset, in Canadian dollars; these assets have no limit. */
const INVESTMENT_LIMIT = 30_000;
const UNLIMITED = ['BTC', 'ETH', 'LTC', 'BCH', 'USDC', 'USD'];

/** How much an account may still buy of what an instrument trades, in dollars and in units of it. */
export function investmentLeft(world: World, accountId: number, instrument: InstrumentConfig) {
  const { product1Id, product1Symbol, quantityDecimals } = instrument;
  if (UNLIMITED.includes(product1Symbol)) return undefined;
  const price = worth(world, product1Symbol, 'CAD');
  const held = world.accounts.position(accountId, product1Id).amount;
  const amount = BigNumber.max(0, new BigNumber(INVESTMENT_LIMIT).minus(held.times(price)));
  return { amount: amount.dp(2), quantity: amount.div(price).dp(quantityDecimals) };
}
