import { Accounts } from './engine/accounts';
import { MatchingEngine } from './engine/matching';
import { SocketFeed } from './gateway/feed';
import { COUNTERPARTY, MAKER, MarketMaker } from './market/market_maker';
import { PriceCurves } from './market/price_curves';
import { seedAllUsers } from './seed/all_users';
import { createConfig, createMarkets, createProducts } from './seed/config';
import { seedTrades } from './seed/trades';
import { Switches } from './switches';
import type { World } from './types';

export interface WorldOptions {
  now?: () => number;
  log?: (line: string) => void;
  /** True to start with the market maker stopped, so that prices and order books are always the same. */
  frozen?: boolean;
}

/** Creates the initial state of the exchange. Clients load images from the address `origin`. */
export function createWorld(
  origin: string,
  { now = Date.now, log = () => {}, frozen = false }: WorldOptions,
): World {
  const products = createProducts(origin);
  const world = {
    now,
    log,
    random: seededRandom(7),
    config: createConfig(products),
    markets: createMarkets(products),
    users: [],
    sessions: new Set(),
    switches: new Switches(),
    mails: [],
    records: new Map(),
    prices: new PriceCurves(now(), now),
  } as unknown as World;
  if (frozen) world.prices.freeze(true);

  world.feed = new SocketFeed(world);
  world.accounts = new Accounts((accountId, productId) => world.feed.position(accountId, productId));
  world.engine = new MatchingEngine(world.markets, world.accounts, world.feed, now);
  for (const accountId of [MAKER, COUNTERPARTY])
    for (const { productId } of products) world.accounts.credit(accountId, productId, 1e12);
  seedTrades(world);
  world.marketMaker = new MarketMaker(world.markets, world.engine, world.prices, world.random);
  seedAllUsers(world);
  return world;
}

/** Creates a random number generator. It returns the same sequence of numbers after each start. */
function seededRandom(seed: number): () => number {
  let state = seed;
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let n = Math.imul(state ^ (state >>> 15), 1 | state);
    n = (n + Math.imul(n ^ (n >>> 7), 61 | n)) ^ n;
    return ((n ^ (n >>> 14)) >>> 0) / 2 ** 32;
  };
}
