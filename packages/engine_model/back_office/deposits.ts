/*
 * Describes deposit tickets, the requests that read or create them and the messages for deposit
 * keys. A ticket combines the shared `ticketFields` with fields of its own. Its deposit details,
 * comments and attachments are held as text in the message and become records through `recordText`
 * and `recordTexts`; `sentRecordText` serves the opposite direction in the create request.
 */
import { OmsOption } from '../core/base_records';
import { boolean, number, text, untyped } from '../core/fields';
import { recordText, recordTexts, sentRecordText } from '../core/json_text';
import { record } from '../core/record';
import { TransformApEnum } from '../core/transform_ap_enum';
import { ticketFields } from './ticket_fields';
import { DepositTicketStatus } from './ticket_status';

export class DepositInfo extends record({
  fromAddress: text('FromAddress'),
  toAddress: text('ToAddress'),
  txId: text('TXId'),
}) {}

/** A comment on a deposit. It can have any fields, because the engine doesn't define them. */
export class DepositComment extends record({}) {
  /**
   * Undeclared fields have the type `unknown`, so code must narrow a value before using it.
   */
  [key: string]: unknown;
}

/** A file attached to a deposit. It can have any fields, because the engine doesn't define them. */
export class DepositAttachment extends record({}) {
  [key: string]: unknown;
}

/**
 * `status` is converted with `DepositTicketStatus`, whereas `CreateDepositTicketRequest` declares
 * it as text. `referenceId` is text here but a number in `CreateDepositTicketResponse`, so convert
 * one before comparing the two.
 */
export class DepositTicket extends record({
  ...ticketFields,
  referenceId: text('ReferenceId'),
  requestUser: number('RequestUser'),
  status: number('Status', TransformApEnum(DepositTicketStatus)),
  depositInfo: recordText('DepositInfo', DepositInfo),
  lastUpdateTimeStamp: text('LastUpdateTimeStamp'),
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

/**
 * The engine's names are entirely in small letters here, unlike "RequestCode" and "TicketNumber"
 * in the ticket itself.
 */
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
