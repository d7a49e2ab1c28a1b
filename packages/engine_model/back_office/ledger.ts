/*
 * Describes the request that books a credit or debit on an account, the ledger entry itself and
 * the query for entries.
 */
import { OmsOption } from '../core/base_records';
import { boolean, list, number, text, untyped } from '../core/fields';
import { record } from '../core/record';

export enum LedgerEntryStatus {
  Accepted = 'Accepted',
  Rejected = 'Rejected',
}

export enum SubmitLedgerEntryErrorCode {
  InvalidSenderAccount = 'INVALID_SENDER_ACCOUNT',
  InvalidReceiverAccount = 'INVALID_RECEIVER_ACCOUNT',
  InsufficientFunds = 'INSUFFICIENT_FUNDS',
  InvalidRequest = 'INVALID_REQUEST',
  NetworkIssue = 'NETWORK_ISSUE',
  UnknownError = 'UNKNOWN_ERROR',
}

/**
 * `credit` and `debit` are untyped here but numbers in `LedgerEntry`, so this declaration doesn't
 * restrict what a caller puts in them.
 */
export class SubmitAccountLedgerEntryRequest extends record({
  ...OmsOption.fields,
  accountId: number('AccountId'),
  productId: number('ProductId'),
  credit: untyped('CR_Amt'),
  debit: untyped('DR_Amt'),
  preventNegatives: boolean('PreventNegatives'),
}) {}

export class LedgerEntry extends record({
  accountLedgerEntryId: number('AccountLedgerEntryId'),
  accountId: number('AccountId'),
  productId: number('ProductId'),
  credit: number('CR_Amt'),
  debit: number('DR_Amt'),
  comments: list('Comments'),
  oneSidedTransaction: number('OneSidedTransaction'),
  status: text('Status'), // Result of the transaction: "Accepted" or "Rejected".
  rejectReason: number('RejectReason'),
  timestamp: number('TimeStamp'),
}) {}

/**
 * Has fields for the entry number, account, product and time, while `startIndex` and `limit` ask
 * for one part of the result. The time range uses numbers, as does `LedgerEntry.timestamp`.
 */
export class GetLedgerEntriesRequest extends record({
  accountLedgerEntryId: number('AccountLedgerEntryId'),
  startTimestamp: number('StartTimestamp'),
  endTimestamp: number('EndTimestamp'),
  accountId: number('AccountId'),
  productId: number('ProductId'),
  startIndex: number('StartIndex'),
  limit: number('Limit'),
}) {}
