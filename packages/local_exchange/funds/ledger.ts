import { BigNumber } from '@/utils/decimal';
import { records } from '../records';
import type { World } from '../types';

/** What an entry belongs to, and what it is there; the engine has no name for the newer kinds, only a number. */
interface Kind {
  reference: 'Trade' | 'Deposit' | 'Withdraw' | 'Transfer' | 'ManualEntry';
  type?: 'Trade' | 'Fee' | 'Other' | '101' | '102' | '103' | '104' | '105' | '107';
}

export interface LedgerEntry extends Required<Kind> {
  id: number;
  accountId: number;
  productId: number;
  /** Above 0 what came in, below 0 what went out. */
  amount: BigNumber;
  /** The account's, after the entry. */
  balance: BigNumber;
  at: number;
}

type Movement = Kind & {
  accountId: number;
  productId: number;
  amount: BigNumber.Value;
  /** The present one when absent. */
  balance?: BigNumber;
  /** Now when absent. */
  at?: number;
};

const ledger = (world: World) => records<LedgerEntry[]>(world, 'ledger', () => []);

/** Writes down what `world.accounts` has just moved. */
export function enter(world: World, movement: Movement) {
  const { accountId, productId, reference, type = 'Other', at = world.now() } = movement;
  const amount = new BigNumber(movement.amount);
  if (amount.isZero()) return;
  const balance = movement.balance ?? world.accounts.position(accountId, productId).amount;
  const entries = ledger(world);
  entries.push({ id: 7001 + entries.length, accountId, productId, reference, type, amount, balance, at });
}

/** An account's entries, the newest first. */
export const ledgerOf = (world: World, accountId: number): LedgerEntry[] =>
  ledger(world)
    .filter((entry) => entry.accountId === accountId)
    .reverse();
