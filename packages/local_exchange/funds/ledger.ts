import { BigNumber } from '@/utils/decimal';
import { getRecords } from '../records';
import type { World } from '../types';

/**
 * Kind of a ledger entry. `reference` is the kind of record that caused the entry, such as a trade or a deposit. `type`
 * is the purpose of the amount, such as a fee. The engine sends newer types as numbers, because it has no names for
 * them.
 */
interface Kind {
  reference: 'Trade' | 'Deposit' | 'Withdraw' | 'Transfer' | 'ManualEntry';
  type?: 'Trade' | 'Fee' | 'Other' | '101' | '102' | '103' | '104' | '105' | '107';
}

export interface LedgerEntry extends Required<Kind> {
  id: number;
  accountId: number;
  productId: number;
  /** Positive if the account received the amount, negative if it paid the amount. */
  amount: BigNumber;
  /** The account's balance after this entry. */
  balance: BigNumber;
  at: number;
}

type Movement = Kind & {
  accountId: number;
  productId: number;
  amount: BigNumber.Value;
  /** Balance that the ledger entry contains. By default, the account's current balance. */
  balance?: BigNumber;
  /** Time that the ledger entry contains, in ms. By default, the current time. */
  at?: number;
};

const getLedger = (world: World) => getRecords<LedgerEntry[]>(world, 'ledger', () => []);

/**
 * Records a movement of money in the ledger. Update the balance in `world.accounts` first, because the ledger entry
 * contains the new balance.
 */
export function addLedgerEntry(world: World, movement: Movement) {
  const { accountId, productId, reference, type = 'Other', at = world.now() } = movement;
  const amount = new BigNumber(movement.amount);
  if (amount.isZero()) return;
  const balance = movement.balance ?? world.accounts.position(accountId, productId).amount;
  const entries = getLedger(world);
  entries.push({ id: 7001 + entries.length, accountId, productId, reference, type, amount, balance, at });
}

/** Returns an account's ledger entries, newest first. */
export const getLedgerOfAccount = (world: World, accountId: number): LedgerEntry[] =>
  getLedger(world)
    .filter((entry) => entry.accountId === accountId)
    .reverse();
