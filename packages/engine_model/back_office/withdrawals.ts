import { ApResponseBase, OmsOption } from '../core/base_records';
import { asBoolean, asNumber } from '../core/conversions';
import { boolean, list, number, text } from '../core/fields';
import { recordText, recordTextOrNull, recordTexts } from '../core/json_text';
import { record } from '../core/record';
import { TransformApEnum } from '../core/transform_ap_enum';

export class CreateWithdrawTicketRequest extends record({}) {}

export class CreateWithdrawTicketRequestMfa extends record({}) {}

export class CancelWithdrawRequest extends record({}) {}

export class GetWithdrawTicketRequest extends record({
  ...OmsOption.fields,
  accountId: number('AccountId'),
  requestCode: text('RequestCode'),
  ticketId: number('TicketId'),
}) {}

export class GetWithdrawTicketsRequest extends record({}) {}

export class GetWithdrawFeeRequest extends record({}) {}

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

export enum WithdrawTicketStatus {
  New = 0,
  AdminProcessing = 1,
  Accepted = 2,
  Rejected = 3,
  SystemProcessing = 4,
  FullyProcessed = 5,
  Failed = 6,
  Pending = 7,
  Pending2Fa = 8,
  AutoAccepted = 9,
  Delayed = 10,
  UserCancelled = 11,
  AdminCancelled = 12,
  AmlAddressVerificationProcessing = 13,
  AmlAccepted = 14,
  AmlRejected = 15,
  AmlFailed = 16,
  LimitsAccepted = 17,
  LimitsRejected = 18,
  Submitted = 19,
  Confirmed = 20,
  ManuallyConfirmed = 21,
  Confirmed2Fa = 22,
  AvsPending = 23,
  AmlAcceptedOverride = 24,
  ManualReview = 28,
}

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

export class WithdrawTicketComment extends record({}) {
  [key: string]: unknown;
}

export class WithdrawTicketAttachment extends record({}) {
  [key: string]: unknown;
}

export class WithdrawTicket extends record({
  accountProviderId: number('AccountProviderId'),
  assetManagerId: number('AssetManagerId'),
  accountId: number('AccountId'),
  accountName: text('AccountName'),
  assetId: number('AssetId'),
  assetName: text('AssetName'),
  amount: number('Amount'),
  notionalValue: number('NotionalValue'),
  notionalProductId: number('NotionalProductId'),
  templateForm: recordText('TemplateForm', WithdrawTicketTemplateForm),
  templateFormType: text('TemplateFormType'),
  omsId: number('OMSId'),
  requestCode: text('RequestCode'),
  emailRequestCode: text('EmailRequestCode'),
  requestIP: text('RequestIP'),
  requestUserId: number('RequestUserId'),
  requestUserName: text('RequestUserName'),
  operatorId: number('OperatorId'),
  status: number('Status', TransformApEnum(WithdrawTicketStatus)),
  feeAmt: number('FeeAmt'),
  updatedByUser: number('UpdatedByUser'),
  updatedByUserName: text('UpdatedByUserName'),
  ticketNumber: number('TicketNumber'),
  withdrawTransactionDetails: recordTextOrNull(
    'WithdrawTransactionDetails',
    WithdrawTicketTransactionDetails,
  ),
  rejectReason: text('RejectReason'),
  createdTimestamp: text('CreatedTimestamp'),
  lastUpdateTimestamp: text('LastUpdateTimestamp'),
  createdTimestampTick: number('CreatedTimestampTick'),
  lastUpdateTimestampTick: number('LastUpdateTimestampTick'),
  comments: recordTexts('Comments', WithdrawTicketComment),
  attachments: recordTexts('Attachments', WithdrawTicketAttachment),
  auditLog: list('AuditLog'),
}) {}
