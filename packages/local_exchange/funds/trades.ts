import { BigNumber } from '@/utils/decimal';
import type { fillRecord } from '../gateway/records';
import { records } from '../records';
import type { World } from '../types';
import { enter } from './ledger';

/** One account's side of a trade, as the engine reports it. */
export type TradeRecord = ReturnType<typeof fillRecord>;

const trades = (world: World) => records<TradeRecord[]>(world, 'account trades', () => []);

/** Adds a trade to the account's list and ledger. */
export function keepTrade(world: World, trade: TradeRecord) {
  const { AccountId: accountId, FeeProductId: feeProductId, TradeTimeMS: at } = trade;
  trades(world).push(trade);
  const isBuy = trade.Side === 'Buy';
  const [base, quote] = productsOf(world, trade);
  const fee = new BigNumber(trade.Fee);
  const common = { accountId, at, reference: 'Trade' } as const;
  for (const [productId, amount, isIncome] of [
    [base, trade.Quantity, isBuy],
    [quote, trade.Value, !isBuy],
  ] as const) {
    const { amount: after } = world.accounts.position(accountId, productId);
    const balance = productId === feeProductId ? after.plus(fee) : after;
    enter(world, { ...common, productId, type: 'Trade', amount: isIncome ? amount : -amount, balance });
  }
  enter(world, { ...common, productId: feeProductId, type: 'Fee', amount: fee.negated() });
}

/** Returns an account's trades, the newest first. */
export const tradesOf = (world: World, accountId: number): TradeRecord[] =>
  trades(world)
    .filter((trade) => trade.AccountId === accountId)
    .reverse();

/** Returns the traded product and the product of its price. */
export function productsOf(world: World, { InstrumentId }: TradeRecord): [number, number] {
  const market = world.markets.find(({ instrumentId }) => instrumentId === InstrumentId);
  return [market?.product1Id ?? 0, market?.product2Id ?? 0];
}
