import { OmsOption } from '../core/base_records';
import { boolean, number, text, untyped } from '../core/fields';
import { recordText, recordTexts, sentRecordText } from '../core/json_text';
import { record } from '../core/record';
import { TransformApEnum } from '../core/transform_ap_enum';

export enum DepositTicketStatus {
  New = 0,
  AdminProcessing = 1,
  Accepted = 2,
  Rejected = 3,
  SystemProcessing = 4,
  FullyProcessed = 5,
  Failed = 6,
  Pending = 7,
  Confirmed = 8,
  AmlProcessing = 9,
  AmlAccepted = 10,
  AmlRejected = 11,
  AmlFailed = 12,
  LimitsAccepted = 13,
  LimitsRejected = 14,
  AmlRegistered = 15,
}

export class DepositInfo extends record({
  fromAddress: text('FromAddress'),
  toAddress: text('ToAddress'),
  txId: text('TXId'),
}) {}

/** Holds whatever keys the engine sends. */
export class DepositComment extends record({}) {
  [key: string]: unknown;
}

/** Holds whatever keys the engine sends. */
export class DepositAttachment extends record({}) {
  [key: string]: unknown;
}

export class DepositTicket extends record({
  accountProviderId: number('AccountProviderId'),
  assetManagerId: number('AssetManagerId'),
  accountId: number('AccountId'),
  assetId: number('AssetId'),
  accountName: text('AccountName'),
  assetName: text('AssetName'),
  amount: number('Amount'),
  notionalValue: number('NotionalValue'),
  notionalProductId: number('NotionalProductId'),
  omsId: number('OMSId'),
  requestCode: text('RequestCode'),
  referenceId: text('ReferenceId'),
  requestIP: text('RequestIP'),
  requestUser: number('RequestUser'),
  requestUserName: text('RequestUserName'),
  operatorId: number('OperatorId'),
  status: number('Status', TransformApEnum(DepositTicketStatus)),
  feeAmt: number('FeeAmt'),
  updatedByUser: number('UpdatedByUser'),
  updatedByUserName: text('UpdatedByUserName'),
  ticketNumber: number('TicketNumber'),
  depositInfo: recordText('DepositInfo', DepositInfo),
  rejectReason: text('RejectReason'),
  createdTimestamp: text('CreatedTimestamp'),
  lastUpdateTimeStamp: text('LastUpdateTimeStamp'),
  createdTimestampTick: number('CreatedTimestampTick'),
  lastUpdateTimeStampTick: number('LastUpdateTimeStampTick'),
  comments: recordTexts('Comments', DepositComment),
  attachments: recordTexts('Attachments', DepositAttachment),
}) {}

export class GetDepositTicketRequest extends record({
  ...OmsOption.fields,
  accountId: number('AccountId'),
  requestCode: text('RequestCode'),
  ticketId: number('TicketId'),
}) {}

export class CreateDepositTicketRequest extends record({
  ...OmsOption.fields,
  accountId: number('AccountId'),
  assetId: number('AssetId'),
  amount: number('Amount'),
  assetName: text('AssetName'),
  operatorId: number('OperatorId'),
  requestUser: number('RequestUser'),
  depositInfo: sentRecordText('DepositInfo', DepositInfo),
  status: text('Status'),
}) {}

export class CreateDepositTicketResponse extends record({
  requestCode: text('requestcode'),
  ticketNumber: number('ticketnumber'),
  referenceId: number('referenceid'),
}) {}

export class GetDepositKeysResponse extends record({
  assetManagerId: number('AssetManagerId'),
  accountId: number('AccountId'),
  assetId: number('AssetId'),
  providerId: number('ProviderId'),
  depositInfo: untyped('DepositInfo'),
  result: boolean('result'),
  errorMsg: text('errormsg'),
  statusCode: number('statuscode'),
}) {}

export class GetDepositTicketsRequest extends record({}) {}

export class GetDepositKeysRequest extends record({}) {}
