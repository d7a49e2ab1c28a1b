import { BigNumber } from '@/utils/decimal';
import { records } from '../records';
import type { World } from '../types';

/** Reference and type of an entry. The engine has only numbers for newer types. */
interface Kind {
  reference: 'Trade' | 'Deposit' | 'Withdraw' | 'Transfer' | 'ManualEntry';
  type?: 'Trade' | 'Fee' | 'Other' | '101' | '102' | '103' | '104' | '105' | '107';
}

export interface LedgerEntry extends Required<Kind> {
  id: number;
  accountId: number;
  productId: number;
  /** Positive for received, negative for sent amounts. */
  amount: BigNumber;
  /** The account's balance after this entry. */
  balance: BigNumber;
  at: number;
}

type Movement = Kind & {
  accountId: number;
  productId: number;
  amount: BigNumber.Value;
  /** The current balance by default. */
  balance?: BigNumber;
  /** Now by default. */
  at?: number;
};

const ledger = (world: World) => records<LedgerEntry[]>(world, 'ledger', () => []);

/** Records a movement that `world.accounts` has just made. */
export function enter(world: World, movement: Movement) {
  const { accountId, productId, reference, type = 'Other', at = world.now() } = movement;
  const amount = new BigNumber(movement.amount);
  if (amount.isZero()) return;
  const balance = movement.balance ?? world.accounts.position(accountId, productId).amount;
  const entries = ledger(world);
  entries.push({ id: 7001 + entries.length, accountId, productId, reference, type, amount, balance, at });
}

/** Returns an account's entries, the newest first. */
export const ledgerOf = (world: World, accountId: number): LedgerEntry[] =>
  ledger(world)
    .filter((entry) => entry.accountId === accountId)
    .reverse();
