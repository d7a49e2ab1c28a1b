// Deposits, withdrawals and ledger entries in the engine's format.
import { DepositTicketStatus, WithdrawTicketStatus } from 'engine_model/back_office/ticket_status';
import {
  type FieldParsers,
  memberNameOf,
  number,
  recordParser,
  requiredNumber,
  text,
  textOrEmpty,
  time,
  unchanged,
} from '@/utils/parse_record';
import {
  ApAccountTransactionReferenceType,
  ApAccountTransactionType,
  ApAccountTransactionTypeStr,
} from './account_transactions';

type Ticket = {
  TicketNumber?: number;
  /** Name of the ticket's status. Empty if the engine sends no status. */
  Status: string;
  AssetId?: number;
  /** Symbol of the product. */
  AssetName: string;
  /** Time at which the deposit or withdrawal was created, in ms since 1970. 0 if unknown. */
  CreatedTimestamp: number;
};

export type EngineDepositTicket = Ticket & {
  Amount: number;
  /**
   * Details of the deposit, as an object or a JSON string. The field "TXId" contains the id of the blockchain
   * transaction.
   */
  DepositInfo: unknown;
};

export type EngineWithdrawTicket = Ticket & {
  /**
   * Amount of the withdrawal. Undefined if the engine hasn't sent it. The app still lists a withdrawal without an
   * amount, so that the user can cancel it.
   */
  Amount?: number;
  FeeAmt?: number;
  /** Identifies the withdrawal in requests to the engine. */
  RequestCode?: string;
  /** Details of the withdrawal, as a JSON string. The field "ExternalAddress" contains the destination address. */
  WithdrawTransactionDetails: unknown;
};

/**
 * Creates a parser for an enumeration value, which the engine sends as a name or a number. The parser returns the name,
 * or "" for an unknown number.
 */
function memberOrTextParser(names: object) {
  const parse = memberNameOf(names);
  return (value: unknown): string =>
    parse(value) ?? (typeof value === 'string' && number(value) === undefined ? value : '');
}

const createTicketParsers = (statuses: object): FieldParsers<Ticket> => ({
  TicketNumber: number,
  Status: memberOrTextParser(statuses),
  AssetId: number,
  AssetName: textOrEmpty,
  CreatedTimestamp: time,
});

export const parseDepositTicket = recordParser<EngineDepositTicket>({
  ...createTicketParsers(DepositTicketStatus),
  Amount: requiredNumber,
  DepositInfo: unchanged,
});

const parseWithdrawal = recordParser<EngineWithdrawTicket>({
  ...createTicketParsers(WithdrawTicketStatus),
  Amount: number,
  FeeAmt: number,
  RequestCode: text,
  WithdrawTransactionDetails: unchanged,
});

export function parseWithdrawTicket(value: unknown): EngineWithdrawTicket {
  const ticket = parseWithdrawal(value);
  if (ticket.TicketNumber === undefined && !ticket.RequestCode)
    throw new TypeError('The withdrawal has no number and no request code');
  return ticket;
}

export type Withdrawal = {
  productId: number;
  /** Amount in decimal notation, such as "0.0000001" instead of "1e-7". */
  amount: string;
  /** Address to which a crypto-asset is withdrawn. */
  address?: string;
};

export type EngineLedgerEntry = {
  TransactionId?: number;
  /** Name of the transaction type. Newer types have a number instead. */
  TransactionType: string;
  ReferenceType: string;
  /** Credit: the amount that was added to the account. */
  CR: number;
  /** Debit: the amount that was deducted from the account. */
  DR: number;
  /** Balance of the account after the ledger entry. */
  Balance?: number;
  /** Time of the ledger entry, in ms since 1970. 0 if unknown. */
  TimeStamp: number;
};

const transactionType = memberNameOf(ApAccountTransactionType);

const parseEntry = recordParser<Omit<EngineLedgerEntry, 'CR' | 'DR'> & { CR?: number; DR?: number }>({
  TransactionId: number,
  TransactionType: (value) => ApAccountTransactionTypeStr[transactionType(value) ?? ''] ?? textOrEmpty(value),
  ReferenceType: memberOrTextParser(ApAccountTransactionReferenceType),
  CR: number,
  DR: number,
  Balance: number,
  TimeStamp: time,
});

/** Parses a ledger entry, which is either a credit or a debit. Throws if its amount is missing. */
export function parseLedgerEntry(value: unknown): EngineLedgerEntry {
  const entry = parseEntry(value);
  const { CR, DR } = entry;
  if (!CR && !DR && (CR === undefined || DR === undefined))
    throw new TypeError('The ledger entry has no amount');
  return Object.assign(entry, { CR: CR ?? 0, DR: DR ?? 0 });
}

/** Returns a field of an object, or "" if the field is missing. The object can also be encoded as a JSON string. */
export function getField(details: unknown, name: string): string {
  let record = details;
  try {
    if (typeof details === 'string') record = JSON.parse(details);
  } catch {
    return '';
  }
  const value = record && typeof record === 'object' ? (record as Record<string, unknown>)[name] : undefined;
  return value === undefined || value === null ? '' : String(value);
}
