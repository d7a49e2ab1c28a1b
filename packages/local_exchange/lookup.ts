import { BigNumber } from '@/utils/decimal';
import type { World } from './types';
import type { Market, ProductConfig } from './web_config';

/**
 * These functions find markets and products by the names in seed data and tests. They throw if a name is unknown, so
 * that spelling mistakes are noticed.
 */

export function findMarket(world: World, pair: string): Market {
  const market = world.markets.find((one) => `${one.product1Symbol}/${one.product2Symbol}` === pair);
  if (!market) throw new Error(`No market ${pair}`);
  return market;
}

export const getLastPrice = ({ engine }: World, { instrumentId }: Market) =>
  engine.book(instrumentId)?.lastPrice ?? new BigNumber(0);

export function findProduct(world: World, symbol: string): ProductConfig {
  const product = world.config.products.find((one) => one.symbol === symbol);
  if (!product) throw new Error(`No product ${symbol}`);
  return product;
}
