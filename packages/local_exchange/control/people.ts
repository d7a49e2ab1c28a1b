import type { UserProfile } from '@/api/records/user';
import { accountName } from '../gateway/accounts';
import { CROWD } from '../market/market_maker';
import type { World } from '../types';

export const peopleControl = (world: World) => ({
  /** Sets fields of what the back end knows of a user: profile("emma", { dob: "1960-01-31" }). */
  profile(userName: string, fields: Partial<UserProfile>) {
    const user = world.users.find((one) => one.userName === userName);
    if (!user) throw new Error(`No user ${userName}`);
    Object.assign(user.profile, fields);
  },

  /** Somebody takes the latest open order of an account: fillOrder("Bergeron Holdings"). */
  fillOrder(account: string) {
    const accountId = world.users
      .flatMap(({ accountIds }) => accountIds)
      .find((id) => accountName(world, id) === account);
    const order = world.engine.openOrders(accountId ?? 0).find(({ stopPrice }) => !stopPrice);
    const market = world.markets.find((one) => one.instrumentId === order?.instrumentId);
    if (!order || !market) throw new Error(`${account} has no open order`);
    const { instrumentId, limitPrice, open } = order;
    const side = order.side === 'Buy' ? 'Sell' : 'Buy';
    // the better ones go first
    const offers = world.engine.book(instrumentId)?.offersFor(side, limitPrice) ?? [];
    const quantity = offers
      .slice(0, offers.indexOf(order))
      .reduce((sum, offer) => sum.plus(offer.open), open);
    world.engine.send({
      accountId: CROWD,
      instrumentId,
      side,
      type: 'Limit',
      timeInForce: 'IOC',
      quantity,
      limitPrice,
    });
    world.marketMaker.settle(market);
  },
});
