// What has happened to an account's money, as the engine tells it.
import { DepositTicketStatus, WithdrawTicketStatus } from 'engine_model/back_office/ticket_status';
import {
  type FieldParsers,
  memberNameOf,
  number,
  recordParser,
  required,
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
  /** The engine's name of it; empty when it tells none. */
  Status: string;
  AssetId?: number;
  /** The product's symbol. */
  AssetName: string;
  /** In milliseconds; 0 for none. */
  CreatedTimestamp: number;
};

export type EngineDepositTicket = Ticket & {
  Amount: number;
  /** JSON, or read already; may hold the "TXId" of its blockchain. */
  DepositInfo: unknown;
};

export type EngineWithdrawTicket = Ticket & {
  /** Absent while it is unknown, like the fee: a withdrawal can be taken back all the same. */
  Amount?: number;
  FeeAmt?: number;
  /** Names the ticket in requests. */
  RequestCode?: string;
  /** JSON; may hold the "ExternalAddress" that it goes to. */
  WithdrawTransactionDetails: unknown;
};

/** A name that the app doesn't know is still the engine's word; a number says nothing. */
function wordIn(names: object) {
  const read = memberNameOf(names);
  return (value: unknown): string =>
    read(value) ?? (typeof value === 'string' && number(value) === undefined ? value : '');
}

const ticketReading = (statuses: object): FieldParsers<Ticket> => ({
  TicketNumber: number,
  Status: wordIn(statuses),
  AssetId: number,
  AssetName: textOrEmpty,
  CreatedTimestamp: time,
});

export const parseDepositTicket = recordParser<EngineDepositTicket>({
  ...ticketReading(DepositTicketStatus),
  Amount: required(number),
  DepositInfo: unchanged,
});

const parseWithdrawal = recordParser<EngineWithdrawTicket>({
  ...ticketReading(WithdrawTicketStatus),
  Amount: number,
  FeeAmt: number,
  RequestCode: text,
  WithdrawTransactionDetails: unchanged,
});

export function parseWithdrawTicket(value: unknown): EngineWithdrawTicket {
  const ticket = parseWithdrawal(value);
  if (ticket.TicketNumber === undefined && !ticket.RequestCode) throw new TypeError('Nothing names it');
  return ticket;
}

/** Money that leaves the account. */
export type Withdrawal = {
  productId: number;
  /** In plain notation. */
  amount: string;
  /** Where a crypto-asset goes. */
  address?: string;
};

export type EngineLedgerEntry = {
  TransactionId?: number;
  /** Its text form: the newer kinds have no name, but a number. */
  TransactionType: string;
  ReferenceType: string;
  /** What came in. */
  CR: number;
  /** What went out. */
  DR: number;
  /** The account's, after the entry. */
  Balance?: number;
  /** In milliseconds; 0 for none. */
  TimeStamp: number;
};

const transactionType = memberNameOf(ApAccountTransactionType);

const parseEntry = recordParser<Omit<EngineLedgerEntry, 'CR' | 'DR'> & { CR?: number; DR?: number }>({
  TransactionId: number,
  TransactionType: (value) => ApAccountTransactionTypeStr[transactionType(value) ?? ''] ?? textOrEmpty(value),
  ReferenceType: wordIn(ApAccountTransactionReferenceType),
  CR: number,
  DR: number,
  Balance: number,
  TimeStamp: time,
});

/** An entry is a credit or a debit: where neither is told, nobody knows what has moved. */
export function parseLedgerEntry(value: unknown): EngineLedgerEntry {
  const entry = parseEntry(value);
  const { CR, DR } = entry;
  if (!CR && !DR && (CR === undefined || DR === undefined)) throw new TypeError('It lacks its amount');
  return Object.assign(entry, { CR: CR ?? 0, DR: DR ?? 0 });
}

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
