import type { ConvertAssetsRequest, PriceReservation } from '@/api/records/converter';
import type { BigNumber } from '@/utils/decimal';
import { FEES } from '../engine/matching';
import { enter } from '../funds/ledger';
import { worth } from '../prices';
import { records } from '../records';
import type { RestArea, World } from '../types';
import { accountOf } from './caller';
import { newId } from './collection';
import { refuse } from './refuse';
import { amountToSpend } from './spending';

const LIFE = 15_000;

interface Reservation {
  accountId: number;
  fromId: number;
  toId: number;
  price: BigNumber;
  until: number;
}

const reservations = (world: World) =>
  records(world, 'reserved prices', () => new Map<string, Reservation>());

/** Changes one currency into another at a price that holds for a few seconds. */
export const converter: RestArea = {
  reservePrice: (call): PriceReservation => {
    const { products, instruments } = call.world.config;
    const config = products
      .flatMap((one) => one.convertConfigs ?? [])
      .find(({ _id }) => _id === call.body.configId);
    const pair = instruments.find(({ instrumentId }) => instrumentId === config?.instrumentId);
    if (!pair) refuse('This conversion is not on offer.', 'TR001');
    const price = worth(call.world, pair.product1Symbol, pair.product2Symbol).dp(pair.priceDecimals);
    const reservationId = newId(call.world);
    reservations(call.world).set(reservationId, {
      accountId: accountOf(call),
      fromId: pair.product1Id,
      toId: pair.product2Id,
      price,
      until: call.world.now() + LIFE,
    });
    return { price: price.toFixed(), reservationId };
  },

  convertAssets: (call) => {
    const { reservationId }: ConvertAssetsRequest = call.body;
    const { accounts, now } = call.world;
    const reserved = reservations(call.world).get(reservationId);
    const accountId = accountOf(call);
    if (!reserved || reserved.accountId !== accountId || reserved.until < now())
      refuse('This price is no longer on offer.', 'TR002');
    const sold = amountToSpend(call, reserved.fromId, 'TR003');
    reservations(call.world).delete(reservationId);
    const income = sold.times(reserved.price);
    const bought = income.minus(income.times(FEES.Maker)).dp(2);
    const { fromId, toId } = reserved;
    accounts.debit(accountId, fromId, sold);
    enter(call.world, { accountId, productId: fromId, amount: sold.negated(), reference: 'Transfer' });
    accounts.credit(accountId, toId, bought);
    enter(call.world, { accountId, productId: toId, amount: bought, reference: 'Transfer' });
  },
};
