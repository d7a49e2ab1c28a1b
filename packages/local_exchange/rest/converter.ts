/*
 * Quotes a price for a configured currency pair and then converts an amount at that price. A
 * reservation id links the two operations: the first stores the price, the account and both
 * products under it, and the second looks them up, works out the amount to spend and moves it
 * between the account's two balances. Each movement also gets a ledger entry.
 */
import type { ConvertAssetsRequest, PriceReservation } from '@/api/records/converter';
import type { BigNumber } from '@/utils/decimal';
import { FEES } from '../engine/matching';
import { addLedgerEntry } from '../funds/ledger';
import { getExchangeRate } from '../prices';
import { getRecords } from '../records';
import type { RestArea, World } from '../types';
import { getAccountId } from './caller';
import { createId } from './collection';
import { refuse } from './refuse';
import { getAmountToSpend } from './spending';

const LIFETIME_MS = 15_000;

interface Reservation {
  accountId: number;
  fromId: number;
  toId: number;
  price: BigNumber;
  until: number;
}

const getReservations = (world: World) =>
  getRecords(world, 'reserved prices', () => new Map<string, Reservation>());

/**
 * REST operations that convert one currency into another. The exchange reserves each quoted price for a few seconds.
 */
export const converter: RestArea = {
  reservePrice: (call): PriceReservation => {
    const { products, instruments } = call.world.config;
    const config = products
      .flatMap((one) => one.convertConfigs ?? [])
      .find(({ _id }) => _id === call.body.configId);
    const pair = instruments.find(({ instrumentId }) => instrumentId === config?.instrumentId);
    if (!pair) refuse('This conversion is not on offer.', 'TR001');
    // Rounding happens before the price is stored, so the conversion uses exactly the price that
    // the response quotes.
    const price = getExchangeRate(call.world, pair.product1Symbol, pair.product2Symbol).dp(
      pair.priceDecimals,
    );
    const reservationId = createId(call.world);
    getReservations(call.world).set(reservationId, {
      accountId: getAccountId(call),
      fromId: pair.product1Id,
      toId: pair.product2Id,
      price,
      until: call.world.now() + LIFETIME_MS,
    });
    return { price: price.toFixed(), reservationId };
  },

  convertAssets: (call) => {
    const { reservationId }: ConvertAssetsRequest = call.body;
    const { accounts, now } = call.world;
    const reserved = getReservations(call.world).get(reservationId);
    const accountId = getAccountId(call);
    // A reservation counts only for the account that made it. It still holds at exactly `until`;
    // one millisecond later it is refused.
    if (!reserved || reserved.accountId !== accountId || reserved.until < now())
      refuse('This price is no longer on offer.', 'TR002');
    const sold = getAmountToSpend(call, reserved.fromId, 'TR003');
    // The reservation goes only once the amount is known, so a request refused in the step before
    // can be repeated until the price expires. After this line the same id can't be used for a
    // second conversion.
    getReservations(call.world).delete(reservationId);
    const income = sold.times(reserved.price);
    // The fee comes out of the income, not the amount sold: 2 units at a price of 50 give 100, and
    // a fee rate of 0.002, for instance, would leave 99.80.
    const bought = income.minus(income.times(FEES.Maker)).dp(2);
    const { fromId, toId } = reserved;
    accounts.debit(accountId, fromId, sold);
    addLedgerEntry(call.world, {
      accountId,
      productId: fromId,
      amount: sold.negated(),
      reference: 'Transfer',
    });
    accounts.credit(accountId, toId, bought);
    addLedgerEntry(call.world, { accountId, productId: toId, amount: bought, reference: 'Transfer' });
  },
};
