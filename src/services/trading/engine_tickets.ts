// What has happened to an account's money, as the engine tells it.
import type { TicketStatus } from '@/utils/transaction_vocabulary';

type Ticket = {
  TicketNumber: number;
  Status: TicketStatus;
  AssetId: number;
  /** The product's symbol. */
  AssetName?: string;
  Amount: number;
  CreatedTimestamp: string | number;
};

export type EngineDepositTicket = Ticket & {
  /** JSON, or read already; may hold the "TXId" of its blockchain. */
  DepositInfo?: unknown;
};

export type EngineWithdrawTicket = Ticket & {
  /** Names the ticket in requests. */
  RequestCode: string;
  FeeAmt: number;
  /** JSON; may hold the "ExternalAddress" that it goes to. */
  WithdrawTransactionDetails?: string | null;
};

/** Money that leaves the account. */
export type Withdrawal = {
  productId: number;
  /** In plain notation. */
  amount: string;
  /** Where a crypto-asset goes. */
  address?: string;
};

export type EngineLedgerEntry = {
  TransactionId: number;
  /** The newer kinds have no name, but a number. */
  TransactionType: string | number;
  ReferenceType: string | number;
  /** What came in. */
  CR: number;
  /** What went out. */
  DR: number;
  /** The account's, after the entry. */
  Balance: number;
  TimeStamp: number;
};

/** The member of a record that travels as JSON, or as itself; empty when there is none to read. */
export function memberOf(details: unknown, name: string): string {
  let record = details;
  try {
    if (typeof details === 'string') record = JSON.parse(details);
  } catch {
    return '';
  }
  const value = record && typeof record === 'object' ? (record as Record<string, unknown>)[name] : undefined;
  return value === undefined || value === null ? '' : String(value);
}
