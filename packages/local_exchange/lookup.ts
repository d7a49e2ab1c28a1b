import { BigNumber } from '@/utils/decimal';
import type { World } from './types';
import type { Market, ProductConfig } from './web_config';

// By the names that seeds and tests use. A wrong one is a mistake of theirs, and says so.

export function marketNamed(world: World, pair: string): Market {
  const market = world.markets.find((one) => `${one.product1Symbol}/${one.product2Symbol}` === pair);
  if (!market) throw new Error(`No market ${pair}`);
  return market;
}

/** Of its last trade. */
export const lastPriceOf = ({ engine }: World, { instrumentId }: Market) =>
  engine.book(instrumentId)?.lastPrice ?? new BigNumber(0);

export function productNamed(world: World, symbol: string): ProductConfig {
  const product = world.config.products.find((one) => one.symbol === symbol);
  if (!product) throw new Error(`No product ${symbol}`);
  return product;
}
