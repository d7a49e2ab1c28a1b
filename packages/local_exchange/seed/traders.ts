import { BigNumber } from '@/utils/decimal';
import type { World } from '../types';
import { createCustomer } from './create_user';

const HOUR = 3_600_000;
const PAST_ORDERS = 90;

/** Creates two users who aren't allowed to trade, each for a different reason, and one with a long order history. */
export function seedTraders(world: World) {
  const profile = { appropriatenessQuestionnaireStatus: 'FAILED' } as const;
  createCustomer(world, { userName: 'nora', firstName: 'Nora', lastName: 'Lavoie' }, { profile });
  createCustomer(world, { userName: 'hugo', firstName: 'Hugo', lastName: 'Martel', verificationLevel: 0 });

  const felix = { userName: 'felix', firstName: 'Felix', lastName: 'Wong' };
  const { accountId } = createCustomer(world, felix);
  for (let ago = PAST_ORDERS; ago > 0; ago--) addPastOrder(world, accountId, ago);
}

/**
 * Adds a past order to an account's history, without changing order books or balances. Every third of these orders was
 * cancelled, and the others were filled.
 */
function addPastOrder(world: World, accountId: number, ago: number) {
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
