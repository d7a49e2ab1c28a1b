/*
 * Describes the request, the response details and the error codes of a transfer of funds.
 */
import { OmsOption } from '../core/base_records';
import { number } from '../core/fields';
import { record } from '../core/record';

/**
 * Has the same codes as `SubmitLedgerEntryErrorCode`, but TypeScript doesn't let one enumeration
 * stand in for the other.
 */
export enum TransferFundsErrorCode {
  InvalidSenderAccount = 'INVALID_SENDER_ACCOUNT',
  InvalidReceiverAccount = 'INVALID_RECEIVER_ACCOUNT',
  InsufficientFunds = 'INSUFFICIENT_FUNDS',
  InvalidRequest = 'INVALID_REQUEST',
  NetworkIssue = 'NETWORK_ISSUE',
  UnknownError = 'UNKNOWN_ERROR',
}

export class TransferFundsResponseDetails extends record({
  transferId: number('TransferId'),
}) {}

export class TransferFundsRequest extends record(OmsOption.fields) {}
