import { BigNumber } from '@/utils/decimal';
import type { Side } from '../engine/order';
import { CROWD } from '../market/market_maker';
import type { World } from '../types';

export const ordersControl = (world: World) => ({
  /** Somebody takes this much from the book at once, best price first: trade("BTC/CAD", "Sell", 0.01). */
  trade(pair: string, side: Side, quantity: number) {
    const market = world.markets.find((one) => `${one.product1Symbol}/${one.product2Symbol}` === pair);
    if (!market) throw new Error(`No market ${pair}`);
    world.engine.send({
      accountId: CROWD,
      instrumentId: market.instrumentId,
      side,
      type: 'Market',
      timeInForce: 'IOC',
      quantity: new BigNumber(quantity),
    });
  },
});
