import { BigNumber } from '@/utils/decimal';
import type { World } from '../types';
import { verified } from './profiles';
import { createUser, PASSWORD } from './users';

const HOUR = 3_600_000;
const PAST_ORDERS = 90;

/** People who may not trade, each for a reason of their own, and one with a long history of orders. */
export function seedTraders(world: World) {
  const common = { password: PASSWORD, verificationLevel: 2 };
  const failed = createUser(world, { ...common, userName: 'nora', firstName: 'Nora', lastName: 'Lavoie' });
  Object.assign(failed.profile, verified, { appropriatenessQuestionnaireStatus: 'FAILED' });

  const unknown = { verificationLevel: 0, userName: 'hugo', firstName: 'Hugo', lastName: 'Martel' };
  Object.assign(createUser(world, { ...common, ...unknown }).profile, verified);

  const busy = createUser(world, { ...common, userName: 'felix', firstName: 'Felix', lastName: 'Wong' });
  Object.assign(busy.profile, verified);
  for (let ago = PAST_ORDERS; ago > 0; ago--) tellPastOrder(world, busy.accountIds[0] ?? 0, ago);
}

/** One order so many hours ago; every third was cancelled. It has left nothing in books and balances. */
function tellPastOrder(world: World, accountId: number, ago: number) {
  const market = world.markets[ago % 3];
  if (!market) return;
  const price = world.engine.book(market.instrumentId)?.lastPrice ?? new BigNumber(1);
  const limitPrice = price.times(1 + (ago % 7) / 100).dp(market.priceDecimals);
  const quantity = new BigNumber(market.minimumQuantity).times(100 + ago);
  const isCancelled = ago % 3 === 0;
  const time = world.now() - ago * HOUR;
  const orderId = PAST_ORDERS - ago + 1;
  world.feed.order({
    accountId,
    instrumentId: market.instrumentId,
    side: ago % 2 ? 'Buy' : 'Sell',
    type: 'Limit',
    timeInForce: 'GTC',
    quantity,
    limitPrice,
    orderId,
    origOrderId: orderId,
    open: isCancelled ? quantity : new BigNumber(0),
    value: isCancelled ? new BigNumber(0) : quantity.times(limitPrice),
    held: new BigNumber(0),
    state: isCancelled ? 'Canceled' : 'FullyExecuted',
    changeReason: isCancelled ? 'UserModified' : 'Trade',
    receiveTime: time,
    updateTime: time,
  });
}
