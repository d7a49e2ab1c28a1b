/*
 * Describes the messages for looking up, creating, connecting, configuring, holding and freezing
 * accounts, along with their fees and badges. Requests list the fields to send and responses the
 * fields to read, with the engine's own spelling in quotes. That spelling varies between messages,
 * so copy it from the message at hand and not from a neighbour. Some requests spread
 * `OmsOption.fields`, while others declare `omsId` themselves. `AccountVerificationLevel` is
 * exported again from here, so callers can import it together with the account records.
 */
import { OmsOption } from '../core/base_records';
import { asBoolean, asNumber } from '../core/conversions';
import { boolean, list, number, text } from '../core/fields';
import { record } from '../core/record';

export { AccountVerificationLevel } from './account_verification_level';

export enum AccountType {
  Asset = 'Asset',
  Liability = 'Liability',
  ProfitLoss = 'ProfitLoss',
}

export enum AccountRiskType {
  Unknown = 'Unknown',
  Normal = 'Normal',
  NoRiskCheck = 'NoRiskCheck',
  NoTrading = 'NoTrading',
}

export enum AccountFeeProductType {
  BaseProduct = 'BaseProduct',
  SingleProduct = 'SingleProduct',
}

export enum FeeStructure {
  MakerFee = 'MakerFee',
  TakerFee = 'TakerFee',
  FlatPegToProduct = 'FlatPegToProduct',
}

/**
 * The engine's name for `omsId` is "OMSID" here, but "OMSId" in `CreateAccountRequest`. Related
 * accounts, such as `liabilityAccountId`, are given by number and not nested, so their details
 * take a separate lookup.
 */
export class AccountInfo extends record({
  omsId: number('OMSID'),
  accountId: number('AccountId'),
  accountName: text('AccountName'),
  accountHandle: text('AccountHandle'),
  firmId: text('FirmId'),
  firmName: text('FirmName'),
  accountType: text('AccountType'), // Kind of account: "Asset", "Liability" or "ProfitLoss".
  feeGroupId: number('FeeGroupID'),
  parentId: number('ParentID'),
  riskType: text('RiskType'), // Risk setting of the account, for example "Normal" or "NoTrading".
  // Number from `AccountVerificationLevel`, for example 2 for a verified account.
  verificationLevel: number('VerificationLevel'),
  // Determines in which product the account pays its fees. "SingleProduct" means one product for all fees.
  feeProductType: text('FeeProductType'),
  feeProduct: number('FeeProduct'),
  refererId: number('RefererId'),
  loyaltyProductId: number('LoyaltyProductId'),
  loyaltyEnabled: boolean('LoyaltyEnabled'),
  marginEnabled: boolean('MarginEnabled'),
  liabilityAccountId: number('LiabilityAccountId'),
  lendingAccountId: number('LendingAccountId'),
  profitLossAccountId: number('ProfitLossAccountId'),
  priceTier: number('PriceTier'),
  creditTier: number('CreditTier'),
  frozen: boolean('Frozen'),
}) {}

/**
 * Has the same fields as `GetAccountUsersRequest` and `GetUserByAccountIdRequest`. They are
 * separate classes, so a field added to one doesn't reach the others.
 */
export class GetAccountInfoRequest extends record({
  ...OmsOption.fields,
  accountId: number('AccountId'),
}) {}

export class GetAccountUsersRequest extends record({
  ...OmsOption.fields,
  accountId: number('AccountId'),
}) {}

export class GetUserByAccountIdRequest extends record({
  ...OmsOption.fields,
  accountId: number('AccountId'),
}) {}

export class GetAllOmsAccountsRequest extends record({
  ...OmsOption.fields,
  // Number from `AccountVerificationLevel`, for example 2 for a verified account.
  verificationLevel: number('VerificationLevel'),
  accountId: number('AccountId'),
  startIndex: number('StartIndex'),
  limit: number('Limit'),
}) {}

export class CreateAccountRequest extends record({
  omsId: number('OMSId'),
  accountName: text('AccountName'),
  // Number from `AccountVerificationLevel`, for example 2 for a verified account.
  verificationLevel: number('VerificationLevel'),
  riskType: text('RiskType'), // Risk setting of the account, for example "Normal" or "NoTrading".
  loyaltyProductId: number('LoyaltyProductId'),
  loyaltyProductName: number('LoyaltyProductName'),
}) {}

export class CreateAccountResponse extends record({
  success: boolean('Success'),
  id: number('Id'),
  rejectMessage: text('RejectMessage'),
}) {}

/**
 * Pairs a user with an account by number. `DisconnectAccountRequest` has the same two fields, so
 * the message type alone tells the direction.
 */
export class ConnectAccountRequest extends record({
  userId: number('UserId'),
  accountId: number('AccountId'),
}) {}

export class ConnectAccountResponse extends record({
  success: boolean('Success'),
  id: number('Id'),
  rejectMessage: text('RejectMessage'),
}) {}

export class DisconnectAccountRequest extends record({
  userId: number('UserId'),
  accountId: number('AccountId'),
}) {}

export class SetAccountVerificationLevelRequest extends record({
  userId: number('UserId'),
  // Number from `AccountVerificationLevel`, for example 2 for a verified account.
  verificationLevel: number('VerificationLevel'),
}) {}

export class AccountConfig extends record({
  key: text('Key'),
  value: text('Value'),
}) {}

export class SetAccountConfigRequest extends record({
  accountId: number('AccountId'),
  config: list('Config'),
}) {}

/**
 * Apart from "OMSId", the names start with a small letter, unlike "AccountId" in
 * `GetAccountInfoRequest`. Changing their case changes the fields that are sent.
 */
export class AddAccountHoldRequest extends record({
  omsId: number('OMSId'),
  accountId: number('accountId'),
  assetId: number('assetId'),
  amount: number('amount'),
}) {}

/**
 * Repeats the account, asset and amount of a hold and adds references to a transaction.
 * "TransactionReferenceType" starts with a capital, unlike "referenceId".
 */
export class ReverseAccountHoldRequest extends record({
  omsId: number('OMSId'),
  accountId: number('accountId'),
  assetId: number('assetId'),
  amount: number('amount'),
  transactionId: number('transactionId'),
  referenceId: number('referenceId'),
  transactionReferenceType: text('TransactionReferenceType'),
}) {}

/**
 * Serves both directions and has no field that tells which one is meant, so the call that carries
 * it must decide.
 */
export class FreezeUnfreezeAccountRequest extends record({
  ...OmsOption.fields,
  accountId: number('AccountId'),
}) {}

/**
 * The names are crossed: the engine's "FeeType" fills `feeStructure`, while `feeType` comes from
 * "FeeCalcType". If "FeeCalcType" is "Percentage" and "FeeType" is "MakerFee", then `feeType` is
 * "Percentage" and `feeStructure` is "MakerFee". The account number, active flag and amount are
 * declared with converters, unlike the numbers and flags in `AccountInfo`.
 */
export class AccountFee extends record({
  accountId: number('AccountId', asNumber),
  feeType: text('FeeCalcType'), // Method for calculating the account's fee: "FlatRate" or "Percentage".
  feeStructure: text('FeeType'), // Kind of fee, for example "MakerFee" or "TakerFee".
  isActive: boolean('IsActive', asBoolean),
  feeAmount: number('FeeAmt', asNumber),
}) {}

export class AccountBadgesRequest extends record({
  ...OmsOption.fields,
  accountId: number('AccountId'),
}) {}

export class AccountBadge extends record({
  ...OmsOption.fields,
  accountId: number('AccountId'),
  badgeId: number('BadgeId'),
  badge: text('Badge'),
  active: boolean('Active'),
}) {}

export class SubscribeAccountEventsRequest extends record({}) {}
