import { BigNumber } from '@/utils/decimal';
import { getRecords } from '../records';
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
  /** Balance after the movement. By default, the current balance. */
  balance?: BigNumber;
  /** Time of the movement. By default, now. */
  at?: number;
};

const getLedger = (world: World) => getRecords<LedgerEntry[]>(world, 'ledger', () => []);

/** Records a movement that `world.accounts` has just made. */
export function addLedgerEntry(world: World, movement: Movement) {
  const { accountId, productId, reference, type = 'Other', at = world.now() } = movement;
  const amount = new BigNumber(movement.amount);
  if (amount.isZero()) return;
  const balance = movement.balance ?? world.accounts.position(accountId, productId).amount;
  const entries = getLedger(world);
  entries.push({ id: 7001 + entries.length, accountId, productId, reference, type, amount, balance, at });
}

/** Returns an account's entries, the newest first. */
export const getLedgerOfAccount = (world: World, accountId: number): LedgerEntry[] =>
  getLedger(world)
    .filter((entry) => entry.accountId === accountId)
    .reverse();
