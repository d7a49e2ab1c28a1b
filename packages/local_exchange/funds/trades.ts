import { BigNumber } from '@/utils/decimal';
import type { toFillRecord } from '../gateway/records';
import { getRecords } from '../records';
import type { World } from '../types';
import { addLedgerEntry } from './ledger';

/** One account's part in a trade, in the format of the engine. */
export type TradeRecord = ReturnType<typeof toFillRecord>;

const getAllTrades = (world: World) => getRecords<TradeRecord[]>(world, 'account trades', () => []);

/** Adds a trade to the trades and the ledger of its account. */
export function recordTrade(world: World, trade: TradeRecord) {
  const { AccountId: accountId, FeeProductId: feeProductId, TradeTimeMS: at } = trade;
  getAllTrades(world).push(trade);
  const isBuy = trade.Side === 'Buy';
  const [base, quote] = getProducts(world, trade);
  const fee = new BigNumber(trade.Fee);
  const common = { accountId, at, reference: 'Trade' } as const;
  for (const [productId, amount, isIncome] of [
    [base, trade.Quantity, isBuy],
    [quote, trade.Value, !isBuy],
  ] as const) {
    const { amount: after } = world.accounts.position(accountId, productId);
    const balance = productId === feeProductId ? after.plus(fee) : after;
    addLedgerEntry(world, {
      ...common,
      productId,
      type: 'Trade',
      amount: isIncome ? amount : -amount,
      balance,
    });
  }
  addLedgerEntry(world, { ...common, productId: feeProductId, type: 'Fee', amount: fee.negated() });
}

/** Returns an account's trades, newest first. */
export const getTrades = (world: World, accountId: number): TradeRecord[] =>
  getAllTrades(world)
    .filter((trade) => trade.AccountId === accountId)
    .reverse();

/** Returns the ids of the traded product and of the currency in which it is priced. */
export function getProducts(world: World, { InstrumentId }: TradeRecord): [number, number] {
  const market = world.markets.find(({ instrumentId }) => instrumentId === InstrumentId);
  return [market?.product1Id ?? 0, market?.product2Id ?? 0];
}
