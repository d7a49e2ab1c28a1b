/*
 * Describes the entries of an account's ledger, the numeric codes for their types, and the request
 * that fetches them. `Transaction` passes its two coded fields through enum transforms.
 */
import { OmsOption } from './core/base_records';
import { number, untyped } from './core/fields';
import { record } from './core/record';
import { TransformApEnum } from './core/transform_ap_enum';
import { TransactionReferenceType } from './transaction_reference_type';

/**
 * The numbers are the codes in the engine's data and have gaps: 16 is followed by 21, and 25 by
 * 101. Keep each value explicit, since a member without one would get the previous number plus
 * one.
 */
export enum TransactionType {
  Fee = 1,
  Trade = 2,
  Other = 3,
  Reverse = 4,
  Hold = 5,
  Rebate = 6,
  MarginAcquisition = 7,
  MarginRelinquishByTrade = 8,
  MarginInterestTransfer = 9,
  MarginOperatorTransferToMarginAccount = 10,
  MarginOperatorTransferToAssetAccount = 11,
  MarginUserTransfer = 12,
  MarginRelinquishByTransfer = 13,
  MarginRelinquishByReverseTrade = 14,
  Distribution = 15,
  Payment = 16,
  OperatorLend = 21,
  OperatorReceived = 22,
  Rebalance = 23,
  Commission = 24,
  Reward = 25,
  AffiliateReward = 101,
  StakingDepositFunds = 102,
  StakingRefund = 103,
  StakingReward = 104,
  PromoCodeReward = 105,
  StakingPartialRefund = 106,
  Airdrop = 107,
  SurveyReward = 108,
}

/**
 * Credit and debit are separate fields, read from the short keys `CR` and `DR`. The time's key is
 * `TimeStamp` with a capital S, unlike `StartTimestamp` in the request below.
 */
export class Transaction extends record({
  transactionId: number('TransactionId'),
  omsId: number('OMSId'),
  accountId: number('AccountId'),
  creditEntry: number('CR'),
  debitEntry: number('DR'),
  counterparty: number('Counterparty'),
  transactionType: number('TransactionType', TransformApEnum(TransactionType)),
  referenceId: number('ReferenceId'),
  referenceType: number('ReferenceType', TransformApEnum(TransactionReferenceType)),
  productId: number('ProductId'),
  balance: number('Balance'),
  timestamp: number('TimeStamp'),
}) {}

/**
 * Both time limits are `untyped` here, whereas the trade requests declare theirs as numbers.
 */
export class GetAccountTransactionsRequest extends record({
  ...OmsOption.fields,
  accountId: number('AccountId'),
  depth: number('Depth'),
  startIndex: number('StartIndex'),
  productId: number('ProductId'),
  startTimestamp: untyped('StartTimestamp'),
  endTimestamp: untyped('EndTimestamp'),
}) {}
