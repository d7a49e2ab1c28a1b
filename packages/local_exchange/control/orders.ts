import { BigNumber } from '@/utils/decimal';
import type { Side } from '../engine/order';
import { getAccountName } from '../gateway/accounts';
import { findMarket } from '../lookup';
import { COUNTERPARTY } from '../market/market_maker';
import type { World } from '../types';

/** Returns the latest open order of an account. Never returns a stop order. */
function findLatestOrder(world: World, account: string) {
  const accountId = world.users
    .flatMap(({ accountIds }) => accountIds)
    .find((id) => getAccountName(world, id) === account);
  const order = world.engine.openOrders(accountId ?? 0).find(({ stopPrice }) => !stopPrice);
  if (!order) throw new Error(`${account} has no open order`);
  return order;
}

export const ordersControl = (world: World) => ({
  /**
   * Buys or sells at the best prices in the order book, on behalf of a simulated customer.
   * Example: trade("BTC/CAD", "Sell", 0.01).
   */
  trade(pair: string, side: Side, quantity: number) {
    world.engine.send({
      accountId: COUNTERPARTY,
      instrumentId: findMarket(world, pair).instrumentId,
      side,
      type: 'Market',
      timeInForce: 'IOC',
      quantity: new BigNumber(quantity),
    });
  },

  /** Fills the latest open order of an account. Example: fillOrder("Bergeron Holdings"). */
  fillOrder(account: string) {
    const order = findLatestOrder(world, account);
    const market = world.markets.find((one) => one.instrumentId === order.instrumentId);
    if (!market) throw new Error(`${account}'s order has no market`);
    const { instrumentId, limitPrice, open } = order;
    const side = order.side === 'Buy' ? 'Sell' : 'Buy';
    // Fills the account's latest open order with an opposite order. The engine first fills all orders with better
    // prices, so the opposite order must be large enough for them, too.
    const offers = world.engine.book(instrumentId)?.getOffers(side, limitPrice) ?? [];
    const quantity = offers
      .slice(0, offers.indexOf(order))
      .reduce((sum, offer) => sum.plus(offer.open), open);
    world.engine.send({
      accountId: COUNTERPARTY,
      instrumentId,
      side,
      type: 'Limit',
      timeInForce: 'IOC',
      quantity,
      limitPrice,
    });
    world.marketMaker.settle(market);
  },

  /** Cancels the account's latest open order, as if the user had done so on a different device. */
  cancelOrder(account: string) {
    world.engine.cancel(findLatestOrder(world, account));
  },
});
