/*
 * Describes withdrawal requests, replies, fees and tickets as tables from which
 * `transformResponse` reads and `toWire` writes. Classes with an empty table rename nothing, so
 * their callers use the engine's own keys. A ticket goes further: some of its fields arrive as
 * JSON text and are parsed into the form, transaction, comment and attachment records.
 */
import { ApResponseBase, OmsOption } from '../core/base_records';
import { asBoolean, asNumber } from '../core/conversions';
import { boolean, list, number, text } from '../core/fields';
import { recordText, recordTextOrNull, recordTexts } from '../core/json_text';
import { record } from '../core/record';
import { TransformApEnum } from '../core/transform_ap_enum';
import { ticketFields } from './ticket_fields';
import { WithdrawTicketStatus } from './ticket_status';

export class CreateWithdrawTicketRequest extends record({}) {}

export class CreateWithdrawTicketRequestMfa extends record({}) {}

export class CancelWithdrawRequest extends record({}) {}

/**
 * Copies the fields of `OmsOption` instead of inheriting from it, because conversion looks only at
 * the table of the class itself.
 */
export class GetWithdrawTicketRequest extends record({
  ...OmsOption.fields,
  accountId: number('AccountId'),
  requestCode: text('RequestCode'),
  ticketId: number('TicketId'),
}) {}

export class GetWithdrawTicketsRequest extends record({}) {}

export class GetWithdrawFeeRequest extends record({}) {}

/**
 * Keys match by exact case, so `errMsg` and the "errormsg" behind `errorMessage` are separate
 * fields.
 */
export class CreateWithdrawTicketResponse extends record({
  ...ApResponseBase.fields,
  authenticated: boolean('TFaAuthenticated'),
  errMsg: text('errMsg'),
  result: boolean('result'),
}) {}

export class WithdrawFee extends record({
  feeAmount: number('FeeAmount'),
  ticketAmount: number('TicketAmount'),
}) {}

/**
 * The conversions accept strings: "0.25" becomes 0.25, and "False" becomes false. An empty or null
 * amount leaves `feeAmount` unset.
 */
export class OmsWithdrawFee extends record({
  accountId: number('AccountId', asNumber),
  accountProviderId: number('AccountProviderId', asNumber),
  isActive: boolean('IsActive', asBoolean),
  productId: number('ProductId', asNumber),
  feeAmount: number('FeeAmt', asNumber),
  feeType: text('FeeCalcType'),
}) {}

export class WithdrawTemplateType extends record({
  accountProviderId: number('AccountProviderId'),
  templateName: text('TemplateName'),
  accountProviderName: text('AccountProviderName'),
}) {}

/**
 * Covers the forms of crypto and fiat withdrawals, so a given ticket fills only part of it. A key
 * that isn't in the table, such as "SardineSessionKey", keeps the engine's name.
 */
export class WithdrawTicketTemplateForm extends record({
  userId: number('UserId'),
  templateType: text('TemplateType'),
  comment: text('Comment'),
  externalAddress: text('ExternalAddress'),
  tag: text('Tag'),
  fiatWithdrawMethod: text('Withdraw Method'),
  bankName: text('Bank Name'),
  bankAccountNumber: text('Bank Account Number'),
  beneficiaryName: text('Beneficiary Name'),
  transitNumber: text('Transit Number'),
  swiftCode: text('SWIFT Code'),
  dfpRequestId: text('DfpRequestId'),
}) {}

export class WithdrawTicketTransactionDetails extends record({
  accountProviderId: number('AccountProviderId'),
  txId: text('TxId'),
  externalAddress: text('ExternalAddress'),
  amount: number('Amount'),
  confirmed: boolean('Confirmed'),
  lastUpdated: text('LastUpdated'),
  timeSubmitted: text('TimeSubmitted'),
  accountProviderName: text('AccountProviderName'),
}) {}

/**
 * No fields are declared, so parsed keys stay unchanged, and the index signature lets code read
 * them as unknown values.
 */
export class WithdrawTicketComment extends record({}) {
  [key: string]: unknown;
}

export class WithdrawTicketAttachment extends record({}) {
  [key: string]: unknown;
}

/**
 * The nested classes must be declared above, because this table is built while the module loads.
 * Invalid text has different effects: `templateForm` becomes an empty record and a comment stays a
 * string, but `withdrawTransactionDetails` throws, and then the whole ticket isn't converted.
 */
export class WithdrawTicket extends record({
  ...ticketFields,
  templateForm: recordText('TemplateForm', WithdrawTicketTemplateForm),
  templateFormType: text('TemplateFormType'),
  emailRequestCode: text('EmailRequestCode'),
  requestUserId: number('RequestUserId'),
  status: number('Status', TransformApEnum(WithdrawTicketStatus)),
  withdrawTransactionDetails: recordTextOrNull(
    'WithdrawTransactionDetails',
    WithdrawTicketTransactionDetails,
  ),
  lastUpdateTimestamp: text('LastUpdateTimestamp'),
  lastUpdateTimestampTick: number('LastUpdateTimestampTick'),
  comments: recordTexts('Comments', WithdrawTicketComment),
  attachments: recordTexts('Attachments', WithdrawTicketAttachment),
  auditLog: list('AuditLog'),
}) {}
