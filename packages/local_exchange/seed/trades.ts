/*
 * Writes 60 trades for each traded market directly to the feed, oldest first, without sending
 * orders to the engine. Trade IDs keep counting across markets.
 */
import { BigNumber } from '@/utils/decimal';
import type { Trade } from '../engine/order';
import { roundQuantity } from '../engine/steps';
import { getPriceAt, isTraded } from '../market/candles';
import type { World } from '../types';

const COUNT = 60;

/** Creates trades in the hour before the exchange starts, so that the app's lists of recent trades aren't empty. */
export function seedTrades(world: World) {
  const { random, markets, prices } = world;
  let tradeId = 0;
  for (const market of markets.filter(isTraded)) {
    let last = new BigNumber(0);
    for (let ago = COUNT; ago > 0; ago--) {
      // With `random()` between 0 and 1, the first trade is 60 to 59.1 minutes old and the last 1
      // to 0.1, so times within a market keep rising.
      const time = Math.round(prices.time() - (ago - 0.9 * random()) * 60_000);
      const price = new BigNumber(getPriceAt(prices, market, time).toFixed(market.priceDecimals));
      // Squaring favours small trades: 0.5 gives a quarter of the depth.
      const size = Math.max(market.minimumQuantity, (market.depth * random() ** 2) / price.toNumber());
      const trade: Trade = {
        tradeId: ++tradeId,
        instrumentId: market.instrumentId,
        price,
        quantity: roundQuantity(size, market),
        buyOrderId: 0,
        sellOrderId: 0,
        taker: random() < 0.5 ? 'Buy' : 'Sell',
        time,
        direction: price.eq(last) ? 0 : price.gt(last) ? 1 : 2,
      };
      last = price;
      world.feed.trade(trade);
    }
  }
}
