import { number, text } from '../core/fields';

/** Fields that deposit and withdrawal tickets have in common. */
export const ticketFields = {
  accountProviderId: number('AccountProviderId'),
  assetManagerId: number('AssetManagerId'),
  accountId: number('AccountId'),
  accountName: text('AccountName'),
  assetId: number('AssetId'),
  assetName: text('AssetName'),
  amount: number('Amount'),
  notionalValue: number('NotionalValue'),
  notionalProductId: number('NotionalProductId'),
  omsId: number('OMSId'),
  requestCode: text('RequestCode'),
  requestIP: text('RequestIP'),
  requestUserName: text('RequestUserName'),
  operatorId: number('OperatorId'),
  feeAmt: number('FeeAmt'),
  updatedByUser: number('UpdatedByUser'),
  updatedByUserName: text('UpdatedByUserName'),
  ticketNumber: number('TicketNumber'),
  rejectReason: text('RejectReason'),
  createdTimestamp: text('CreatedTimestamp'),
  createdTimestampTick: number('CreatedTimestampTick'),
};
